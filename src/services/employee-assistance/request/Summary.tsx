import { Money, writeMoney } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { assistanceFlow, limitDateOf, ruledBy } from '../flow';
import { undoRequest } from '../operations';
import { loadRequestList, ofRequest } from '../queries';

const QUESTION = {
  title: 'Desfazer o pedido?',
  text: 'Ele sai da análise, e os documentos são descartados.',
  yes: 'Desfazer',
  no: 'Manter',
};

/** The request has been sent. Until the bank decides, it can be cancelled here. */
export default function Summary(props: FlowProps) {
  const { draft } = useFlow(assistanceFlow, props);
  const { value, quantity, receipts, sent = 0 } = draft;
  const rules = ruledBy(draft);
  const limitDate = limitDateOf(draft);
  const close = () => props.navigation.popToTop();

  async function undo() {
    if (!(await ask(QUESTION))) return;
    const done = await order<object, Awaited<ReturnType<typeof ofRequest>>>({
      repeatable: true,
      prepare: () => ofRequest(sent),
      send: undoRequest,
      async lookUp(request) {
        const left = await loadRequestList();
        return left.some(({ id }) => id === sent) ? undefined : request;
      },
    });
    if (!done) return;
    close();
    showToast({ message: 'Pedido desfeito' });
  }
  return (
    <ResultScreen
      navigation={props.navigation}
      kind="waiting"
      lead={rules.name}
      title="Pedido enviado"
      amount={writeMoney(value)}
      text={[rules.successTitle(limitDate), receipts.length === 0 && rules.receiptLabels(limitDate, true)[1]]
        .filter(Boolean)
        .join(' ')}
      details={[
        { label: 'Número do pedido', value: String(sent) },
        { label: 'Parcelas', value: `${quantity}x de ${writeMoney(Money.share(value, quantity, 'up'))}` },
      ]}
      next={{ label: 'Ver meus pedidos', onPress: close }}
      other={{ label: 'Desfazer pedido', onPress: () => void undo() }}
      onClose={close}
    />
  );
}
