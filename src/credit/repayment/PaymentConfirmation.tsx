import { useRef } from 'react';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { writeReais } from '@/journeys/amounts/amounts';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import type { SecretFieldHandle } from '@/journeys/order/SecretField';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { Details } from '@/journeys/pages/Details';
import { CreditPage } from '../shared/CreditPage';
import { paymentFigures } from './draft';
import { repaymentFlow } from './flow';
import { pay } from './pay';

export default function PaymentConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(repaymentFlow, props);
  const field = useRef<SecretFieldHandle>(null);
  const amount = writeReais(draft.amount);

  async function confirm(secret: string) {
    const ending = await pay(draft, { secret, field: field.current });
    if (ending.kind !== 'done') return;
    finish('LoanPaid', { receipt: ending.answer });
  }

  return (
    <CreditPage
      heading="Confirmar pagamento"
      onSubmit={({ secret }) => void confirm(secret)}
      footer={<SigningFooter action={`Pagar ${amount}`} field={field} />}
    >
      <AmountHead amount={amount} text={draft.isPoupador ? 'Sai da sua poupança' : 'Sai da sua conta corrente'} />
      <Details details={paymentFigures(draft)} />
    </CreditPage>
  );
}
