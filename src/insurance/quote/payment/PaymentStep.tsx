import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { queryClient } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { rowOf } from '../product';
import { QuoteScreen } from '../QuoteScreen';
import { stepQuery, useQuote } from '../quote';
import { PaymentMethodForm } from './PaymentMethodForm';
import { type PaymentChoice, resolvePayment } from './payment';

export default function PaymentStep(props: FlowProps) {
  const quote = useQuote(props);
  const { draft, product } = quote;
  const query = useQuery(
    stepQuery(quote, 'payment', () => rowOf(product.payment, 'payment')(draft)),
    queryClient,
  );
  const { method, source, plan, fallback } = draft.payment ?? {};
  const [choice, setChoice] = useState<PaymentChoice>({
    code: method?.code,
    source: source?.label,
    plan: plan?.id,
    hasFallback: Boolean(fallback),
  });
  const payment = query.data && resolvePayment(query.data, choice).payment;
  return (
    <QuoteScreen
      quote={quote}
      title="Como você quer pagar?"
      next={query.data && { disabled: !payment, onPress: () => quote.next({ payment }) }}
    >
      <Loaded query={query}>
        {(options) => (
          <PaymentMethodForm options={options} choice={choice} onChange={(changes) => setChoice({ ...choice, ...changes })} />
        )}
      </Loaded>
    </QuoteScreen>
  );
}
