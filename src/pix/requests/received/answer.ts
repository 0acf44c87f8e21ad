import type { Navigation } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { pixFlow } from '../../payment/flow';
import { decodeQrcode } from '../../payment/payee/decode';
import { PAYMENT_ORIGIN } from '../../shared/tables';
import { declineRequest, type ReceivedRequest } from '../operations';
import { issuerOf } from './requests';

/**
 * Opens the screen for the amount. The code is decoded again, because the charge may have been paid or changed in the meantime.
 */
export async function payRequest(qrcode: string, navigation: Navigation, comeFrom?: string) {
  const draft = await run(() => decodeQrcode(qrcode, PAYMENT_ORIGIN.COPY_PASTE));
  if (draft) pixFlow.begin({ ...draft, comeFrom }, navigation);
}

/** Returns whether the request has been declined. */
export async function decline(request: ReceivedRequest): Promise<boolean> {
  const isSure = await ask({
    title: 'Recusar este pedido?',
    text: `Ele não poderá mais ser pago. ${issuerOf(request)} pode fazer outro pedido depois.`,
    yes: 'Recusar pedido',
    no: 'Manter pedido',
    critical: true,
  });
  if (!isSure) return false;
  const { codigoIdentificadorSolicitacao } = request;
  if (!(await run(() => declineRequest({ codigoIdentificadorSolicitacao })))) return false;
  showToast({ message: 'Pedido recusado' });
  return true;
}
