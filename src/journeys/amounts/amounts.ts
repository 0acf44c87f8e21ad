import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { scopedStore } from '@/core/state';
import { KovUser } from '@/core/user';
import { keepPreference } from '../task/keep-choice';
import { inReais, writeReais } from './writeReais';

export { inReais, writeReais };

const PREFERENCE = 'showBalanceValuesOnHome';

/** Whether the account in use shows its amounts, or hides them from whoever looks on. */
const shown = scopedStore('customer', () => KovUser.account?.preferences?.[PREFERENCE] !== false);

/** Amounts show until the customer hides them. */
export const useAmountsShown = () => shown();

/** Nothing changes until the phone has kept the choice: else hidden amounts would be back at the next start. */
export async function showAmounts(show: boolean): Promise<void> {
  if (!(await keepPreference(PREFERENCE, show))) return;
  shown.setState(show, true);
  EventBus.publish(LIRRA_CONSTANTS.SHOW_BALANCED_STATUS, show);
  EventBus.publish(LIRRA_CONSTANTS.HIDE_OR_SHOW_HOME_VALUES, show);
}

export const HIDDEN_AMOUNT = 'R$ ***';

/**
 * Gives the function that writes amounts as the customer wants them: as they are, or hidden.
 * `alwaysShown`: for a screen that has no switch for that.
 */
export function useReais(alwaysShown = false): typeof writeReais {
  return useAmountsShown() || alwaysShown ? writeReais : () => HIDDEN_AMOUNT;
}
