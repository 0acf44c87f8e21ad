/*
 * Shows the result of a paid company bill, for agreements and bank slips alike. The description
 * comes from the same `describePayment` as on the confirmation, so both screens word the payment
 * in the same way.
 */
import type { ScreenProps } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { BillResult } from '../shared/BillResult';
import { describePayment } from './facts';
import type { AgreementParams, BankSlipParams, SuccessParameters } from './handOver';

export default function SuccessPJ({
  navigation,
  route: { params },
}: ScreenProps<SuccessParameters<AgreementParams | BankSlipParams>>) {
  // The receipt is part of `paymentParams`, while a pendency arrives separately.
  const { paymentParams, pendecyParams, isPaymentFromClipboard } = params;
  const { movement, details } = describePayment(params);
  return (
    <BillResult
      navigation={navigation}
      movement={movement}
      details={details}
      receipt={paymentParams.receipt}
      pendency={pendecyParams}
      isPaymentFromClipboard={isPaymentFromClipboard}
      onClose={goHome}
    />
  );
}
