import { askInSheet } from '@/journeys/asking/askInSheet';
import { noticeUncertain, order } from '@/journeys/order/order';
import { cancelAssistance, cancelClaim, rescheduleAssistance } from './operations';
import { type Attendance, type RequestKey, RequestType, type TrackingInfo } from './records';

/** Sends a change to a request. If the result is unknown, the customer can see it in the request itself. */
async function change(send: () => Promise<object>): Promise<boolean> {
  const done = await order({ send, tellUnknown: noticeUncertain });
  return done !== undefined;
}

export const reschedule = ({ protocol }: RequestKey, serviceCode: string, attendance: Attendance) =>
  change(() => rescheduleAssistance(protocol, serviceCode, attendance));

export async function cancel(request: RequestKey, { codigoServico = '' }: TrackingInfo): Promise<void> {
  const isClaim = request.type === RequestType.CLAIM;
  const isSure = await askInSheet({
    id: 'CANCEL_INSURANCE_REQUEST',
    title: isClaim ? 'Cancelar o aviso de sinistro?' : 'Cancelar a assistência?',
    text: isClaim ? 'A seguradora deixa de analisar a sua indenização.' : 'Ninguém mais vai até você por este pedido.',
    yes: isClaim ? 'Cancelar aviso' : 'Cancelar assistência',
    no: 'Manter',
    critical: true,
  });
  if (isSure) await change(() => (isClaim ? cancelClaim(request) : cancelAssistance(request.protocol, codigoServico)));
}
