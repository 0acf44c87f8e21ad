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
    // If the answer got lost, it's in neither of the lists any more.
    lookUp: async () => ((await Promise.all(searchesFor(textoContrato))).some(Boolean) ? undefined : { textoContrato }),
  });
  return done !== undefined;
}
