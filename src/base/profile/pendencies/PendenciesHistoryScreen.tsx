import { receiptOfPendency } from '@/base/security/pending-signature/pendency';
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import { Tabs } from '@/journeys/pages/Tabs';
import { type EndedPendency, requestHistory } from '@/journeys/pendencies/operations';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { PendencyRow } from './PendencyRow';

const tabs: { state: EndedPendency['indicadorEstado']; title: string; empty: string }[] = [
  { state: 'CANCELADA', title: 'CANCELADAS', empty: 'Nenhuma pendência cancelada' },
  { state: 'CONFIRMADA', title: 'CONFIRMADAS', empty: 'Nenhuma pendência confirmada' },
];

const history = defineRecords<EndedPendency, void, number>({
  idOf: ({ numeroSequencialOperacaoPendente }) => String(numeroSequencialOperacaoPendente),
  async loadPage(_, pagina = 1) {
    const { listaPendencia: records = [], proximaPagina: next } = await requestHistory({ pagina });
    return { records, next };
  },
});

/** Operations that have been approved or deleted. Both tabs share the pages that have been loaded. */
export default function PendenciesHistoryScreen({ navigation }: ScreenProps) {
  const list = useRecords(history);
  const tabOf = ({ state, title, empty }: (typeof tabs)[number]) => ({
    title,
    content: (
      <RecordList
        list={list}
        belongs={({ indicadorEstado }) => indicadorEstado === state}
        more={{ label: 'Ver mais antigas' }}
        empty={{ iconName: 'ui-clock', title: empty }}
        renderRow={(pendency) => (
          <PendencyRow
            pendency={pendency}
            onPress={pendency.indicadorEstado === 'CONFIRMADA' ? receiptOfPendency(pendency, navigation).open : undefined}
          />
        )}
      />
    ),
  });
  return (
    <ListScreen header={<KovNavigationHeader title="Histórico de pendências" />}>
      <Tabs tabs={tabs.map(tabOf)} />
    </ListScreen>
  );
}
