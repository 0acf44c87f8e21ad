import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { orderAbroad } from '../../frame/orderAbroad';
import { rotulosNow } from '../../frame/store';
import { cancelarTransferencia } from '../operations';

/** Returns true if the bank has cancelled the transfer. */
export async function cancelTransfer(textoContrato: string, navigation: Navigation): Promise<boolean> {
  const rotulos = rotulosNow();
  const agreed = await ask({
    title: rotulos.cancelarTransferencia,
    text: rotulos.cancelarTransferenciaTexto,
    yes: rotulos.cancelarTransferencia,
    no: rotulos.manterTransferencia,
  });
  if (!agreed) return false;
  const send = () => cancelarTransferencia({ textoContrato });
  const done = await orderAbroad({ send, navigation, shownOn: 'TransferenciasTimeLine' });
  return done !== undefined;
}
