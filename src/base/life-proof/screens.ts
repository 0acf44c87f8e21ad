import { screens } from '@/core/bundles';

export const lifeProofScreens = screens({
  LifeProofSelfieScreen: () => import('./LifeProofSelfieScreen'),
  LifeProofDocumentScreen: () => import('./LifeProofDocumentScreen'),
  YxoFaceDetector: () => import('./face/YxoFaceDetector'),
  LifeProofResultScreen: () => import('./LifeProofResultScreen'),
});
