import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { FeatureFlag } from '@/core/flags';
import { selfNamed } from '@/core/flags/self-named';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';

export const PILOT_APP_CONSTANTS: Record<string, string> = selfNamed({});

export const PilotUser = {
  /** From a screen to what its pilot says of it, for the account in use. */
  get pilotListWithRoutes(): Record<string, string> {
    const routes: Record<string, string> = {};
    for (const pilot of KovUser.account?.pilotList ?? []) {
      if (typeof pilot === 'object' && pilot.textoUrlDesvio) routes[pilot.textoUrlPadrao] = pilot.textoUrlDesvio;
    }
    return routes;
  },
};

/** Whether something is open to this customer: all that the rule names must hold. */
export function enabled({
  feature,
  pilot,
  platform,
}: {
  feature?: string;
  pilot?: string;
  platform?: 'android' | 'ios';
}): boolean {
  return (
    (!feature || FeatureFlag.isFeatureEnabled(feature)) &&
    (!pilot || (accounts.isDataLoaded() && accounts.isFeaturePilot(pilot))) &&
    (!platform || KovRNPlatform.getPlatform() === platform)
  );
}

/** Asked before the login too, so any account of the phone counts. */
export const isMobile35Pilot = (): boolean => accounts.isDataLoaded() && accounts.isAppPilot('MOBILE_35');
