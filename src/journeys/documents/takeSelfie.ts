import { KovPermissionSettings, KovSelfie, type Selfie } from '@/core/shell';
import { tellInSheet } from '../asking/tellInSheet';

export const isCameraAllowed = () => new Promise<boolean>((resolve) => KovPermissionSettings.checkIsCameraAllowed(resolve));

/** Leads the customer to the phone's settings. */
export const askForCamera = () =>
  tellInSheet({
    id: 'camera check',
    icon: 'ui-camera',
    title: 'Permita o uso da câmera',
    text: 'Precisamos dela para a sua selfie.',
    close: 'Abrir ajustes',
    onConfirm: () => KovPermissionSettings.openAppSettings(),
  });

/** Undefined if there is no selfie. Closing the camera isn't an error, but without the permission it wouldn't even open. */
export async function takeSelfie(): Promise<Selfie | undefined> {
  try {
    return await KovSelfie.captureImage();
  } catch {
    if (!(await isCameraAllowed())) askForCamera();
  }
}
