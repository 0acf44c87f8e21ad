/*
 * Loads and shows one card of the widget. The card record supplies the load function, which
 * useAnswer runs for the selected banks, and CardContent shows the result with the record's view
 * or its empty text. Failures and manual retries are traced.
 */
import { useEffect } from 'react';
import { LoginEnded } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { WidgetContent } from '@/journeys/widget';
import { type Bank, selectedOf } from '../banks/institutions';
import type { FinanceCardRecord } from './cards';
import { traceCardEvent } from './trace';

interface Props {
  card: FinanceCardRecord;
  banks: Bank[];
  isInView: boolean;
  onRetry(): void;
}

/** Each card loads separately. If one has failed, it tries again when the customer scrolls to it. */
export function FinanceCard({ card, banks, isInView, onRetry }: Props) {
  const { title, load } = card;
  const selected = selectedOf(banks);
  const query = useAnswer(load, selected);
  const { error: failure } = query;
  useEffect(() => {
    // The end of the login isn't traced as an error of the card, though it still counts as a
    // failure for the retry below.
    if (failure && !(failure instanceof LoginEnded)) traceCardEvent(card, 'Erro');
  }, [failure, card]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: tries once each time it comes into view, not after each error
  useEffect(() => {
    if (isInView && failure) void query.refetch();
  }, [isInView]);

  // Takes the place of the query's own refetch in WidgetContent. Calling onRetry first lets the
  // widget also reload the linked banks if that request has failed.
  function refetch() {
    traceCardEvent(card, 'Tentar novamente');
    onRetry();
    void query.refetch();
  }

  return (
    <Card style={{ flexGrow: 1 }}>
      <Title size="xSmall">{title}</Title>
      <WidgetContent query={{ ...query, refetch }}>{(data) => <CardContent card={card} data={data} />}</WidgetContent>
    </Card>
  );
}

export function CardContent<T>({ card, data }: { card: FinanceCardRecord<T>; data: T }) {
  const { view: View, hasNoData, emptyText } = card;
  // The view is rendered only with data that its card doesn't count as empty.
  if (!hasNoData(data)) return <View data={data} />;
  return (
    <Caption soft style={{ marginTop: 8 }}>
      {emptyText}
    </Caption>
  );
}
