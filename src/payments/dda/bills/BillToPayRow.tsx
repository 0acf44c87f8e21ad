import { View } from 'react-native';
import { StringUtil } from '@/core/text';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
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
    <View style={styles.row}>
      <PressArea
        accessibilityRole="checkbox"
        accessibilityLabel={`Pagar ${nomeCedente}, ${amount}`}
        accessibilityState={{ checked: isMarked }}
        debounceTime={0}
        feedback="opacity"
        onPress={onMark}
        style={styles.mark}
      >
        <ChoiceMark kind="checkbox" chosen={isMarked} />
      </PressArea>
      <View style={styles.bill}>
        <RecordRow
          title={nomeCedente}
          titleLines={2}
          amount={amount}
          hasArrow
          lines={[[overdue, dataVencimento]]}
          linesColor={styles.overdueColors[overdue]}
          onPress={onOpen}
        />
      </View>
    </View>
  );
}

const BillToPayRowStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row' },
  // Wide enough for a finger, while the square itself lines up with the card's edge.
  mark: { width: 46, marginLeft: -12, alignItems: 'center', justifyContent: 'center' },
  bill: { flex: 1 },
  overdueColors: { Vencido: tokens.ColorTextCritical, 'Vence hoje': tokens.ColorIconWarning, 'A vencer': tokens.ColorTextSoft },
}));
