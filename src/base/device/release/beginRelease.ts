import { AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';

/** The way into the emergency release that doesn't ask first. */
const AT_ONCE = 2;

/** For a customer who has just asked to release this phone, and so isn't asked whether to. */
export function beginRelease({ navigate }: Navigation): void {
  if (gate._isNewDigitalReleaseFlow()) void gate.actionNewEmergencialLogin(AT_ONCE, navigate);
  else gate.actionNotAuthorized();
}
