import { fact } from '@/journeys/pages/Details';
import { extraFieldRows, typeByLabel } from '../shared/extra-fields';
import { amountFact, planFacts, slipPriceFacts } from '../shared/facts';
import type { AgreementParams, BankSlipParams, ConfirmationParameters, SlipPrice } from './handOver';

export const priceFacts = ({ dueDate, documentValue, discount, otherDiscount, interest, otherAccruals }: SlipPrice) =>
  slipPriceFacts(dueDate, documentValue, [
    ...amountFact('Desconto', discount),
    ...amountFact('Outros descontos', otherDiscount),
    ...amountFact('Juros e multa', interest),
    ...amountFact('Outros acréscimos', otherAccruals),
  ]);

/** Details for summary and result, for both types of bills. */
export function describePayment({
  paymentParams: bill,
  paymentOptionSelected,
  parcelInfo,
}: ConfirmationParameters<AgreementParams | BankSlipParams>) {
  const isAgreement = 'agreementName' in bill;
  return {
    payee: isAgreement ? bill.agreementName : bill.beneficiaryName,
    line: bill.barCodes.join(''),
    details: [
      ...fact('Data do pagamento', bill.paymentDate),
      ...fact('Forma de pagamento', paymentOptionSelected.label),
      ...fact('Cartão', bill.paymentCard?.cardNumber),
      ...planFacts(parcelInfo),
      ...(isAgreement
        ? extraFieldRows(bill.extraFields ?? [], typeByLabel)
        : [...priceFacts(bill), ...fact('Banco', bill.bankName)]),
    ],
  };
}
