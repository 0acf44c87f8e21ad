import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { orFailure } from '@/core/query';
import { formatAmount } from '../../frame/money';
import { orderAbroad } from '../../frame/orderAbroad';
import { rotulosNow } from '../../frame/store';
import { confirmaTransferencia, type Transfer } from '../operations';
import { debited } from '../timeline/items';
import { searchesFor } from '../timeline/records';

/**
 * Sends the confirmation only once, because a second one could pay twice. If the answer gets lost, the transfer is looked for in the
 * account's lists. A refusal is thrown, so that it is shown at the field for the code.
 */
export async function confirmTransfer(transfer: Transfer, chaveLiberacao: string, navigation: Navigation) {
  const {
    textoContrato,
    beneficiario: { nomeBeneficiario },
  } = transfer;
  const rotulos = rotulosNow();
  let refused: KovError | undefined;
  const done = await orderAbroad<Transfer>({
    navigation,
    shownOn: 'TransferenciasTimeLine',
    title: [
      rotulos.transferir,
      formatAmount(debited(transfer), transfer.nomeMoedaDebito),
      ...(nomeBeneficiario ? [rotulos.para.toLowerCase(), nomeBeneficiario] : []),
    ].join(' '),
    send: () => confirmaTransferencia({ ...transfer, chaveLiberacao }),
    async lookUp() {
      const isIt = (each: Transfer) => Boolean(textoContrato) && each.textoContrato === textoContrato;
      const found = await Promise.all(searchesFor(isIt).map((search) => orFailure(search)));
      return found.find(({ data }) => data)?.data;
    },
    tell(refusal) {
      refused = refusal;
    },
  });
  if (refused) throw refused;
  return done;
}
