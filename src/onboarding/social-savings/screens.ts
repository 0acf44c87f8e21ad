import { screens } from '@/core/bundles';

export const socialSavingsScreens = screens({
  GuardixStartScreen: () => import('./GuardixStartScreen'),
  GuardixCodeScreen: () => import('./GuardixCodeScreen'),
  GuardixPassword6: () => import('./GuardixPasswordScreen'),
  GuardixPassword8: () => import('./GuardixPasswordScreen'),
  GuardixTermsScreen: () => import('./GuardixTermsScreen'),
  GuardixUserInfoList: () => import('./GuardixUserInfoList'),
});
