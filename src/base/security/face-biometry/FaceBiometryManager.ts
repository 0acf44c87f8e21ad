import { type AccountRecord, modeOf } from '@/core/accounts';
import { enabled } from '@/core/features';

export const FaceBiometryManager = {
  /** Whether the bank may get to know the customer's face. What it learns belongs to a person's account. */
  isEnabledForAccount: (account?: AccountRecord): boolean =>
    account !== undefined && modeOf(account) === 'PF' && enabled({ feature: 'BIOMETRIA_FACIAL' }),
};
