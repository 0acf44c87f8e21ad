import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { cancelAssistance, cancelClaim, rescheduleAssistance } from './operations';
import { type Attendance, type RequestKey, RequestType, type TrackingInfo } from './records';

/** `leave` returns to the request, which shows the day of the visit. */
export async function reschedule({ protocol }: RequestKey, serviceCode: string, attendance: Attendance, leave: () => void) {
  const send = () => rescheduleAssistance(protocol, serviceCode, attendance);
  if (!(await order({ send, leave }))) return;
  leave();
  showToast({ message: 'Visita remarcada' });
}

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
  const send = () => (isClaim ? cancelClaim(request) : cancelAssistance(request.protocol, codigoServico));
  // The customer stays on the request's screen, which shows whether it's cancelled.
  if (await order<object>({ send, leave: false })) showToast({ message: isClaim ? 'Aviso cancelado' : 'Assistência cancelada' });
}
