import { screens } from '@/core/bundles';

export const benefitScreens = screens({
  LumenoBenefits: () => import('./LumenoBenefits'),
  CardBenefitsScreen: () => import('./CardBenefitsScreen'),
});
