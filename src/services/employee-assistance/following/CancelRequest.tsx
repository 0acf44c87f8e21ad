/*
 * Asks the customer to confirm the cancellation of a request and sends it to the bank. The amount
 * and type come from the request in the route, so nothing is loaded to show the screen. When the
 * order has succeeded, the customer goes back to the first screen of the stack and sees a toast.
 */
import { inReais } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { order } from '@/journeys/order/order';
import { kindOf } from '../kinds';
import { cancelRequest } from '../operations';
import { loadRequestDetail, ofRequest } from '../queries';
import { RequestState } from '../states';
import type { OfRequestProps } from './Details';

export default function CancelRequest({ navigation, route }: OfRequestProps) {
  const { id, typePAS, requestValue } = route.params.request;

  async function cancel() {
    const done = await order({
      repeatable: true,
      prepare: () => ofRequest(id),
      send: cancelRequest,
      // Answers from the request's current state whether the cancellation took place. It has the
      // same shape as the answer of cancelRequest, and any state other than Cancelled gives
      // undefined.
      async lookUp() {
        const { state } = await loadRequestDetail(id);
        return state === RequestState.Cancelled ? { codigoEstadoAssistenciaSocial: state } : undefined;
      },
    });
    // Without a result the customer stays here and can press the button again.
    if (!done) return;
    navigation.popToTop();
    showToast({ message: 'Pedido cancelado' });
  }
  return (
    <ScreenContainer
      header="Cancelar pedido"
      footer={<Button label="Cancelar este pedido" kind="critical" onPress={() => void cancel()} />}
    >
      <AmountHead amount={inReais(requestValue)} text={`${kindOf(typePAS).name}, pedido ${id}`} />
      <Paragraph>O banco deixa de analisar o pedido. Se precisar, você pode fazer outro depois.</Paragraph>
    </ScreenContainer>
  );
}
