import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { PENDENCIES } from '@/base/security';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, useStyles } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { type EndedPendency, requestHistory } from './operations';
import { PendencyRow } from './PendencyRow';

const routes = [
  { key: 'CANCELADA', title: 'CANCELADAS', empty: 'Nenhuma pendência cancelada' },
  { key: 'CONFIRMADA', title: 'CONFIRMADAS', empty: 'Nenhuma pendência confirmada' },
];

/** Operations that have been approved or deleted. Both tabs share the pages that have been loaded. */
export default function PendenciesHistoryScreen({ navigation }: { navigation: Navigation }) {
  const styles = useStyles(HistoryStyles);
  const [index, setIndex] = useState(0);
  const { data, hasNextPage, isFetchingNextPage, fetchNextPage, ...query } = useInfiniteQuery(
    {
      queryKey: [...PENDENCIES, 'history'],
      queryFn: ({ pageParam }) => requestHistory({ pagina: pageParam }),
      initialPageParam: 1,
      getNextPageParam: ({ proximaPagina }) => proximaPagina,
    },
    queryClient,
  );
  const received = data?.pages.flatMap(({ listaPendencia = [] }) => listaPendencia);

  return (
    <ScreenContainer
      scrollable={false}
      withoutHorizontalPadding
      withoutVerticalPadding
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
          <ScrollView contentContainerStyle={styles.content}>
            <Loaded query={{ ...query, data: received }}>
              {(pendencies) => (
                <Ended
                  empty={route.empty}
                  pendencies={pendencies.filter(({ indicadorEstado }) => indicadorEstado === route.key)}
                />
              )}
            </Loaded>
            {hasNextPage && (
              <Button
                label={isFetchingNextPage ? 'Buscando…' : 'Ver mais antigas'}
                kind="transparent"
                width="auto"
                disabled={isFetchingNextPage}
                onPress={() => void fetchNextPage()}
              />
            )}
          </ScrollView>
        )}
      />
    </ScreenContainer>
  );
}

function Ended({ pendencies, empty }: { pendencies: EndedPendency[]; empty: string }) {
  if (pendencies.length === 0) return <Message iconName="ui-clock" title={empty} />;
  return (
    <CardRows>
      {pendencies.map((pendency) => (
        <PendencyRow key={pendency.numeroSequencialOperacaoPendente} pendency={pendency} />
      ))}
    </CardRows>
  );
}

const HistoryStyles = createStyles((tokens) => ({
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, gap: tokens.SizeSpaceSemiregular },
}));
