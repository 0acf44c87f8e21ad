import { screens } from '@/core/bundles';

export const consentScreens = screens({
  CardConsents: () => import('./CardConsents'),
  CardConsentDetail: () => import('./CardConsentDetail'),
  CardConsentConfirmation: () => import('./CardConsentConfirmation'),
});
