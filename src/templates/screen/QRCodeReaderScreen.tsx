import type { Navigation } from '@/core/records';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';

interface Props {
  navigation: Navigation;
  route: { params?: { onRead?(code: string): void } };
}

/** Reads one code for the screen below. */
export default function QRCodeReaderScreen({ navigation, route: { params } }: Props) {
  function take(code: string) {
    navigation.goBack();
    params?.onRead?.(code);
  }
  return (
    <KovCameraReader
      onlyQrcode
      onReceivedData={take}
      goBackIcon="close"
      goBackIconAccessibilityLabel="Fechar"
      onGoBackIconPressed={navigation.goBack}
    />
  );
}
