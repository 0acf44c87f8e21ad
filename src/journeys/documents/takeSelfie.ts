import { KovSelfie, type Selfie } from '@/core/shell';
import { explainNoPicture } from '@/ui-kit/document/camera-permission';

/** Undefined if there is no selfie. The customer already knows why. */
export const takeSelfie = (): Promise<Selfie | undefined> =>
  KovSelfie.captureImage().catch(async () => {
    await explainNoPicture();
    return undefined;
  });
