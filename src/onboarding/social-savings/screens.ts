/*
 * Registers the screens for opening the savings account, each loaded by its own dynamic import,
 * with one module serving both password steps.
 */
import { screensFor } from '@/core/bundles';

export const socialSavingsScreens = screensFor('everybody', {
  GuardixStartScreen: () => import('./GuardixStartScreen'),
  GuardixCodeScreen: () => import('./GuardixCodeScreen'),
  GuardixPassword6: () => import('./GuardixPasswordScreen'),
  GuardixPassword8: () => import('./GuardixPasswordScreen'),
  GuardixTermsScreen: () => import('./GuardixTermsScreen'),
  GuardixUserInfoList: () => import('./GuardixUserInfoList'),
});
