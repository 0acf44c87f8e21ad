import { StringUtil } from '@/core/text';
import { createStyles, useStyles } from '@/design-system/theme';
import { MarkableRow } from '@/journeys/lists/MarkableRow';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { getOverdueText } from './list';
import type { Bill } from './operations';

interface Props {
  bill: Bill;
  isMarked: boolean;
  onMark(): void;
  onOpen(): void;
}

export function BillToPayRow({ bill: { nomeCedente, valorDocumento, dataVencimento }, isMarked, onMark, onOpen }: Props) {
  const styles = useStyles(BillToPayRowStyles);
  const amount = StringUtil.formatMoneyInReal(valorDocumento);
  const overdue = getOverdueText(dataVencimento);
  return (
    <MarkableRow label={`Pagar ${nomeCedente}, ${amount}`} isMarked={isMarked} onMark={onMark}>
      <RecordRow
        title={nomeCedente}
        titleLines={2}
        amount={amount}
        hasArrow
        lines={[[overdue, dataVencimento]]}
        linesColor={styles.overdueColors[overdue]}
        onPress={onOpen}
      />
    </MarkableRow>
  );
}

const BillToPayRowStyles = createStyles((tokens) => ({
  overdueColors: { Vencido: tokens.ColorTextCritical, 'Vence hoje': tokens.ColorIconWarning, 'A vencer': tokens.ColorTextSoft },
}));
