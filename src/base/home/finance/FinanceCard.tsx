/*
 * Loads the data of one finance card for the linked banks and passes it to the card's own view, or
 * shows the card's empty text. The title stands outside WidgetContent, so it doesn't depend on the
 * state of the query.
 */
import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { WIDGETS, WidgetContent } from '@/journeys/widget';
import type { FinanceCardRecord } from './cards';
import type { LinkedBank } from './operations';

/** Each card loads by itself. */
export function FinanceCard({ card, banks }: { card: FinanceCardRecord; banks: LinkedBank[] }) {
  const { title, load, view: View, hasNoData, emptyText } = card;
  const { ColorTextSoft } = useTokens();
  // Cards need different titles, since two with the same one would share a cache entry.
  const query = useQuery({ queryKey: [WIDGETS, 'finance', title], queryFn: () => load(banks) }, queryClient);
  return (
    <Card style={{ flexGrow: 1 }}>
      <Title size="small">{title}</Title>
      <WidgetContent query={query}>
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
