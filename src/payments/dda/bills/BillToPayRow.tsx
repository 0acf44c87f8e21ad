/*
 * Draws one bill in a list where bills can be marked for payment or opened. The row keeps no state
 * of its own: marking and opening go to the parent's callbacks. If the bill is waiting for a
 * signature, that text and colour take the place of the due status.
 */
import { inReais } from '@/core/text';
import { createStyles, useStyles } from '@/design-system/theme';
import { MarkableRow } from '@/journeys/lists/MarkableRow';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { useWaiting, waitingText } from '@/journeys/pendencies/useWaiting';
import { getOverdueText } from './list';
import type { Bill } from './operations';

interface Props {
  bill: Bill;
  isMarked: boolean;
  onMark(): void;
  onOpen(): void;
}

export function BillToPayRow({ bill, isMarked, onMark, onOpen }: Props) {
  const { nomeCedente, valorDocumento, dataVencimento, linhaDigitavel } = bill;
  const styles = useStyles(BillToPayRowStyles);
  const amount = inReais(valorDocumento);
  // This text is also the key of its colour in `overdueColors`.
  const overdue = getOverdueText(dataVencimento);
  // Waiting payments are matched to the bill by its `linhaDigitavel`.
  const waiting = useWaiting()(linhaDigitavel);
  return (
    <MarkableRow
      label={`Pagar ${nomeCedente}, ${amount}`}
      isMarked={isMarked}
      // This user has already paid it. A colleague who pays it too gives the second signature.
      disabled={waiting?.isSigned}
      onMark={onMark}
    >
      <RecordRow
        title={nomeCedente}
        amount={amount}
        hasArrow
        lines={[[waiting ? waitingText(waiting) : overdue, dataVencimento]]}
        linesColor={waiting ? styles.waiting : styles.overdueColors[overdue]}
        onPress={onOpen}
      />
    </MarkableRow>
  );
}

/**
 * The keys must equal the texts of `getOverdueText` exactly; a text without a key here gets no
 * colour.
 */
const BillToPayRowStyles = createStyles((tokens) => ({
  waiting: tokens.ColorIconWarning,
  overdueColors: { Vencido: tokens.ColorTextCritical, 'Vence hoje': tokens.ColorIconWarning, 'A vencer': tokens.ColorTextSoft },
}));
