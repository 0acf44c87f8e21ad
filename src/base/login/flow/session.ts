import type { Navigation } from '@/core/navigation';
import { KovUser, leaveSafeMode } from '@/core/user';
import { endSession } from '../operations';
import { beginAt } from './other-screens';

let ending: Promise<unknown> | undefined;

/** Ends the session at the bank in the background. If that fails, the session expires by itself. */
export function leaveBank() {
  ending = endSession().catch(() => {});
  return ending;
}

/**
 * The next login has to wait for this. Otherwise the bank could end the new session instead of the old one. The first call ends the
 * session of whoever closed the app without a logout.
 */
export const sessionEnded = () => ending ?? leaveBank();

export const LogoutService = {
  /** Logs out from any bundle. With `chooseAccess`, the customer can then choose another account. */
  logout(_navigation?: Navigation, chooseAccess = false) {
    leaveBank();
    if (KovUser.isUserLoggedIn()) KovUser.clear();
    else leaveSafeMode();
    beginAt('LoginContainer', { chooseAccess });
  },
};
