import { gateway } from '@/core/request';
import type { Pendency } from '@/journeys/pendencies/operations';

/** An operation that has been signed or deleted. */
export interface EndedPendency extends Pendency {
  indicadorEstado?: 'CONFIRMADA' | 'CANCELADA';
}

interface HistoryPage {
  listaPendencia?: EndedPendency[];
  /** Absent on the last page. */
  proximaPagina?: number;
}
export const requestHistory = gateway('pnd').post<{ pagina: number }, HistoryPage>('v1/pendencia/historico', {
  list: 'listaPendencia',
});
