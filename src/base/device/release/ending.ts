import { askStatus, AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** Asks the bank. */
export const isReleased = async () => (await askStatus()) && gate.isAuthorized();

/** Opens the result if the bank has released this device. Otherwise it shows `notYet`. */
export async function finishRelease(navigation: Navigation, notYet: string): Promise<void> {
  if (!(await run(askStatus))) return;
  if (gate.isAuthorized()) navigation.navigate('DeviceReleased');
  else if (gate.isWithoutConsult()) gate.alertWithoutConsult();
  else KovAlert.alert(notYet, 'WARNING');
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

/** Returns to what the customer was doing before the release. */
export function leaveRelease(navigation: Navigation): void {
  const { index, routes } = navigation.getState();
  const before = routes.slice(0, index + 1).findLastIndex(({ name }) => !OWN_SCREENS.includes(name));
  navigation.pop(index - before);
}
