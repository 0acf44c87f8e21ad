import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source';
import { BillConfirmation } from '../shared/BillConfirmation';
import { InformationSections } from '../shared/InformationSections';
import { choiceFacts, describeBill } from './facts';
import { billFlow, closeBill } from './flow';
import { findPayment, payAgreement, payTitle } from './operations';
import { recordOf } from './parameters';
import { paymentRequest, validatedAmount } from './requests';

/** Only shows the bank's validated data, not the parameters of previous screens. */
export default function PaymentConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(billFlow, props);
  const { isConvenio, paymentConfirmParams } = draft;
  const { payee, price, ...information } = describeBill(paymentConfirmParams);
  const { duplicado, identificadorPagamento = '' } = recordOf(paymentConfirmParams);
  const pay = isConvenio ? payAgreement : payTitle;
  return (
    <BillConfirmation
      navigation={props.navigation}
      amount={validatedAmount(draft)}
      payee={payee}
      isScheduled={draft.paymentDate !== bankDay()}
      isDuplicate={duplicado === '1'}
      details={[...choiceFacts(draft), ...price]}
      payment={{
        id: identificadorPagamento,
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
