/*
 * Names the benefit screens; each module is imported when its function is called.
 */
import { screensFor } from '@/core/bundles';

export const benefitScreens = screensFor(['in Brazil'], {
  LumenoBenefits: () => import('./LumenoBenefits'),
  CardBenefitsScreen: () => import('./CardBenefitsScreen'),
});
