import { gateway, listIn } from '@/core/request';
import { type Pendency, pendencyOf } from '@/journeys/pendencies/operations';

/** An operation that has been signed or deleted. */
export interface EndedPendency extends Pendency {
  indicadorEstado?: 'CONFIRMADA' | 'CANCELADA';
}

const pending = gateway('pnd');

interface HistoryPage {
  listaPendencia: EndedPendency[];
  /** Absent on the last page. */
  proximaPagina?: number;
}

/** The bank may have other words for what has become of an operation. */
function stateOf(entry: object): EndedPendency['indicadorEstado'] | undefined {
  const says = (word: RegExp) => Object.values(entry).some((value) => word.test(String(value)));
  if (says(/^(cancelad|exclu[ií]d)/i)) return 'CANCELADA';
  return says(/^(confirmad|assinad|efetivad)/i) ? 'CONFIRMADA' : undefined;
}

export const requestHistory = pending.post<{ pagina: number }, HistoryPage, Partial<HistoryPage>>('v1/pendencia/historico', {
  list: 'listaPendencia',
  read: ({ proximaPagina, ...answer }) => ({
    proximaPagina,
    listaPendencia: listIn<Pendency>(answer).map((entry) => ({ ...pendencyOf(entry), indicadorEstado: stateOf(entry) })),
  }),
});
