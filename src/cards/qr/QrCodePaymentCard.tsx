import type { Navigation } from '@/core/navigation';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { type CardParams, WithCard } from '../store';
import { consultCardQrCode } from './consultCardQrCode';

/** Reads the code of a card terminal, which the selected card pays. */
export default ({ navigation, route }: { navigation: Navigation; route: { params?: CardParams } }) => (
  <WithCard params={route.params}>
    {(card) => (
      <KovCameraReader
        onlyQrcode
        onReceivedData={(code) => consultCardQrCode(code, card, navigation)}
        goBackIcon="close"
        goBackIconAccessibilityLabel="Fechar"
        onGoBackIconPressed={navigation.goBack}
      />
    )}
  </WithCard>
);
