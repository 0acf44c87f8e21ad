import type { Navigation } from '@/core/navigation';
import { orderAbroad } from '../../frame/orderAbroad';
import { rotulosNow } from '../../frame/store';
import { confirmaTransferencia, getReciboComprovanteTransferencia, type Transfer } from '../operations';

/**
 * Sends the confirmation only once, because a second one could pay twice. If the answer gets lost, the bank is asked for the
 * receipt.
 */
export async function confirmTransfer(transfer: Transfer, chaveLiberacao: string, navigation: Navigation) {
  const { textoContrato } = transfer;
  const ending = await orderAbroad<Transfer>({
    navigation,
    shownOn: 'TransferenciasTimeLine',
    waitingText: rotulosNow().enviandoTransferencia,
    id: textoContrato ? () => textoContrato : undefined,
    send: () => confirmaTransferencia({ ...transfer, chaveLiberacao }),
    lookUp: textoContrato ? () => getReciboComprovanteTransferencia({ textoReferencia: textoContrato }) : undefined,
    // The message about a wrong code is shown at the field.
    tell: () => true,
  });
  return ending;
}
