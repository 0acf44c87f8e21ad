import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { SCREEN_NAMES } from '../../shared/tables';
import { decide, type PixDraft } from '../draft';
import { pixFlow } from '../flow';
import type { ChosenPayee } from '../parameters/initNewPayment';
import { parametersOf } from '../parameters/parametersOf';

/** What the payment centre is opened with. It hands all of it on to its further screens. */
export interface PayeeParams {
  safeMode?: boolean;
  /** Of another way to pay, which only borrows the choice of a payee. */
  onPaymentAlternativeMethod?(payee: ChosenPayee): void;
  /** What the customer has said to the voice assistant: to whom, how much ("50.00") and when ("DD/MM/YYYY"). */
  name?: string;
  value?: string;
  date?: string;
  /** The tab to show; by default the one that fits what is known. */
  tab?: 'key';
}

/** For who has to give another key. */
export const goToKey = (navigation: Navigation, params: PayeeParams) =>
  navigation.navigate(SCREEN_NAMES.PIX_PAYMENT_CENTRAL, { ...params, name: undefined, tab: 'key' } satisfies PayeeParams);

/** Whichever road has led to the payee, from here on all are one. */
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
