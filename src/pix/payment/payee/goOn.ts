import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { SCREEN_NAMES } from '../../shared/tables';
import { decide, type PixDraft } from '../draft';
import { pixFlow } from '../flow';
import type { ChosenPayee } from '../parameters/initNewPayment';
import { parametersOf } from '../parameters/parametersOf';

/** Parameters of the screen for choosing a recipient. They are passed on to its further screens. */
export interface PayeeParams {
  safeMode?: boolean;
  /** Set by callers that only need a recipient and make the payment themselves. */
  onPaymentAlternativeMethod?(payee: ChosenPayee): void;
  /** Recognised by the voice assistant: the recipient's name, the amount ("50.00") and the date ("DD/MM/YYYY"). */
  name?: string;
  value?: string;
  date?: string;
  /** The tab to open. By default it depends on the other parameters. */
  tab?: 'key';
}

/** Returns to the tab for keys, if the customer has to enter another one. */
export const goToKey = (navigation: Navigation, params: PayeeParams) =>
  navigation.navigate(SCREEN_NAMES.PIX_PAYMENT_CENTRAL, { ...params, name: undefined, tab: 'key' } satisfies PayeeParams);

/** The next step for every way to choose a recipient. */
export function goOn(draft: PixDraft, navigation: Navigation, params: PayeeParams) {
  const { onPaymentAlternativeMethod, value, date } = params;
  if (onPaymentAlternativeMethod) {
    onPaymentAlternativeMethod({ ...parametersOf(draft), identificadorBacen: draft.payee.key });
  } else if (draft.code) {
    pixFlow.begin(draft, navigation);
  } else {
    pixFlow.begin(decide(draft, { amount: value ? Money.cents(value) : draft.amount, date: date ?? draft.date }), navigation);
  }
}
