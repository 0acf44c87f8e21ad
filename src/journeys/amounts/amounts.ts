import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { scopedStore } from '@/core/state';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { showToast } from '@/design-system/components/overlay/showToast';

const PREFERENCE = 'showBalanceValuesOnHome';

/** Whether the account in use shows its amounts, or hides them from whoever looks on. */
const shown = scopedStore('customer', () => KovUser.account?.preferences?.[PREFERENCE] !== false);

/** Amounts show until the customer hides them. */
export const useAmountsShown = () => shown();

/** Nothing changes until the phone has kept the choice: else hidden amounts would be back at the next start. */
export async function showAmounts(show: boolean): Promise<void> {
  const { account } = KovUser;
  if (!account) return;
  const before = shown.getState();
  const isKept = await accounts.setPreferenceForAccount(account, PREFERENCE, show);
  if (KovUser.account?.idAccount !== account.idAccount) return;
  // An account that the phone doesn't store has the choice for this login.
  if (!isKept && accounts.getSavedAccount(account)) {
    void accounts.setPreferenceForAccount(account, PREFERENCE, before);
    return void showToast({ message: 'Seu celular não guardou a escolha. Tente de novo.' });
  }
  shown.setState(show, true);
  EventBus.publish(LIRRA_CONSTANTS.SHOW_BALANCED_STATUS, show);
  EventBus.publish(LIRRA_CONSTANTS.HIDE_OR_SHOW_HOME_VALUES, show);
}

/** 123450 cents are "R$ 1.234,50", and "- R$ 1.234,50" below zero. */
export const writeReais = (cents: number, currency = 'R$') =>
  `${cents < 0 ? '- ' : ''}${currency} ${Money.format(Math.abs(cents))}`;

export const HIDDEN_AMOUNT = 'R$ ***';

/** Gives the function that writes amounts as the customer wants them: as they are, or hidden. */
export function useReais(): typeof writeReais {
  return useAmountsShown() ? writeReais : () => HIDDEN_AMOUNT;
}
