import { KovSettings } from '../shell';
import { KovUser } from '../user';

export const DeviceUtils = Object.freeze({
  /** Stricter than the check before screens: false also in the first days after the release, when limits are still lower. */
  isAuthorizedDevice: (): boolean => KovUser.statusAuthorizationFinancialTransactions === 'AUTORIZADO',
  getAppCurrentVersion: async (): Promise<string> => (await KovSettings.getAppVersion()) || '0.0.1',
});
