/*
 * Reads the QR code of a request with the camera and hands its text to `openRequest`. A Pix code
 * only causes an alert, and the scanner stays open for another try.
 */
import type { ScreenProps } from '@/core/navigation';
import { QrLinkCodeTypes } from '@/core/operations';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { openRequest } from './openRequest';

export default function PayOrReceiveScanner({ navigation }: ScreenProps) {
  function take(code: string, kind?: QrLinkCodeTypes) {
    // Requests have no fixed form, so the bank decides about all other codes.
    if (kind === QrLinkCodeTypes.PIX)
      return KovAlert.alert('Este QR Code não é de uma solicitação do Pagar ou receber.', 'ERROR');
    // Closes the scanner before the request opens, so going back from there doesn't lead to the
    // camera again.
    navigation.goBack();
    openRequest(code, navigation);
  }
  return (
    <KovCameraReader
      onlyQrcode
      onReceivedData={(code, { type }) => take(code, type)}
      goBackIcon="close"
      onGoBackIconPressed={navigation.goBack}
    />
  );
}
