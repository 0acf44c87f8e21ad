import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { FeatureFlag, inPilot } from '@/core/features';
import { KovRNPlatform } from '@/core/shell';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';

export interface EngineSettings {
  enabled: boolean;
  /** Also opens a session before the login. */
  publicArea?: boolean;
  onlyPilot?: boolean;
  pilotName?: string;
}

export const chatPilotName = () => (KovRNPlatform.getPlatform() === 'android' ? 'MIRVO_CHAT' : 'MIRVO_CHAT_IOS');

/** The app only runs the engine after the login, and only for customers in the chat's pilot. */
export const engineSettings = (): EngineSettings => ({ enabled: true, onlyPilot: true, pilotName: chatPilotName() });

/** Customers without an account can't be in a pilot. One switch decides for all of them. */
const isOpenToNC = () => isYes(FeatureFlag.getFeatureValue('SHOW_MIRVO_NC') ?? true);

/** Whether the engine may run for this customer or, before a login, on this phone. */
export function checkPilot({ onlyPilot, pilotName }: EngineSettings, loggedIn: boolean): boolean {
  if (!onlyPilot || !pilotName) return true;
  if (!accounts.isDataLoaded()) return false;
  if (!loggedIn) return accounts.isAppPilot(pilotName);
  return Object.keys(KovUser.account?.accountNC ?? {}).length > 0 ? isOpenToNC() : inPilot(pilotName);
}
