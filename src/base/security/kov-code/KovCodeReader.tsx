import type { Navigation } from '@/core/navigation';
import { QrLinkCodeTypes } from '@/core/operations';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { openKovCode } from './openKovCode';

const { KOVCODE_K1_K2, KOVCODE_NOVO_FORMATO_K1_K2, KOVCODE_V3 } = QrLinkCodeTypes;
const enabling = [KOVCODE_K1_K2, KOVCODE_NOVO_FORMATO_K1_K2, KOVCODE_V3];

/** Reads the code that a computer shows to be authorised by this phone. */
export default function KovCodeReader({ navigation }: { navigation: Navigation }) {
  return (
    <KovCameraReader
      onlyQrcode
      onReceivedData={(code, { type }) => {
        if (type && enabling.includes(type)) openKovCode(code);
        else KovAlert.alert('Este QR Code não é do Kov Code. Leia o que aparece no computador.', 'ERROR');
      }}
      goBackIcon="close"
      goBackIconAccessibilityLabel="Fechar"
      onGoBackIconPressed={navigation.goBack}
    />
  );
}
