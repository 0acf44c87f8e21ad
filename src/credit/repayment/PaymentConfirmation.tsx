/*
 * Asks the customer to sign the repayment collected in the draft and then pays it. The same
 * movement feeds the amount at the top and the signing footer, so both describe one payment. The
 * secret from the submitted form goes straight to the payment call and is not kept in the draft.
 */
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { Details } from '@/journeys/pages/Details';
import { CreditPage } from '../shared/CreditPage';
import { paymentFigures, repaymentOf } from './draft';
import { repaymentFlow } from './flow';
import { pay } from './pay';

export default function PaymentConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(repaymentFlow, props);
  const movement = repaymentOf(draft);

  async function confirm(secret: string) {
    const done = await pay(draft, secret);
    // Without a result the flow stays on this screen; LoanPaid needs the receipt that is stored
    // here.
    if (done) finish('LoanPaid', { receipt: done.answer });
  }

  return (
    <CreditPage
      heading="Confirmar pagamento"
      onSubmit={({ secret }) => void confirm(secret)}
      footer={<SigningFooter action={movement} />}
    >
      <AmountHead
        amount={headOf(movement).amount}
        text={draft.isPoupador ? 'Sai da sua poupança' : 'Sai da sua conta corrente'}
      />
      <Details details={paymentFigures(draft)} />
    </CreditPage>
  );
}
