import { StringUtil } from '@/core/text';
import { TabularLine } from '@/design-system/components/line/TabularLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { batchTitle, countOf } from '../record/rules';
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
      <TabularLine
        key={batch.numeroLote}
        label={batchTitle(batch)}
        description={note}
        lines={[
          {
            description: countOf(batch.quantidadeLancamentos, 'pagamento'),
            value: StringUtil.formatMoneyInReal(batch.valorLancamentos),
          },
        ]}
        onPress={onPress}
      />
    ))}
  </CardRows>
);
