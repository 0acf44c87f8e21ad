import { Money } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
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
  const line = bill.barCodes.join('');
  const movement: Movement = {
    does: 'pay',
    amount: Money.cents(bill.paymentValue),
    payee: isAgreement ? bill.agreementName : bill.beneficiaryName,
    bill: formatTypedLine(line),
    day: bill.paymentDate,
    source: { kind: paymentOptionSelected.type, name: paymentOptionSelected.label },
    plan: parcelInfo,
  };
  return {
    movement,
    line,
    details: [
      ...fact('Cartão', bill.paymentCard?.cardNumber),
      ...(isAgreement ? extraFieldRows(bill.extraFields, typeByLabel) : [...priceFacts(bill), ...fact('Banco', bill.bankName)]),
    ],
  };
}
