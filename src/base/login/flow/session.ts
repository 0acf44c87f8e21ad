import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { endSession } from '../operations';
import { beginAt } from './other-screens';

let ending: Promise<unknown> = Promise.resolve();

/** The next login waits for it, else the bank could end the new session in place of the old one. */
export const sessionEnded = () => ending;

/** The bank forgets the customer. Nobody waits for it, and a session that it still knows ends there by itself. */
export function leaveBank() {
  ending = endSession().catch(() => {});
}

export const LogoutService = {
  /** Leaves the logged-in area, from whichever bundle. With the flag the customer goes on to choose another access. */
  logout(_navigation?: Navigation, chooseAccess = false) {
    leaveBank();
    KovUser.clear();
    beginAt('LoginContainer', { chooseAccess });
  },
};
