/*
 * Turns a slip's details into labelled facts for display. Prices are added up in cents and
 * compared in cents, while the texts are formatted from the amounts in reais. Each group of labels
 * is a flat list, because the result of every `fact` call is spread into it.
 */
import { Money, StringUtil } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
import { fact } from '@/journeys/pages/Details';
import { DdaConstants } from '../shared/constants';
import type { BillDetail } from './operations';

const { formatMoney, formatMoneyInReal } = StringUtil;

export const isToPay = (slip: BillDetail) => slip.situacaoObrigacao === DdaConstants.FILTER_ONLY_BILLS_TO_PAY_CODE;

/** What the slip costs now, or has cost. */
export const priceOf = ({ valorDocumento, valorMulta, valorJuros, valorDesconto, valorAbatimento }: BillDetail) =>
  Money.minus(
    Money.sum([valorDocumento, valorMulta, valorJuros].map((reais) => Money.cents(reais ?? 0))),
    Money.sum([valorDesconto, valorAbatimento].map((reais) => Money.cents(reais ?? 0))),
  );

/**
 * The printed amount is given only if it differs from the current price. With 100 reais and a fine
 * of 2, the price is 10200 cents against 10000, so it is passed on; without any charges or
 * deductions `fact` gets false.
 */
export const mainLabels = (slip: BillDetail) => [
  ...fact('Valor do documento', priceOf(slip) !== Money.cents(slip.valorDocumento) && formatMoneyInReal(slip.valorDocumento)),
  ...fact('Vencimento', slip.dataVencimento),
  ...fact('Banco emissor', slip.nomeBancoEmissor),
  ...fact('Linha digitável', slip.linhaDigitavel && formatTypedLine(slip.linhaDigitavel)),
];

export const peopleLabels = (slip: BillDetail) => [
  ...fact('Beneficiário', slip.nomeCedente),
  ...fact('CPF/CNPJ do beneficiário', slip.documentoCedente),
  ...fact('Pagador', slip.nomeSacado),
  ...fact('Avalista', slip.nomeSacadorAvalista),
];

/** For example "R$ 7,00 (2,00%)" if it already applies, or "2,00% a partir de 11/05/2026" if it doesn't yet. */
function surcharge(amount?: number, rate?: number, from?: string, period = '') {
  // A rate of 0 counts like a missing one and leaves `share` falsy.
  const share = rate && `${formatMoney(rate)}%${period}`;
  // An amount wins over the date: once something is charged, `from` no longer appears. Without a
  // rate only the amount is written, such as "R$ 7,00".
  if (amount) return formatMoneyInReal(amount) + (share ? ` (${share})` : '');
  return share ? share + (from ? ` a partir de ${from}` : '') : 'Não há';
}

export function chargeLabels(slip: BillDetail) {
  const { valorDesconto, dataLimiteDesconto, valorAbatimento } = slip;
  // Used only together with a discount. Without one, `fact` gets undefined, whereas fine,
  // reduction and interest say 'Não há'.
  const until = dataLimiteDesconto ? ` até ${dataLimiteDesconto}` : '';
  return [
    ...fact('Multa', surcharge(slip.valorMulta, slip.percentualMulta, slip.dataMulta)),
    ...fact('Abatimento', valorAbatimento ? formatMoneyInReal(valorAbatimento) : 'Não há'),
    ...fact('Juros', surcharge(slip.valorJuros, slip.percentualJuros, slip.dataJuros, ' ao mês')),
    ...fact('Desconto', valorDesconto ? formatMoneyInReal(valorDesconto) + until : undefined),
  ];
}
