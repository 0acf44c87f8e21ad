/*
 * Sends the two changes a customer can make to an existing request: a new visit time and a
 * cancellation. Both go through `order`, which gets a way to send the change and a way to look it
 * up by the request's current state. Success is only reported once `order` returns a result.
 */
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { cancelAssistance, cancelClaim, getTracking, rescheduleAssistance } from './operations';
import { type Attendance, type RequestKey, RequestType, type TrackingInfo } from './records';

/** The request, if its state tells that the insurer has got a change whose answer got lost. */
const findChanged =
  (request: RequestKey, ...states: string[]) =>
  async (): Promise<object | undefined> => {
    // The state is fetched anew, since the one on the screen dates from before the change.
    const { info } = await getTracking(request);
    return states.includes(info.situacao) ? info : undefined;
  };

/** `leave` returns to the request, which shows the day of the visit. */
export async function reschedule(request: RequestKey, serviceCode: string, attendance: Attendance, leave: () => void) {
  const done = await order({
    repeatable: true,
    send: () => rescheduleAssistance(request.protocol, serviceCode, attendance),
    lookUp: findChanged(request, 'REAGENDAMENTO_SOLICITADO'),
  });
  // Without a result the customer stays on the form and keeps the chosen time.
  if (!done) return;
  leave();
  showToast({ message: 'Visita remarcada' });
}

/**
 * Asks for confirmation first, and declining sends nothing.
 */
export async function cancel(request: RequestKey, { codigoServico = '' }: TrackingInfo): Promise<void> {
  const isClaim = request.type === RequestType.CLAIM;
  const isSure = await ask({
    title: isClaim ? 'Cancelar o aviso de sinistro?' : 'Cancelar a assistência?',
    text: isClaim ? 'A seguradora deixa de analisar a sua indenização.' : 'Ninguém mais vai até você por este pedido.',
    yes: isClaim ? 'Cancelar aviso' : 'Cancelar assistência',
    no: 'Manter',
    critical: true,
  });
  if (!isSure) return;
  const done = await order<object>({
    repeatable: true,
    // A claim is identified by its whole key, assistance by protocol and service code.
    send: () => (isClaim ? cancelClaim(request) : cancelAssistance(request.protocol, codigoServico)),
    lookUp: findChanged(request, 'CANCELAMENTO_SOLICITADO', 'CANCELADO'),
  });
  if (done) showToast({ message: isClaim ? 'Aviso cancelado' : 'Assistência cancelada' });
}
