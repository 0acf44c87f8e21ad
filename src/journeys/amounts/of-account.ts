import { modeOf } from '@/core/accounts';
import { type Cents, type Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';

/** For an amount of the current account that comes without its currency. Accounts abroad are in dollars. */
export const ofAccount = (cents: Cents<string>): Money => ({
  cents,
  currency: modeOf(KovUser.account) === 'AAI' ? 'US$' : 'R$',
});

export const writeOfAccount = (cents: Cents<string>): string => writeMoney(ofAccount(cents));
