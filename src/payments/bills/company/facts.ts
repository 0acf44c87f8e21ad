import { Money } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { extraFieldRows, typeByLabel } from '../shared/extra-fields';
import { priceFacts } from '../shared/facts';
import type { AgreementParams, BankSlipParams, ConfirmationParameters } from './handOver';

/** Details for summary and result, for both types of bills. */
export function describePayment({
  paymentParams: bill,
  paymentOptionSelected,
  parcelInfo,
}: ConfirmationParameters<AgreementParams | BankSlipParams>) {
  const isAgreement = 'agreementName' in bill;
  const movement: Movement = {
    does: 'pay',
    amount: Money.cents(bill.paymentValue),
    payee: isAgreement ? bill.agreementName : bill.beneficiaryName,
    day: bill.paymentDate,
    source: { kind: paymentOptionSelected.type, name: paymentOptionSelected.label },
    plan: parcelInfo,
  };
  return {
    movement,
    line: bill.barCodes.join(''),
    details: [
      ...fact('Cartão', bill.paymentCard?.cardNumber),
      ...(isAgreement ? extraFieldRows(bill.extraFields, typeByLabel) : [...priceFacts(bill), ...fact('Banco', bill.bankName)]),
    ],
  };
}
