import { isAppPilot, isDataLoaded, isFeaturePilot } from '@/core/accounts';
import { selfNamed } from '@/core/flags/self-named';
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

/** Whether the account in use takes part in a pilot. False until the accounts have been loaded. */
export const inPilot = (pilot: string): boolean => isDataLoaded() && isFeaturePilot(pilot);

/** This is also asked before the login, so a pilot on any account of the phone is enough. */
export const isMobile35Pilot = (): boolean => isDataLoaded() && isAppPilot('MOBILE_35');
