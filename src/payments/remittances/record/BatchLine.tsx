/*
 * Shows a batch as a line with its title, payment count and amount.
 */
import { StringUtil } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { batchTitle, countOf } from './rules';
import type { Batch } from './types';

/**
 * Without onPress there is no chevron either. Without a note, the filter also drops its line
 * break.
 */
export const BatchLine = ({ batch, note, onPress }: { batch: Batch; note?: string; onPress?(): void }) => (
  <NavigationLine
    label={batchTitle(batch)}
    description={[countOf(batch.quantidadeLancamentos, 'pagamento'), note].filter(Boolean).join('\n')}
    value={StringUtil.formatMoneyInReal(batch.valorLancamentos)}
    chevron={onPress !== undefined}
    onPress={onPress}
  />
);
