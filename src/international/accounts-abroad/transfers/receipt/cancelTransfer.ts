import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { rotulosNow } from '../../frame/store';
import { cancelarTransferencia } from '../operations';
import { transferRecords } from '../timeline/records';
import { tellUnconfirmed } from './tellUnconfirmed';

/** True once the bank has called it off. A refusal leaves the planned transfers as they are. */
export async function cancelTransfer(textoContrato: string, navigation: Navigation): Promise<boolean> {
  const rotulos = rotulosNow();
  const agreed = await ask({
    title: rotulos.cancelarTransferencia,
    text: rotulos.cancelarTransferenciaTexto,
    yes: rotulos.cancelarTransferencia,
    no: rotulos.manterTransferencia,
  });
  if (!agreed) return false;
  const ending = await order({
    send: () => cancelarTransferencia({ textoContrato }),
    tellUnknown: (bankText) => tellUnconfirmed(navigation, bankText),
  });
  if (ending.kind !== 'done') return false;
  await transferRecords.reload();
  return true;
}
