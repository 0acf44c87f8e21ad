/*
 * Draws a card with one row for each batch: description, number of payments, optional note and
 * amount. An empty note is dropped before the lines are joined, so it leaves no blank line.
 */
import { countOf, inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Batch } from '../record/types';

interface Props {
  title: string;
  /**
   * batch.numeroLote is the row's key and has to be unique within the list.
   */
  items: { batch: Batch; note?: string }[];
  /** Called when any of the batches is pressed. */
  onPress?(): void;
}

/** Draws nothing if there are no batches. */
export const BatchSummaryList = ({ title, items, onPress }: Props) => (
  <CardRows title={title}>
    {items.map(({ batch, note }) => (
      <NavigationLine
        key={batch.numeroLote}
        label={batch.descricaoLote}
        description={[countOf(batch.quantidadeLancamentos, 'pagamento'), note].filter(Boolean).join('\n')}
        value={inReais(batch.valorLancamentos)}
        onPress={onPress}
      />
    ))}
  </CardRows>
);
