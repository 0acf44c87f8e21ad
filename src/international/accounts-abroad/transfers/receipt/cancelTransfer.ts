import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { tellFailure } from '../../frame/failures';
import { rotulosNow } from '../../frame/store';
import { cancelarTransferencia } from '../operations';
import { searchesFor } from '../timeline/records';

/** Returns true if the bank has cancelled the transfer. */
export async function cancelTransfer(textoContrato: string): Promise<boolean> {
  const rotulos = rotulosNow();
  const agreed = await ask({
    title: rotulos.cancelarTransferencia,
    text: rotulos.cancelarTransferenciaTexto,
    yes: rotulos.cancelarTransferencia,
    no: rotulos.manterTransferencia,
  });
  if (!agreed) return false;
  const done = await order({
    repeatable: true,
    tell: tellFailure,
    send: () => cancelarTransferencia({ textoContrato }),
    // A cancelled transfer is in neither list. But one that is just being made has no number, so it may be this one.
    async lookUp() {
      const found = await Promise.all(searchesFor((each) => !each.textoContrato || each.textoContrato === textoContrato));
      return found.some(Boolean) ? undefined : { textoContrato };
    },
  });
  return done !== undefined;
}
