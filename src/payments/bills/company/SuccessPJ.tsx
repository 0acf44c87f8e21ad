import type { ScreenProps } from '@/core/navigation';
import { Money } from '@/core/text';
import { goHome } from '@/journeys/flow/goHome';
import { fact } from '@/journeys/pages/Details';
import { BillResult } from '../shared/BillResult';
import { InformationSections } from '../shared/InformationSections';
import { describePayment } from './facts';
import type { AgreementParams, BankSlipParams, SuccessParameters } from './handOver';

export default function SuccessPJ({
  navigation,
  route: { params },
}: ScreenProps<SuccessParameters<AgreementParams | BankSlipParams>>) {
  const { paymentParams, pendecyParams, isPaymentFromClipboard } = params;
  const { payee, line, details } = describePayment(params);
  return (
    <BillResult
      navigation={navigation}
      amount={Money.cents(paymentParams.paymentValue)}
      details={[...fact('Para', payee), ...details]}
      receipt={paymentParams.receipt}
      pendency={pendecyParams}
      isPaymentFromClipboard={isPaymentFromClipboard}
      onClose={goHome}
    >
      <InformationSections line={line} />
    </BillResult>
  );
}
