import { screens } from '@/core/bundles';

export const lifeProofScreens = screens({
  LifeProofSelfieScreen: () => import('./LifeProofSelfieScreen'),
  LifeProofDocumentScreen: () => import('./LifeProofDocumentScreen'),
  LifeProofResultScreen: () => import('./LifeProofResultScreen'),
});
