import { optional } from '@/core/query';
import { inReais, Money, writeDecimal } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
import { fact } from '@/journeys/pages/Details';
import { canBePaid, isRefused, Recognition } from '../shared/constants';
import { getObligationDetail, type ObligationDetail } from '../slip/operations';
import { loadObligations, type Row } from './list';
import type { Obligation, ObligationFilter } from './operations';

export interface Slip extends Obligation, ObligationDetail {
  /** The heading above the slip in its list. */
  nameGroup?: string;
  /** Undefined if it isn't known. */
  said?: Recognition;
  /** The bank's terms couldn't be loaded, so only the printed amount is known. */
  lacksTerms: boolean;
}

const rowsOf = (filter: ObligationFilter) => optional(loadObligations(filter).then(({ rows }) => rows));

/**
 * Only the lists know the current state of a slip, and whether the customer has recognised it. Without them, `nameState` is empty: the
 * slip may have been paid since the customer opened it.
 */
export async function loadSlip({ obligation, filter }: { obligation: Obligation; filter: ObligationFilter }): Promise<Slip> {
  const { idServiceNumber, originSystem } = obligation;
  const inAnyState = { ...filter, situation: '' };
  const [detail, all, recognised] = await Promise.all([
    optional(getObligationDetail({ idServiceNumber, originSystem })),
    rowsOf({ ...inAnyState, acceptedIndicator: '' }),
    rowsOf({ ...inAnyState, acceptedIndicator: Recognition.ACCEPTED }),
  ]);
  const isSlip = (row: Row) => row.obligation.idServiceNumber === idServiceNumber;
  const found = all?.find(isSlip);
  const terms = { ...detail, lacksTerms: !detail };
  const slip = { ...obligation, nameState: '', ...found?.obligation, ...terms, nameGroup: found?.group.nameGroup };
  if (isRefused(slip.nameState)) return { ...slip, said: Recognition.REFUSED };
  if (!found || !recognised) return slip;
  return { ...slip, said: recognised.some(isSlip) ? Recognition.ACCEPTED : Recognition.UNANSWERED };
}

/** What the slip costs now, or has cost. */
export function priceOf({ nameState, documentValue, fines = 0, fees = 0, discount = 0, reduction = 0 }: Slip) {
  const total = (...amounts: (string | number)[]) => Money.sum(amounts.map((reais) => Money.cents(reais)));
  if (!canBePaid(nameState)) return total(documentValue);
  return Money.minus(total(documentValue, fines, fees), total(discount, reduction));
}

export const mainLabels = (slip: Slip) => [
  ...fact('Valor do documento', priceOf(slip) !== Money.cents(slip.documentValue) && slip.documentValue),
  ...fact('Banco emissor', slip.emmitingBank),
  ...fact('Linha digitável', formatTypedLine(slip.linhaDigitavel)),
];

/** For example "R$ 7,00 (2,00%)" if it already applies, or "2,00% a partir de 11/05/2026" if it doesn't yet. */
function surcharge(amount?: number, rate?: number, from?: string, period = '') {
  const share = rate && `${writeDecimal(rate)}%${period}`;
  if (Money.cents(amount)) return inReais(amount) + (share ? ` (${share})` : '');
  return share ? share + (from ? ` a partir de ${from}` : '') : 'Não há';
}

export const chargeLabels = ({ fines, finesPerc, finesDate, fees, feesPerc, feesDate, reduction, discount }: Slip) => [
  ...fact('Multa', surcharge(fines, finesPerc, finesDate)),
  ...fact('Abatimento', Money.cents(reduction) ? inReais(reduction) : 'Não há'),
  ...fact('Juros', surcharge(fees, feesPerc, feesDate, ' ao mês')),
  ...fact('Desconto', Money.cents(discount) ? inReais(discount) : undefined),
];
