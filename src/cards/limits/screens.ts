/*
 * Registers the limit screens for adult customers in Brazil, importing each screen's code when its
 * function is called.
 */
import { screensFor } from '@/core/bundles';

export const limitScreens = screensFor(['in Brazil', 'adult'], {
  CustomLimitScreen: () => import('./CustomLimitScreen'),
  CardLimitDefinition: () => import('./CardLimitDefinition'),
  CardLimitNCList: () => import('./CardLimitNCList'),
  AdditionalLimit: () => import('./AdditionalLimit'),
  CustomLimitFeedback: () => import('./CustomLimitFeedback'),
});
