import { KovSelfie, type Selfie } from '@/core/shell';
import { currentLogin } from '@/core/user';
import { explainNoPicture } from '@/ui-kit/document/camera-permission';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** What the phone tells if the customer has closed the camera. Some phones tell nothing then. */
const CLOSED = 'QUIT';

/** Undefined if there is no selfie, in which case the customer already knows why, or if the login has ended in the meantime. */
export async function takeSelfie(): Promise<Selfie | undefined> {
  const login = currentLogin();
  let reason: unknown;
  const taken = await KovSelfie.captureImage().catch((failure) => {
    reason = failure;
  });
  if (login.isOver) return undefined;
  if (taken) return taken;
  const hasFailed = typeof reason === 'string' && reason !== CLOSED;
  if (hasFailed) KovAlert.alert('Não foi possível obter a selfie', undefined, undefined, explainNoPicture);
  else await explainNoPicture();
}
