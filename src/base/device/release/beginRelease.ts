import { AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';

/** Mode of the emergency release in which it starts without asking. */
const AT_ONCE = 2;

/** For customers who have just asked for the release, so they needn't confirm it again. */
export function beginRelease({ navigate }: Navigation): void {
  if (gate._isNewDigitalReleaseFlow()) void gate.actionNewEmergencialLogin(AT_ONCE, navigate);
  else gate.actionNotAuthorized();
}
