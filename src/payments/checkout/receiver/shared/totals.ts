import { type Cents, Money } from '@/core/text';
import { isAhead } from '@/journeys/source/bankDay';

/** A payment, with what the recipient gets of it. */
export interface Credited {
  valorPagamento?: number;
  /** The bank's fee. */
  valorTarifaRecebedor?: number;
  /** What is left after the fee and refunds. The bank may only tell the fee. */
  valorRepasse?: number;
  /** When the money is transferred to the recipient, "DD.MM.YYYY". Sales by card arrive a month later. */
  dataPrevistoRepasse?: string;
}

const creditOf = ({ valorPagamento = Number.NaN, valorTarifaRecebedor: fee = 0, valorRepasse }: Credited): Cents =>
  valorRepasse === undefined ? Money.minus(Money.cents(valorPagamento), Money.cents(fee)) : Money.cents(valorRepasse);

const sumOf = (list: Credited[]): Cents => Money.sum(list.map(creditOf));

/** What counts in the totals, if fees and refunds have made it less than what was paid. */
export function netOf(payment: Credited): Cents | undefined {
  const credit = creditOf(payment);
  return credit === Money.cents(payment.valorPagamento) ? undefined : credit;
}

/** What has arrived, and what will arrive later. */
export function totalsOf(list: Credited[]) {
  const isComing = ({ dataPrevistoRepasse = '' }: Credited) => isAhead(dataPrevistoRepasse);
  return { received: sumOf(list.filter((each) => !isComing(each))), coming: sumOf(list.filter(isComing)) };
}
