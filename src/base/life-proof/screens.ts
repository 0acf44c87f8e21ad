import { joinScreens, screensFor } from '@/core/bundles';

export const lifeProofScreens = joinScreens(
  screensFor('everybody', { YxoFaceDetector: () => import('./face/YxoFaceDetector') }),
  screensFor(['customer'], {
    LifeProofSelfieScreen: () => import('./LifeProofSelfieScreen'),
    LifeProofDocumentScreen: () => import('./LifeProofDocumentScreen'),
    LifeProofResultScreen: () => import('./LifeProofResultScreen'),
  }),
);
