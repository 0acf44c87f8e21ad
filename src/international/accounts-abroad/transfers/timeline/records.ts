import { findInPages } from '@/core/query';
import { defineRecords } from '@/journeys/lists/records';
import type { ContaKey } from '../../account/operations';
import { contaNow } from '../../frame/store';
import { getListaTransferencias, LIST_KIND, type Transfer } from '../operations';

type Listed = Transfer & { id: string };

/** An account's transfers: past ones, newest first, and scheduled ones. */
export const transferRecords = defineRecords<Listed, ContaKey & { kind: keyof typeof LIST_KIND }, number>({
  idOf: ({ id }) => id,
  async loadPage({ kind, ...conta }, numeroDaPagina = 0) {
    const { transferencias = [] } =
      (await getListaTransferencias({ ...conta, tipoLista: LIST_KIND[kind], numeroDaPagina })) ?? {};
    const records = transferencias.map((transfer, place) => ({
      ...transfer,
      // While they are being processed, transfers have no number yet, and two of them can be equal.
      id: transfer.textoContrato || `${place}/${JSON.stringify(transfer)}`,
    }));
    // The bank doesn't say which page is the last one. The one after it is empty.
    return { records, next: records.length > 0 ? numeroDaPagina + 1 : undefined };
  },
});

/**
 * Looks for a transfer among the account's past and scheduled ones. A receipt wouldn't prove that it was confirmed, because the bank has
 * known its number since it checked it.
 */
export function searchesFor(isIt: (listed: Transfer) => boolean): Promise<Transfer | undefined>[] {
  const { siglaAgencia, numeroConta } = contaNow();
  const pageOf = (kind: 'recente' | 'futura') => (page?: number) =>
    transferRecords.loadPage({ siglaAgencia, numeroConta, kind }, page);
  return [
    // The newest ones come first.
    pageOf('recente')().then(({ records }) => records.find(isIt)),
    // Future transfers are sorted by their day.
    findInPages(pageOf('futura'), ({ records }) => records.find(isIt)),
  ];
}
