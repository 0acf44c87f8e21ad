import type { ScreenProps } from '@/core/navigation';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { type CardParams, WithCard } from '../store';
import { consultCardQrCode } from './consultCardQrCode';

/** Scans the code on a card terminal to pay with the selected card. */
export default ({ navigation, route }: ScreenProps<CardParams>) => (
  <WithCard params={route.params}>
    {(card) => (
      <KovCameraReader
        onlyQrcode
        onReceivedData={(code) => consultCardQrCode(code, card, navigation)}
        goBackIcon="close"
        onGoBackIconPressed={navigation.goBack}
      />
    )}
  </WithCard>
);
