import { formatTypedLine } from '@/core/text/bill-code';
import type { Movement } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { lineOf } from '../shared/code';
import { extraFieldRows, typeByMask } from '../shared/extra-fields';
import { priceFacts } from '../shared/facts';
import type { BillDraft } from './draft';
import { getValueByKey, type Parameter, recordOf, TITULO_PARAMS } from './parameters';
import { validatedAmount } from './requests';

/** Converts the bank's parameters to details for the screen. */
export function describeBill(parameters: Parameter[]) {
  const bill = recordOf(parameters);
  return {
    payee: bill.nomeBeneficiario || bill.nomeConvenio,
    dueDate: bill.dataVencimento,
    line: lineOf(bill),
    price: priceFacts({
      dueDate: bill.dataVencimento,
      documentValue: bill.valorDocumento,
      discount: bill[TITULO_PARAMS.VR_DESCONTO_ABATIMENTO] ?? bill.valorDescontoAbatimento,
      otherDiscount: bill.valorOutrosDescontos,
      interest: bill.valorJurosMulta,
      otherAccruals: bill.valorOutrosAcrescimos,
    }),
    additional: [
      ...fact('CPF/CNPJ do beneficiário', bill.documentoBeneficiario),
      ...fact('Banco', bill.nomeBanco),
      ...fact('Pagador', bill.nomePagador),
    ],
    cost: { taxaJurosMensal: bill.taxaJurosMensal, txCetAno: bill.txCetAno },
  };
}

export function billPaymentOf(draft: BillDraft): Movement {
  const { payee, line } = describeBill(draft.paymentConfirmParams);
  return {
    does: 'pay',
    amount: validatedAmount(draft),
    payee,
    bill: formatTypedLine(line),
    day: draft.paymentDate,
    source: draft.paymentOptionSelected,
    plan: draft.parcelInfo,
  };
}

/** Details about the customer's other choices. */
export const choiceFacts = ({ extraFields, paymentConfirmParams }: BillDraft) => [
  ...fact('Pontos', getValueByKey(paymentConfirmParams, 'quantidadePontos')),
  ...extraFieldRows(extraFields, typeByMask),
];
