import { screensFor } from '@/core/bundles';

export const lifeProofScreens = screensFor('everybody', {
  LifeProofSelfieScreen: () => import('./LifeProofSelfieScreen'),
  LifeProofDocumentScreen: () => import('./LifeProofDocumentScreen'),
  YxoFaceDetector: () => import('./face/YxoFaceDetector'),
  LifeProofResultScreen: () => import('./LifeProofResultScreen'),
});
