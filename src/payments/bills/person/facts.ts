import { fact } from '@/journeys/pages/Details';
import { sourceName } from '@/journeys/source';
import { lineOf } from '../shared/code';
import { extraFieldRows, typeByMask } from '../shared/extra-fields';
import { amountFact, planFacts, slipPriceFacts } from '../shared/facts';
import type { BillDraft } from './draft';
import { getValueByKey, type Parameter, recordOf, TITULO_PARAMS } from './parameters';

/** Converts the bank's parameters to details for the screen. */
export function describeBill(parameters: Parameter[]) {
  const bill = recordOf(parameters);
  const adjustments = [
    ...amountFact('Desconto', bill[TITULO_PARAMS.VR_DESCONTO_ABATIMENTO]),
    ...amountFact('Juros e multa', bill.valorJurosMulta),
  ];
  return {
    payee: bill.nomeBeneficiario ?? bill.nomeConvenio,
    dueDate: bill.dataVencimento,
    line: lineOf(bill),
    price: slipPriceFacts(bill.dataVencimento, bill.valorDocumento, adjustments),
    additional: [
      ...fact('CPF/CNPJ do beneficiário', bill.documentoBeneficiario),
      ...fact('Banco', bill.nomeBanco),
      ...fact('Pagador', bill.nomePagador),
    ],
    cost: { taxaJurosMensal: bill.taxaJurosMensal, txCetAno: bill.txCetAno },
  };
}

/** Details about the customer's choices. */
export const choiceFacts = ({ paymentDate, paymentOptionSelected, parcelInfo, extraFields, paymentConfirmParams }: BillDraft) => [
  ...fact('Data do pagamento', paymentDate),
  ...fact('Forma de pagamento', sourceName(paymentOptionSelected)),
  ...fact('Pontos', getValueByKey(paymentConfirmParams, 'quantidadePontos')),
  ...planFacts(parcelInfo),
  ...extraFieldRows(extraFields, typeByMask),
];
