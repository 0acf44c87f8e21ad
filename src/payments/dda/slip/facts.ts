import { StringUtil } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
import type { Detail } from '@/journeys/pages/Details';
import { DdaConstants } from '../shared/constants';
import type { BillDetail } from './operations';

const { formatMoney, formatMoneyInReal } = StringUtil;

const known = (facts: [label: string, value?: string | false | 0][]): Detail[] =>
  facts.flatMap(([label, value]) => (value ? { label, value } : []));

export const isToPay = (slip: BillDetail) => slip.situacaoObrigacao === DdaConstants.FILTER_ONLY_BILLS_TO_PAY_CODE;

export const mainLabels = (slip: BillDetail) =>
  known([
    ['Vencimento', slip.dataVencimento],
    ['Banco emissor', slip.nomeBancoEmissor],
    ['Linha digitável', slip.linhaDigitavel && formatTypedLine(slip.linhaDigitavel)],
  ]);

export const peopleLabels = (slip: BillDetail) =>
  known([
    ['Beneficiário', slip.nomeCedente],
    ['CPF/CNPJ do beneficiário', slip.documentoCedente],
    ['Pagador', slip.nomeSacado],
    ['Avalista', slip.nomeSacadorAvalista],
  ]);

/** "R$ 7,00 (2,00%)" once it is owed, "2,00% a partir de 11/05/2026" before. */
function surcharge(amount?: number, rate?: number, from?: string, period = '') {
  const share = rate && `${formatMoney(rate)}%${period}`;
  if (amount) return formatMoneyInReal(amount) + (share ? ` (${share})` : '');
  return share ? share + (from ? ` a partir de ${from}` : '') : 'Não há';
}

export function chargeLabels(slip: BillDetail) {
  const { valorDesconto, dataLimiteDesconto, valorAbatimento } = slip;
  return known([
    ['Multa', surcharge(slip.valorMulta, slip.percentualMulta, slip.dataMulta)],
    ['Abatimento', valorAbatimento ? formatMoneyInReal(valorAbatimento) : 'Não há'],
    ['Juros', surcharge(slip.valorJuros, slip.percentualJuros, slip.dataJuros, ' ao mês')],
    ['Desconto', valorDesconto && formatMoneyInReal(valorDesconto) + (dataLimiteDesconto ? ` até ${dataLimiteDesconto}` : '')],
  ]);
}
