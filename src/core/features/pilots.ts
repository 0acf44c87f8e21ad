import { isAppPilot, isDataLoaded, isFeaturePilot } from '@/core/accounts';
import { FeatureFlag } from '@/core/flags';
import { selfNamed } from '@/core/flags/self-named';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';

export const PILOT_APP_CONSTANTS: Record<string, string> = selfNamed({});

export const PilotUser = {
  /** For the account in use: screen names, with the value of the pilot that covers them. */
  get pilotListWithRoutes(): Record<string, string> {
    const routes: Record<string, string> = {};
    for (const pilot of KovUser.account?.pilotList ?? []) {
      if (typeof pilot === 'object' && pilot.textoUrlDesvio) routes[pilot.textoUrlPadrao] = pilot.textoUrlDesvio;
    }
    return routes;
  },
};

/** Whether a feature is available to this customer. All conditions in the rule must hold. */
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
    (!pilot || (isDataLoaded() && isFeaturePilot(pilot))) &&
    (!platform || KovRNPlatform.getPlatform() === platform)
  );
}

/** This is also asked before the login, so a pilot on any account of the phone is enough. */
export const isMobile35Pilot = (): boolean => isDataLoaded() && isAppPilot('MOBILE_35');
