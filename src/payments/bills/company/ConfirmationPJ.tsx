/*
 * Shows the summary of a validated company bill and pays it with the customer's password. The same
 * screen serves agreements and bank slips, told apart by the `agreementName` key, which decides
 * both the payment request and the success screen. The timestamp from the parameters links sending
 * the payment with looking it up.
 */
import type { ScreenProps } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { BillConfirmation } from '../shared/BillConfirmation';
import { InformationSections } from '../shared/InformationSections';
import { describePayment } from './facts';
import { type AgreementParams, type BankSlipParams, type ConfirmationParameters, showResult } from './handOver';
import { findCompanyPayment, payCompanyAgreement, payCompanyTitle } from './operations';

function pay(bill: AgreementParams | BankSlipParams, password: string) {
  // Both requests need these two values. Agreements add their own below.
  const payment = { timestamp: bill.timestamp, valor: bill.paymentValue };
  // `in` tests whether the key exists, not its value. An agreement with an undefined name still
  // counts as one, and a bank slip must not carry the key at all.
  if (!('agreementName' in bill)) return payCompanyTitle(payment, password);
  const { rebateAreaStart, rebateAreaEnd, rebate, qtdVias } = bill;
  return payCompanyAgreement(
    { ...payment, areaRebateInicio: rebateAreaStart, areaRebateFim: rebateAreaEnd, rebate, qtdVias },
    password,
  );
}

export default function ConfirmationPJ({
  navigation,
  route: { params },
}: ScreenProps<ConfirmationParameters<AgreementParams | BankSlipParams>>) {
  // A missing `isDuplicate` counts as no duplicate.
  const { paymentParams: bill, isDuplicate = false, parcelInfo } = params;
  const { movement, line, details } = describePayment(params);
  // `lookUp` searches by the timestamp that `pay` sends, so it asks about this very payment and
  // needs no answer from `send`.
  const { timestamp } = bill;
  return (
    <BillConfirmation
      navigation={navigation}
      movement={movement}
      isDuplicate={isDuplicate}
      details={details}
      payment={{ send: (password) => pay(bill, password), lookUp: () => findCompanyPayment({ timestamp }) }}
      onPaid={(paid) =>
        showResult('agreementName' in bill ? 'AgreementSuccessPJ' : 'BankSlipSuccessPJ', params, paid, navigation)
      }
      onClose={goHome}
    >
      <InformationSections line={line} cost={parcelInfo} />
    </BillConfirmation>
  );
}
