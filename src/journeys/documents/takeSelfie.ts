import { KovSelfie, type Selfie } from '@/core/shell';
import { currentLogin } from '@/core/user';
import { explainNoPicture } from '@/ui-kit/document/camera-permission';

/** Undefined if there is no selfie, in which case the customer already knows why, or if the login has ended in the meantime. */
export async function takeSelfie(): Promise<Selfie | undefined> {
  const login = currentLogin();
  const taken = await KovSelfie.captureImage().catch(() => undefined);
  if (login.isOver) return undefined;
  if (!taken) await explainNoPicture();
  return taken;
}
