import type { Account } from '../ledger';
import type { WholeCents } from '../money';
import { refuse } from '../requests/refuse';
import type { Scheduled } from '../schedule';
import type { World } from '../world';
import { isRunning } from './instalments';
import type { Loan } from './loans';

/** A refund of income tax that the customer is waiting for. It can also be taken in advance, as a loan. */
export interface TaxRefund {
  /** In cents. */
  amount: WholeCents;
  date: Date;
  planned?: Scheduled;
  isPaid?: boolean;
  /** The loans that it repays. Until then it stays in their account. */
  advances?: Loan[];
}

const runningAdvances = ({ advances = [] }: TaxRefund) => advances.filter(isRunning);
const advancedElsewhere = (refund: TaxRefund, to?: Account) => runningAdvances(refund).find(({ account }) => account !== to);

/** What the bank hasn't advanced yet. */
export const freeRefundOf = (refund: TaxRefund) =>
  Math.max(
    0,
    runningAdvances(refund).reduce((left, { amount }) => left - amount, refund.amount),
  );

/**
 * Without an account, the money goes to another bank. That is refused if the refund has to repay a loan. `toOn` finds the account on the
 * day if it can change until then, unless the refund has to repay a loan.
 */
export function sendRefundTo({ schedule }: Pick<World, 'schedule'>, refund: TaxRefund, to?: Account, toOn?: () => Account): void {
  const promised = advancedElsewhere(refund, to);
  if (promised) {
    const providencia = 'Para receber em outro lugar, pague antes a antecipação.';
    throw refuse(422, `Você antecipou esta restituição, por isso ela cai na conta ${promised.account?.number}`, { providencia });
  }
  if (refund.planned && refund.planned.to === to && refund.planned.toOn === toOn) return;
  refund.planned?.cancel();
  const { amount, date } = refund;
  refund.planned =
    to &&
    schedule({
      to,
      toOn: runningAdvances(refund).length > 0 ? undefined : toOn,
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

/** A refund can't repay what is debited from another account than the one that gets it for an earlier advance. */
export const isPromisedElsewhere = (refund: TaxRefund | undefined, account?: Account): boolean =>
  refund !== undefined && !refund.isPaid && advancedElsewhere(refund, account) !== undefined;

/** The refund will repay this loan, so it's paid into the account from which the loan is debited. */
export function promiseRefund(world: Pick<World, 'schedule'>, refund: TaxRefund, loan: Loan): void {
  if (!loan.account) return;
  sendRefundTo(world, refund, loan.account);
  refund.advances = [...(refund.advances ?? []), loan];
}

/** The refund, until the day on which it's paid. */
export const openRefundOf = ({ taxRefund }: { taxRefund?: TaxRefund }, today: Date): TaxRefund | undefined =>
  taxRefund && !taxRefund.isPaid && taxRefund.date > today ? taxRefund : undefined;
