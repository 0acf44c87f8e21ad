import { KovSettings } from '../shell';
import { KovUser } from '../user';

export const DeviceUtils = Object.freeze({
  /** Stricter than the gate before screens: what asks here waits until the days after the release are over. */
  isAuthorizedDevice: (): boolean => KovUser.statusAuthorizationFinancialTransactions === 'AUTORIZADO',
  getAppCurrentVersion: async (): Promise<string> => (await KovSettings.getAppVersion()) || '0.0.1',
});
