import { listIn } from '@/core/request';
import { defineRecords } from '@/journeys/lists/records';
import type { ContaKey } from '../../account/operations';
import { getListaTransferencias, LIST_KIND, type Transfer } from '../operations';

/** Transfers that are still being processed have no number yet. */
const idOf = ({ textoContrato, dataTransferencia, beneficiario, valorDebito }: Transfer) =>
  textoContrato ?? [dataTransferencia, beneficiario?.nomeBeneficiario, valorDebito].join('/');

/** An account's transfers: past ones, newest first, and scheduled ones. */
export const transferRecords = defineRecords<Transfer, ContaKey & { kind: keyof typeof LIST_KIND }, number>({
  idOf,
  async loadPage({ kind, ...conta }, numeroDaPagina = 0) {
    const page = await getListaTransferencias({ ...conta, tipoLista: LIST_KIND[kind], numeroDaPagina });
    const records = listIn<Transfer>(page);
    // The bank doesn't say which page is the last one. The one after it is empty.
    return { records, next: records.length > 0 ? numeroDaPagina + 1 : undefined };
  },
});
