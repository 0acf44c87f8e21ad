import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { type Ended, signEach } from '@/journeys/order/sign';
import type { PaymentSource } from '@/journeys/source';
import { alertError } from '@/journeys/task/run';
import { DdaConstants } from '../shared/constants';
import { mayPay } from '../shared/mayPay';
import { startAnew } from '../shared/queries';
import { DdaTexts } from '../shared/texts';
import { countSlips } from '../shared/words';
import { tutorialMark } from '../tutorial/mark';
import { billPaymentOf } from './data';
import type { PricedBill } from './operations';
import { companyOrder, type Paid, personOrder } from './orders';
import { outcomeOf } from './outcome';

/** If the bank has refused all slips, the customer stays on the screen and can try another account or date. */
function refusalOfAll(signatures: Ended<PricedBill, Paid>[]): string | undefined {
  const refused = signatures.flatMap(({ thing, ending }) =>
    ending.kind === 'refused' ? { payee: thing.nomeCedente, reason: ending.error.message } : [],
  );
  if (refused.length < signatures.length) return undefined;
  if (new Set(refused.map(({ reason }) => reason)).size === 1) return refused[0].reason;
  return refused.map(({ payee, reason }) => `${payee}: ${reason}`).join('\n\n');
}

/** All slips are signed together, but each one is an order of its own. */
export async function payBills(slips: PricedBill[], source: PaymentSource, navigation: Navigation): Promise<void> {
  if (!(await mayPay(navigation))) return;
  const orderOf = KovUser.isPJ() ? companyOrder : (slip: PricedBill) => personOrder(slip, source);
  const signatures = await signEach<PricedBill, Paid>(slips, orderOf, (wanted) => ({
    title: billPaymentOf(wanted),
    text: countSlips(wanted.length),
    checksDevice: false,
  }));
  if (!signatures) return;
  const refusal = refusalOfAll(signatures);
  if (refusal) {
    const isOutdated = refusal.includes(DdaConstants.PENDENCY_CODE_ERROR);
    const leave = isOutdated ? () => startAnew(navigation) : undefined;
    return alertError(refusal, { title: DdaTexts.GENERIC_ERROR_TITLE_CONFIRM_PAYMENT, leave });
  }
  // Customers who have paid here don't need the introduction any more.
  void tutorialMark.set();
  const outcomes = signatures.map(({ thing, ending }) => outcomeOf(thing, ending));
  KovNavigation.moduleResetTo(routeTo('PayBillsResult', { outcomes }), navigation);
}
