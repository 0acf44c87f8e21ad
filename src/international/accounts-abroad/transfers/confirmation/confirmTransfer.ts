import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { orderAbroad } from '../../frame/orderAbroad';
import { rotulosNow } from '../../frame/store';
import { confirmaTransferencia, getReciboComprovanteTransferencia, type Transfer } from '../operations';

/**
 * Sends the confirmation only once, because a second one could pay twice. If the answer gets lost, the bank is asked for the
 * receipt. A refusal is thrown, so that it is shown at the field for the code.
 */
export async function confirmTransfer(transfer: Transfer, chaveLiberacao: string, navigation: Navigation) {
  const { textoContrato } = transfer;
  let refused: KovError | undefined;
  const done = await orderAbroad<Transfer>({
    navigation,
    shownOn: 'TransferenciasTimeLine',
    waitingText: rotulosNow().enviandoTransferencia,
    id: textoContrato ? () => textoContrato : undefined,
    send: () => confirmaTransferencia({ ...transfer, chaveLiberacao }),
    lookUp: textoContrato ? () => getReciboComprovanteTransferencia({ textoReferencia: textoContrato }) : undefined,
    tell(refusal) {
      refused = refusal;
      return true;
    },
  });
  if (refused) throw refused;
  return done;
}
