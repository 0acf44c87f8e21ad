import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { scopedStore } from '@/core/state';
import { type Cents, type Money, writeMoney } from '@/core/text';
import { currentLogin, KovUser } from '@/core/user';
import { keepPreference } from '../task/keep-choice';

const PREFERENCE = 'showBalanceValuesOnHome';

/** Whether the account in use shows its amounts. Customers can hide them from people nearby. */
const shown = scopedStore('customer', () => KovUser.account?.preferences?.[PREFERENCE] !== false);

/** Amounts show until the customer hides them. */
export const useAmountsShown = () => shown();

/** On a full phone, the choice only counts until the logout. The customer learns that, but must still get to see the balance. */
export async function showAmounts(show: boolean): Promise<void> {
  const login = currentLogin();
  await keepPreference(PREFERENCE, show, 'Ela vale até você sair.');
  if (login.isOver) return;
  shown.setState(show, true);
  EventBus.publish(LIRRA_CONSTANTS.SHOW_BALANCED_STATUS, show);
  EventBus.publish(LIRRA_CONSTANTS.HIDE_OR_SHOW_HOME_VALUES, show);
}

export const hideMoney = (amount?: Cents | Money) => `${typeof amount === 'object' ? amount.currency : 'R$'} ***`;

/**
 * Returns a function that writes amounts, or hides them if the customer wants that. Use `alwaysShown` on screens without a switch
 * for it.
 */
export function useReais(alwaysShown = false): typeof writeMoney {
  return useAmountsShown() || alwaysShown ? writeMoney : hideMoney;
}
