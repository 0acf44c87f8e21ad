import type { ListedIssue } from '@/base/security';
import { gateway } from '@/core/request';

/** An operation that waits for the customer, as shown in lists. */
export interface Pendency extends ListedIssue {
  codigoOperacao?: number;
  /** For documents of a loan: the number of the proposal. */
  numeroProposta?: number;
  /** "Transferência" */
  textoOperacao: string;
  /** "YYYY-MM-DD-HH.mm.ss.SSS" */
  timestampInclusao: string;
}

/** An operation that has been signed or deleted. */
export interface EndedPendency extends Pendency {
  indicadorEstado: 'CONFIRMADA' | 'CANCELADA';
}

const pending = gateway('pnd');

interface Pendencies {
  listaPendencia?: Pendency[];
  /** What the customer has already signed, and another user of the company hasn't. */
  listaPendenciaAssinada?: Pendency[];
}

export const requestPendencies = pending.post<object, Pendency[], Pendencies>('v1/pendencia/listar', {
  read: ({ listaPendencia = [], listaPendenciaAssinada = [] }) => [
    ...listaPendencia,
    ...listaPendenciaAssinada.map((pendency) => ({ ...pendency, isSigned: true })),
  ],
});

/** Whether the customer has agreed to sign operations in the application. */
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
