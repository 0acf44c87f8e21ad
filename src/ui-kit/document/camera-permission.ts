import { KovPermissionSettings } from '@/core/shell';
import { KovAlert } from '../overlays/KovAlert';

export const isCameraAllowed = () => new Promise<boolean>((resolve) => KovPermissionSettings.checkIsCameraAllowed(resolve));

/** Leads the customer to the phone's settings. */
export const askForCamera = () =>
  KovAlert.question(
    'Precisamos dela para tirar a foto.',
    'Permita o uso da câmera',
    () => KovPermissionSettings.openAppSettings(),
    null,
    'ui-camera',
    ['AGORA NÃO', 'ABRIR AJUSTES'],
  );

/** For a camera that has returned nothing. Closing it isn't an error, but without the permission it wouldn't even open. */
export async function explainNoPicture(): Promise<void> {
  if (!(await isCameraAllowed())) askForCamera();
}
