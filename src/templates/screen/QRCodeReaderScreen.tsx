import type { ScreenProps } from '@/core/navigation';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';

/** Scans a code and returns it to the previous screen. */
export default function QRCodeReaderScreen({ navigation, route: { params } }: ScreenProps<{ onRead?(code: string): void }>) {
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
