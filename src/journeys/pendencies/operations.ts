import { gateway } from '@/core/request';

/** An operation that the bank carries out after the customer's signature. */
export interface PendingIssue {
  numeroSequencialOperacaoPendente: number;
}

/** An operation that waits for the customer, as shown in lists. */
export interface Pendency extends PendingIssue {
  nomeFavorecido?: string;
  /** "1.234,50", or absent if no money moves. */
  valorOperacao?: string;
  /** The customer has signed it, and somebody else still has to. */
  isSigned?: boolean;
  codigoOperacao?: number;
  /** For documents of a loan: the number of the proposal. */
  numeroProposta?: number;
  /** "Transferência" */
  textoOperacao: string;
  /** What it pays, changes or ends: a bar code, or the number of a contract, for example. */
  textoReferencia?: string;
  /** "YYYY-MM-DD-HH.mm.ss.SSS" */
  timestampInclusao: string;
}

interface Pendencies {
  listaPendencia?: Pendency[];
  /** What the customer has already signed, and another user of the company hasn't. */
  listaPendenciaAssinada?: Pendency[];
}

const pending = gateway('pnd');

export const requestPendencies = pending.post<void, Pendency[], Pendencies>('v1/pendencia/listar', {
  read: ({ listaPendencia = [], listaPendenciaAssinada = [] }) => [
    ...listaPendencia,
    ...listaPendenciaAssinada.map((pendency) => ({ ...pendency, isSigned: true })),
  ],
});
export const requestCancelPendencie = pending.post<PendingIssue>('v1/pendencia/cancelar', { mayBeEmpty: true });

/** An operation that has been signed or deleted. */
export interface EndedPendency extends Pendency {
  indicadorEstado: 'CONFIRMADA' | 'CANCELADA';
}

interface HistoryPage {
  listaPendencia?: EndedPendency[];
  /** Absent on the last page. */
  proximaPagina?: number;
}
export const requestHistory = pending.post<{ pagina: number }, HistoryPage>('v1/pendencia/historico');
