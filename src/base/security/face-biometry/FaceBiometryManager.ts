import { type AccountRecord, modeOf } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';

export const FaceBiometryManager = {
  /** Whether the customer can register their face. Only possible for accounts of persons. */
  isEnabledForAccount: (account?: AccountRecord): boolean =>
    account !== undefined && modeOf(account) === 'PF' && FeatureFlag.isFeatureEnabled('BIOMETRIA_FACIAL'),
};
