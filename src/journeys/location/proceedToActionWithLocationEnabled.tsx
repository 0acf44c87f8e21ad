import { closeOverlay, openOverlay } from '@/design-system/overlay';
import { isLocationAvailable } from './isLocationAvailable';
import { LocationRequiredPage } from './LocationRequiredPage';
import { mayLocate } from './mayLocate';

const PAGE = 'location required';

/**
 * Runs an action that needs the phone's location, after asking for the permission. If the location is off, a page asks the customer
 * to switch it on, and the action runs afterwards.
 */
export async function proceedToActionWithLocationEnabled(action: () => void): Promise<void> {
  // If the permission is refused, the next line shows it, since the location then counts as switched off.
  await mayLocate().catch(() => false);
  if (await isLocationAvailable()) return action();

  let isWaiting = true;
  async function look() {
    if (!(await isLocationAvailable()) || !isWaiting) return;
    isWaiting = false; // one return can be reported twice
    closeOverlay(PAGE);
    action();
  }
  const close = () => closeOverlay(PAGE);
  openOverlay({
    id: PAGE,
    position: 'full',
    backdrop: 'clear',
    onBack: 'close',
    content: <LocationRequiredPage onReturn={() => void look()} onClose={close} />,
  });
}
