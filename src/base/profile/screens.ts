import { screensFor } from '@/core/bundles';

const pendencies = () => import('./pendencies/PendingSignaturesScreen');

export const profileScreens = screensFor(['account in reais'], {
  PendingSignatures: pendencies,
  PendingSignaturesV2: pendencies, // the name that newer links use
  HubPendenciesPJ: pendencies, // the name that messages use
  FaceRegistration: () => import('./FaceRegistrationScreen'),
  ConfirmCardPJ: () => import('./card-limit/CompanyCardLimitConfirmationScreen'),
  PendenciesHistory: () => import('./pendencies/PendenciesHistoryScreen'),
});
