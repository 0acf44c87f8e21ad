import type { Navigation } from '@/core/navigation';
import { orderAbroad } from '../../frame/orderAbroad';
import { reload } from '../../frame/resources';
import { rotulosNow } from '../../frame/store';
import { confirmaTransferencia, getReciboComprovanteTransferencia, type ReadyTransfer } from '../operations';
import { transferRecords } from '../timeline/records';

/** Sends it once. When the answer is lost the bank is asked for the receipt: a second confirmation could pay twice. */
export async function confirmTransfer(transfer: ReadyTransfer, chaveLiberacao: string, navigation: Navigation) {
  const { textoContrato } = transfer;
  const ending = await orderAbroad<ReadyTransfer>({
    navigation,
    shownOn: 'TransferenciasTimeLine',
    waitingText: rotulosNow().enviandoTransferencia,
    id: () => textoContrato,
    send: () => confirmaTransferencia({ ...transfer, chaveLiberacao }),
    lookUp: () => getReciboComprovanteTransferencia({ textoReferencia: textoContrato }),
    // A refused key is told at its field.
    tell: () => true,
  });
  if (ending.kind === 'done') {
    void transferRecords.reload();
    void reload();
  }
  return ending;
}
