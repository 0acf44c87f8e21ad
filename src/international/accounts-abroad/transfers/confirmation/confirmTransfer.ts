import type { Navigation } from '@/core/navigation';
import type { Ending } from '@/journeys/order/ending';
import { order } from '@/journeys/order/order';
import type { ContaKey } from '../../account/operations';
import { selectConta } from '../../frame/start';
import { rotulosNow } from '../../frame/store';
import { confirmaTransferencia, getReciboComprovanteTransferencia, type ReadyTransfer } from '../operations';
import { tellUnconfirmed } from '../receipt/tellUnconfirmed';
import { transferRecords } from '../timeline/records';

/** Sends it once. When the answer is lost the bank is asked for the receipt: a second confirmation could pay twice. */
export async function confirmTransfer(transfer: ReadyTransfer, chaveLiberacao: string, conta: ContaKey, navigation: Navigation) {
  const { textoContrato } = transfer;
  const ending: Ending<ReadyTransfer> = await order({
    waitingText: rotulosNow().enviandoTransferencia,
    id: () => textoContrato,
    send: () => confirmaTransferencia({ textoContrato, chaveLiberacao }),
    lookUp: () => getReciboComprovanteTransferencia({ textoReferencia: textoContrato }),
    // A refused key is told at its field.
    tell: () => true,
    tellUnknown: (bankText) => tellUnconfirmed(navigation, bankText),
  });
  if (ending.kind === 'done') {
    void transferRecords.reload();
    // The balance that the screens show.
    void selectConta(conta).catch(() => {});
  }
  return ending;
}
