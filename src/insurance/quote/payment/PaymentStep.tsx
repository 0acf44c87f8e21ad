import { useAskedOnce } from '@/core/query';
import type { Values } from '@/design-system/form';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { showMessage } from '../../kit/failures';
import { rowOf } from '../product';
import { QuoteScreen } from '../QuoteScreen';
import { useQuote } from '../quote';
import { otherCardSource } from './other-card';
import { PaymentMethodForm } from './PaymentMethodForm';
import { possibleFor } from './sources';
import { usePayment } from './usePayment';

const MISSING_TEXTS = {
  source: 'Escolha outra forma de pagamento.',
  day: 'Escolha o dia do pagamento.',
  plans: 'As opções de parcelamento ainda não chegaram.',
  plan: 'Selecione uma opção de parcelamento.',
};

export default function PaymentStep(props: FlowProps) {
  const quote = useQuote(props);
  const { draft, product } = quote;
  const query = useAskedOnce(async () => possibleFor(await rowOf(product.payment, 'payment')(draft)));
  useErrorAlert(query.data?.failure, { title: 'Falta uma forma de pagamento' });
  const state = usePayment(quote, query.data);
  const { method, source, plan, fallback, day, missing } = state;
  const tellMissing = query.data?.tellMissing;

  function goOn(values: Values) {
    if (missing === 'plans' && state.plans.error && !state.plans.isFetching) return alertError(state.plans.error);
    if (missing && !tellMissing?.(missing)) showMessage(MISSING_TEXTS[missing], 'INFO');
    if (missing || !method || !source || !plan) return;
    const payment = { method, source: method.kind === 'other card' ? otherCardSource(values) : source, plan, fallback };
    // If the day is chosen on a separate step, don't overwrite it.
    void quote.next(query.data?.methods.some(({ asksDay }) => asksDay) ? { payment, debitDay: day } : { payment });
  }

  return (
    <QuoteScreen
      quote={quote}
      title="Como você quer pagar?"
      onSubmit={goOn}
      next={query.data && { disabled: missing === 'source' && !tellMissing }}
    >
      <Loaded query={query}>{(options) => <PaymentMethodForm options={options} state={state} former={draft.payment} />}</Loaded>
    </QuoteScreen>
  );
}
