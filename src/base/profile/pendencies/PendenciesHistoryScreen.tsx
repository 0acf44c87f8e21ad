import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { createStyles, useStyles } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { type EndedPendency, requestHistory } from './operations';
import { PendencyRow } from './PendencyRow';

const routes = [
  { key: 'CANCELADA', title: 'CANCELADAS', empty: 'Nenhuma pendência cancelada' },
  { key: 'CONFIRMADA', title: 'CONFIRMADAS', empty: 'Nenhuma pendência confirmada' },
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
  const styles = useStyles(HistoryStyles);
  const [index, setIndex] = useState(0);
  const { records, error, next, isLoadingMore, loadMore, reload } = useRecords(history);

  return (
    <ListScreen
      header={
        <KovNavigationHeader
          centerTitle
          secondaryBottomBorder
          title="Histórico de pendências"
          leftButtons={{ imageName: 'arrow-back', accessibilityLabel: 'voltar', onPress: navigation.goBack }}
        />
      }
    >
      <KovTabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={({ route }) => (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <Loaded query={{ data: records, error, refetch: reload }} empty="drawn">
              {(pendencies) => (
                <Ended
                  empty={route.empty}
                  pendencies={pendencies.filter(({ indicadorEstado }) => indicadorEstado === route.key)}
                />
              )}
            </Loaded>
            {next !== undefined && (
              <Button
                label={isLoadingMore ? 'Buscando…' : 'Ver mais antigas'}
                kind="transparent"
                width="auto"
                disabled={isLoadingMore}
                onPress={loadMore}
              />
            )}
          </ScrollView>
        )}
      />
    </ListScreen>
  );
}

function Ended({ pendencies, empty }: { pendencies: EndedPendency[]; empty: string }) {
  return (
    <CardRows empty={{ iconName: 'ui-clock', title: empty }}>
      {pendencies.map((pendency) => (
        <PendencyRow key={pendency.numeroSequencialOperacaoPendente} pendency={pendency} />
      ))}
    </CardRows>
  );
}

const HistoryStyles = createStyles((tokens) => ({
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, gap: tokens.SizeSpaceSemiregular },
}));
