import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import { bankDay } from '@/journeys/source';
import { DATE_FORMAT_WITH_DOTS, daysAfter } from './days';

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
  const today = DateUtil.format(bankDay(), DATE_FORMAT_WITH_DOTS);
  const isComing = ({ dataPrevistoRepasse }: Credited) => daysAfter(today, dataPrevistoRepasse) !== undefined;
  return { received: sumOf(list.filter((each) => !isComing(each))), coming: sumOf(list.filter(isComing)) };
}
