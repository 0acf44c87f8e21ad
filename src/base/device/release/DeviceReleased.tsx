/*
 * Confirms the release, mentions the lower limits while the quarantine is on, and takes the
 * customer out of the release screens.
 */
import { openWanted } from '@/core/authorisation';
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { PhoneReleasedMessage } from '@/journeys/sms-code/PhoneReleasedMessage';
import { useQuarantine } from '../status/quarantine';
import { leaveRelease } from './ending';

export default function DeviceReleased({ navigation }: ScreenProps) {
  const { isOn, details } = useQuarantine();
  function goOn() {
    // This must come first, because leaveRelease counts from the current top screen. With a screen
    // outside OWN_SCREENS on top, it would pop none.
    leaveRelease(navigation);
    openWanted();
  }
  return (
    <ResultScreen
      title={PhoneReleasedMessage.title}
      text={isOn ? 'Nos primeiros dias, suas transações financeiras têm um limite menor.' : undefined}
      details={details}
      next={{ label: 'CONTINUAR', onPress: goOn }}
      onClose={() => leaveRelease(navigation)}
    />
  );
}
