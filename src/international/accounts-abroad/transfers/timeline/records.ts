import { defineRecords } from '@/journeys/lists/records';
import type { ContaKey } from '../../account/operations';
import { getListaTransferencias, LIST_KIND, type Transfer } from '../operations';

/** One that is still being booked has no contract yet. */
const idOf = ({ textoContrato, dataTransferencia, beneficiario, valorDebito }: Transfer) =>
  textoContrato ?? [dataTransferencia, beneficiario.nomeBeneficiario, valorDebito].join('/');

/** The transfers of an account: those that were made, the latest first, and those that are planned. */
export const transferRecords = defineRecords<Transfer, ContaKey & { kind: keyof typeof LIST_KIND }, number>({
  name: 'accounts abroad/transfers',
  idOf,
  async loadPage({ kind, ...conta }, numeroDaPagina = 0) {
    const input = { ...conta, tipoLista: LIST_KIND[kind], numeroDaPagina };
    const { transferencias, possuiMaisPaginas } = await getListaTransferencias(input);
    return { records: transferencias, next: possuiMaisPaginas ? numeroDaPagina + 1 : undefined };
  },
});
