import type { Account } from '../ledger';
import type { WholeCents } from '../money';
import type { Scheduled } from '../schedule';
import type { World } from '../world';

/** A refund of income tax that the customer is waiting for. It can also be taken in advance, as a loan. */
export interface TaxRefund {
  /** In cents. */
  amount: WholeCents;
  date: Date;
  planned?: Scheduled;
  isPaid?: boolean;
}

/** Without an account, the money goes to another bank. */
export function sendRefundTo({ schedule }: Pick<World, 'schedule'>, refund: TaxRefund, to?: Account): void {
  refund.planned?.cancel();
  const { amount, date } = refund;
  refund.planned =
    to &&
    schedule({
      to,
      amount,
      date,
      description: 'Restituição do IR',
      counterpart: 'Receita Federal',
      meaning: 'refund',
      refundOf: 'Imposto de renda',
      onEnd(ending) {
        if (ending === 'done') refund.isPaid = true;
      },
    });
}

/** The refund, until the day on which it's paid. */
export const openRefundOf = ({ taxRefund }: { taxRefund?: TaxRefund }, today: Date): TaxRefund | undefined =>
  taxRefund && !taxRefund.isPaid && taxRefund.date > today ? taxRefund : undefined;
