/*
 * Hands the code from the camera to `consultCardQrCode` with the card chosen on the previous
 * screen; that function queries the charge and opens the confirmation. Unlike in `CodeReader`, the
 * code's type isn't checked here.
 */
import type { Navigation } from '@/core/navigation';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { consultCardQrCode, type PayingCard } from './consultCardQrCode';

interface Props {
  navigation: Navigation;
  route: { params: { selectedCard: PayingCard } };
}

/** Reads the code of a card terminal, which the selected card pays. */
export default ({ navigation, route: { params } }: Props) => (
  <KovCameraReader
    onlyQrcode
    onReceivedData={(code) => consultCardQrCode(code, params.selectedCard, navigation)}
    goBackIcon="close"
    goBackIconAccessibilityLabel="Fechar"
    onGoBackIconPressed={navigation.goBack}
  />
);
