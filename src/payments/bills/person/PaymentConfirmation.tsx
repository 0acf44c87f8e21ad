import { isYes } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { BillConfirmation } from '../shared/BillConfirmation';
import { InformationSections } from '../shared/InformationSections';
import { billPaymentOf, choiceFacts, describeBill } from './facts';
import { billFlow, closeBill } from './flow';
import { findPayment, payAgreement, payTitle } from './operations';
import { recordOf } from './parameters';
import { paymentRequest } from './requests';

/** Only shows the bank's validated data, not the parameters of previous screens. */
export default function PaymentConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(billFlow, props);
  const { isConvenio, paymentConfirmParams } = draft;
  const { price, ...information } = describeBill(paymentConfirmParams);
  const { duplicado, identificadorPagamento = '' } = recordOf(paymentConfirmParams);
  const pay = isConvenio ? payAgreement : payTitle;
  return (
    <BillConfirmation
      navigation={props.navigation}
      movement={billPaymentOf(draft)}
      isDuplicate={isYes(duplicado)}
      details={[...choiceFacts(draft), ...price]}
      payment={{
        send: (password) => pay(paymentRequest(draft, password)),
        lookUp: () => findPayment({ identificadorPagamento }),
      }}
      onPaid={(paid) => finish(isConvenio ? 'AgreementSuccess' : 'BankSlipSuccess', { paid })}
      onClose={() => closeBill(draft)}
    >
      <InformationSections {...information} />
    </BillConfirmation>
  );
}
