import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { findInPages, optional } from '@/core/query';
import { orderAbroad } from '../../frame/orderAbroad';
import { contaNow } from '../../frame/store';
import { confirmaTransferencia, type Transfer } from '../operations';
import { transferRecords } from '../timeline/records';

/**
 * Finds the transfer among the account's past and scheduled ones. A receipt wouldn't prove that it was confirmed, because the bank
 * has known its number since it checked it.
 */
async function findConfirmed(textoContrato: string): Promise<Transfer | undefined> {
  const { siglaAgencia, numeroConta } = contaNow();
  const isIt = (each: Transfer) => each.textoContrato === textoContrato;
  const pageOf = (kind: 'recente' | 'futura') => (page?: number) =>
    transferRecords.loadPage({ siglaAgencia, numeroConta, kind }, page);
  const [past, scheduled] = await Promise.all([
    // The newest ones come first.
    optional(pageOf('recente')().then(({ records }) => records.find(isIt))),
    // But these are sorted by their day.
    optional(findInPages(pageOf('futura'), ({ records }) => records.find(isIt))),
  ]);
  return past ?? scheduled;
}

/**
 * Sends the confirmation only once, because a second one could pay twice. If the answer gets lost, the transfer is looked for in the
 * account's lists. A refusal is thrown, so that it is shown at the field for the code.
 */
export async function confirmTransfer(transfer: Transfer, chaveLiberacao: string, navigation: Navigation) {
  const { textoContrato } = transfer;
  let refused: KovError | undefined;
  const done = await orderAbroad<Transfer>({
    navigation,
    shownOn: 'TransferenciasTimeLine',
    id: textoContrato ? () => textoContrato : undefined,
    send: () => confirmaTransferencia({ ...transfer, chaveLiberacao }),
    lookUp: textoContrato ? () => findConfirmed(textoContrato) : undefined,
    tell(refusal) {
      refused = refusal;
    },
  });
  if (refused) throw refused;
  return done;
}
