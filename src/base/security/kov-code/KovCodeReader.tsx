/*
 * Passes a scanned code on if it can enable the Kov Code.
 */
import { mayEnableKovCode, openKovCode } from '@/base/login';
import type { ScreenProps } from '@/core/navigation';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';

/** Scans the code that a computer shows. */
export default function KovCodeReader({ navigation }: ScreenProps) {
  return (
    <KovCameraReader
      onlyQrcode
      onReceivedData={(code, { type }) => {
        // Both the content and the type of the code are checked. Any other code only causes an
        // alert, and this screen stays, so the customer can scan again.
        if (mayEnableKovCode(code, type)) void openKovCode(code);
        else KovAlert.alert('Este QR Code não é do Kov Code. Leia o que aparece no computador.', 'ERROR');
      }}
      goBackIcon="close"
      onGoBackIconPressed={navigation.goBack}
    />
  );
}
