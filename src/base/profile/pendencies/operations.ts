import { gateway } from '@/core/request';
import type { Pendency } from '@/journeys/pendencies/operations';

/** An operation that has been signed or deleted. */
export interface EndedPendency extends Pendency {
  indicadorEstado: 'CONFIRMADA' | 'CANCELADA';
}

const pending = gateway('pnd');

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
