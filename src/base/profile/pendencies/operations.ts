import type { PendingIssue } from '@/base/security';
import { gateway } from '@/core/request';

/** An operation that waits for the customer, as lists show it. */
export interface Pendency extends PendingIssue {
  codigoOperacao?: number;
  /** Of the credit whose documents are to be signed. */
  numeroProposta?: number;
  /** "Transferência" */
  textoOperacao: string;
  nomeFavorecido?: string;
  /** "1.234,50" */
  valorOperacao?: string;
  /** "YYYY-MM-DD-HH.mm.ss.SSS" */
  timestampInclusao: string;
}

/** One that was signed or deleted. */
export interface EndedPendency extends Pendency {
  indicadorEstado: 'CONFIRMADA' | 'CANCELADA';
}

const pending = gateway('pnd');

export const requestPendencies = pending.post<object, Pendency[], { listaPendencia?: Pendency[] }>('v1/pendencia/listar', {
  read: ({ listaPendencia }) => listaPendencia ?? [],
});

/** Whether the bank has the customer's consent to signing here. */
export const requestCheckTerms = pending.post<void, boolean, { indicadorAutorizacaoClienteLocalizado?: string }>(
  'v1/termo/consultar',
  {
    empty: 'Algo deu errado, tente novamente mais tarde.',
    read: ({ indicadorAutorizacaoClienteLocalizado }) => indicadorAutorizacaoClienteLocalizado === 'S',
  },
);

interface HistoryPage {
  listaPendencia?: EndedPendency[];
  /** Absent on the last page. */
  proximaPagina?: number;
}
export const requestHistory = pending.post<{ pagina: number }, HistoryPage>('v1/pendencia/historico');
