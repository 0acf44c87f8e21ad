/*
 * Camera view shared by the Pix scanning screens: it passes on Pix codes and answers other types
 * with an error message.
 */
import type { Navigation } from '@/core/navigation';
import { QrLinkCodeTypes } from '@/core/operations';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { NO_PIX_CODE } from '../shared/key';

interface Props {
  navigation: Navigation;
  /**
   * On unless set to false. `PixReadQRCode` keeps the camera off while it handles a code it was
   * opened with.
   */
  isReading?: boolean;
  /** Called with each Pix code. Scanning continues when it has finished. */
  onCode(code: string): void | Promise<void>;
}

export const CodeReader = ({ navigation, isReading = true, onCode }: Props) => (
  <KovCameraReader
    onlyQrcode
    showCamera={isReading}
    onReceivedData={(code, { type }) => (type === QrLinkCodeTypes.PIX ? onCode(code) : KovAlert.alert(NO_PIX_CODE, 'ERROR'))}
    goBackIcon="close"
    onGoBackIconPressed={navigation.goBack}
  />
);
