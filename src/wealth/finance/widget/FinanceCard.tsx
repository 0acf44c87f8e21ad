import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { LoginEnded } from '@/core/errors';
import { queryClient, TELLS_MONEY } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { WidgetContent } from '@/journeys/widget';
import { type Bank, selectedOf } from '../banks/institutions';
import type { FinanceCardRecord } from './cards';
import { traceCardEvent } from './trace';

interface Props {
  card: FinanceCardRecord;
  banks: Bank[];
  isInView: boolean;
}

/** Each card loads separately. If one has failed, it tries again when the customer scrolls to it. */
export function FinanceCard({ card, banks, isInView }: Props) {
  const { title, load, view: View, hasNoData, emptyText } = card;
  const { ColorTextSoft } = useTokens();
  const selected = selectedOf(banks);
  const queryFn = () =>
    load(selected).catch((error) => {
      if (!(error instanceof LoginEnded)) traceCardEvent(card, 'Erro');
      throw error;
    });
  const query = useQuery(
    { queryKey: ['finance', 'figures', 'widget', title, selected], queryFn, meta: TELLS_MONEY },
    queryClient,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: tries once each time it comes into view, not after each error
  useEffect(() => {
    if (isInView && query.isError) void query.refetch();
  }, [isInView]);

  function refetch() {
    traceCardEvent(card, 'Tentar novamente');
    void query.refetch();
  }

  return (
    <Card style={{ flexGrow: 1 }}>
      <Title size="xSmall">{title}</Title>
      <WidgetContent query={{ ...query, refetch }}>
        {(data) =>
          hasNoData(data) ? (
            <Caption color={ColorTextSoft} style={{ marginTop: 8 }}>
              {emptyText}
            </Caption>
          ) : (
            <View data={data} />
          )
        }
      </WidgetContent>
    </Card>
  );
}
