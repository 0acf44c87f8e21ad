import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Ending } from '@/journeys/order/ending';
import { signEach } from '@/journeys/order/sign';
import type { PaymentSource } from '@/journeys/source';
import { alertError } from '@/journeys/task/run';
import { DdaConstants } from '../shared/constants';
import { mayPay } from '../shared/mayPay';
import { startAnew } from '../shared/queries';
import { DdaTexts } from '../shared/texts';
import { countSlips } from '../shared/words';
import { tutorialMark } from '../tutorial/mark';
import { movementOf } from './data';
import type { PricedBill } from './operations';
import { companyOrder, type Paid, personOrder } from './orders';
import { outcomeOf } from './outcome';

/** If the bank has refused all slips, the customer stays on the screen and can try another account or date. */
function refusalOfAll(slips: PricedBill[], endings: Ending<Paid>[]): KovError | undefined {
  const reasons = endings.flatMap((ending) => (ending.kind === 'refused' ? ending.error.message : []));
  if (reasons.length < endings.length) return undefined;
  if (new Set(reasons).size === 1) return new KovError(reasons[0]);
  return new KovError(reasons.map((reason, place) => `${slips[place].nomeCedente}: ${reason}`).join('\n\n'));
}

/** All slips are signed together, but each one is an order of its own. */
export async function payBills(slips: PricedBill[], source: PaymentSource, navigation: Navigation): Promise<void> {
  if (!(await mayPay(navigation))) return;
  const signature = {
    title: movementOf(slips),
    text: countSlips(slips.length),
    checksDevice: false,
    refusalIn: (endings: Ending<Paid>[]) => refusalOfAll(slips, endings),
    tell(refusal: KovError) {
      const isOutdated = refusal.message.includes(DdaConstants.PENDENCY_CODE_ERROR);
      alertError(refusal, {
        title: DdaTexts.GENERIC_ERROR_TITLE_CONFIRM_PAYMENT,
        leave: isOutdated ? () => startAnew(navigation) : undefined,
      });
    },
  };
  const endings = KovUser.isPJ()
    ? await signEach(slips.map(companyOrder), signature)
    : await signEach(
        slips.map((slip) => personOrder(slip, source)),
        signature,
      );
  if (!endings) return;
  // Customers who have paid here don't need the introduction any more.
  void tutorialMark.set();
  const outcomes = slips.map((slip, place) => outcomeOf(slip, endings[place]));
  KovNavigation.moduleResetTo(routeTo('PayBillsResult', { outcomes }), navigation);
}
