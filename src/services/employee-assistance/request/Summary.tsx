/*
 * Shows the request just sent and follows it until the bank has decided. Its state is found by
 * number in the request list, which is refreshed while a request is in analysis, so the screen
 * changes by itself. As long as there is no decision, the employee can undo the request. Undoing
 * is an order too, and it is confirmed by the request's absence from the list.
 */
import { Money, writeMoney } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { assistanceFlow, limitDateOf, ruledBy } from '../flow';
import { undoRequest } from '../operations';
import { loadRequestList, ofRequest, useRequests } from '../queries';
import { RequestState, stateView } from '../states';

const QUESTION = {
  title: 'Desfazer o pedido?',
  text: 'Ele sai da análise, e os documentos são descartados.',
  yes: 'Desfazer',
  no: 'Manter',
};

/**
 * States that aren't in this table count as undecided, so the screen goes on waiting and offers to
 * undo.
 */
const decisions: Record<number, Pick<Result, 'kind' | 'title' | 'text'> | undefined> = {
  [RequestState.BeingPaid]: { title: 'O dinheiro está na sua conta', text: stateView(RequestState.BeingPaid).text },
  [RequestState.Refused]: { kind: 'failed', title: 'Pedido não aprovado', text: 'O motivo está em “Ver meus pedidos”.' },
};

/** The request has been sent. Until the bank decides, it can be cancelled here. Then it says what became of it. */
export default function Summary(props: FlowProps) {
  const { draft } = useFlow(assistanceFlow, props);
  const { value, quantity, receipts, sent = 0 } = draft;
  const rules = ruledBy(draft);
  const limitDate = limitDateOf(draft);
  const state = useRequests().data?.find(({ id }) => id === sent)?.state;
  // While the list is loading, or when the request isn't in it, the state is undefined and the
  // request is shown as sent.
  const decided = state && decisions[state];
  const close = () => props.navigation.popToTop();

  async function undo() {
    if (!(await ask(QUESTION))) return;
    const done = await order<object, Awaited<ReturnType<typeof ofRequest>>>({
      repeatable: true,
      // The identification made here is what both the sending and the lookup receive.
      prepare: () => ofRequest(sent),
      send: undoRequest,
      async lookUp(request) {
        const left = await loadRequestList();
        // Here success means that something is gone. If the number is still listed there is no
        // answer yet; once it is missing, the request itself is returned as the answer.
        return left.some(({ id }) => id === sent) ? undefined : request;
      },
    });
    // Without a result the screen stays open, and the request can be undone again.
    if (!done) return;
    close();
    showToast({ message: 'Pedido desfeito' });
  }

  // The reminder about receipts is added only if none were sent and the request wasn't refused.
  // Otherwise that entry is false and the filter drops it, leaving one sentence without a trailing
  // space.
  return (
    <ResultScreen
      lead={rules.name}
      amount={writeMoney(value)}
      kind={decided ? decided.kind : 'waiting'}
      title={decided ? decided.title : 'Pedido enviado'}
      text={[
        decided ? decided.text : rules.successTitle(limitDate),
        state !== RequestState.Refused && receipts.length === 0 && rules.receiptLabels(limitDate, true)[1],
      ]
        .filter(Boolean)
        .join(' ')}
      details={[
        { label: 'Número do pedido', value: String(sent) },
        { label: 'Parcelas', value: `${quantity}x de ${writeMoney(Money.share(value, quantity, 'up'))}` },
      ]}
      next={{ label: 'Ver meus pedidos' }}
      other={decided ? undefined : { label: 'Desfazer pedido', onPress: () => void undo() }}
      onClose={close}
    />
  );
}
