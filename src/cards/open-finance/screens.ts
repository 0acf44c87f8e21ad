/*
 * Declares the consent screens with the needs they share, and imports their code only when a
 * loader is called.
 */
import { screensFor } from '@/core/bundles';

export const consentScreens = screensFor(['person', 'in Brazil', 'adult'], {
  CardConsents: () => import('./CardConsents'),
  CardConsentDetail: () => import('./CardConsentDetail'),
  CardConsentConfirmation: () => import('./CardConsentConfirmation'),
});
