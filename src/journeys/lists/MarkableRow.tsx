import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { PressArea } from '@/design-system/press/PressArea';

interface Props {
  /** What screen readers call the box. */
  label: string;
  isMarked: boolean;
  disabled?: boolean;
  onMark(): void;
  children: ReactNode;
}

/** A box in front of a row that opens: the box chooses the record, the rest of the row does what it did. */
export const MarkableRow = ({ label, isMarked, disabled, onMark, children }: Props) => (
  <View style={styles.row}>
    <PressArea
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked: isMarked }}
      disabled={disabled}
      debounceTime={0}
      feedback="opacity"
      onPress={onMark}
      style={styles.mark}
    >
      <ChoiceMark kind="checkbox" chosen={isMarked} disabled={disabled} />
    </PressArea>
    <View style={styles.rest}>{children}</View>
  </View>
);

const styles = {
  row: { flexDirection: 'row' },
  // Wide enough for a finger, while the square itself lines up with the card's edge.
  mark: { width: 46, marginLeft: -12, alignItems: 'center', justifyContent: 'center' },
  rest: { flex: 1 },
} as const;
