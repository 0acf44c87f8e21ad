import { CardRows } from '@/journeys/pages/CardRows';
import { BatchLine } from '../record/BatchLine';
import type { Batch } from '../record/types';

interface Props {
  title: string;
  items: { batch: Batch; note?: string }[];
  /** What a press on any of them does. */
  onPress?(): void;
}

/** Without batches there is nothing, not even the title. */
export const BatchSummaryList = ({ title, items, onPress }: Props) => (
  <CardRows title={title}>
    {items.map(({ batch, note }) => (
      <BatchLine key={batch.numeroLote} batch={batch} note={note} onPress={onPress} />
    ))}
  </CardRows>
);
