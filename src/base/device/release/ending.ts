import { AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { run } from '@/journeys/task/run';

/** Goes on to the result when the bank says that it has released this device. */
export async function finishRelease(navigation: Navigation, notYet: string): Promise<void> {
  await run(() => new Promise<void>((resolve) => void gate.checkAuthorization(resolve)));
  if (gate.isAuthorized()) navigation.navigate('DeviceReleased');
  else if (gate.isWithoutConsult()) gate.alertWithoutConsult();
  else kit().KovAlert.alert(notYet, 'WARNING');
}

const OWN_SCREENS = [
  'EmergencyReleaseChoiceScreen',
  'AtmOrientationsScreen',
  'ComputerRelease',
  'DeviceReleaseAddress',
  'PhoneRelease',
  'PhoneRegistration',
  'HighRisk',
  'DeviceReleased',
];

/** Back to what the customer was about to do before the release. */
export function leaveRelease(navigation: Navigation): void {
  const { index, routes } = navigation.getState();
  const before = routes.slice(0, index + 1).findLastIndex(({ name }) => !OWN_SCREENS.includes(name));
  navigation.pop(index - before);
}
