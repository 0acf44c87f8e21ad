import type { Navigation } from '@/core/records';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';

interface Props {
  navigation: Navigation;
  route: { params?: { onRead?(code: string): void } };
}

/** Scans a code and returns it to the previous screen. */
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
