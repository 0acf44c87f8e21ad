import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { PressArea } from '@/design-system/press/PressArea';

interface Props {
  /** Label of the checkbox for screen readers. */
  label: string;
  isMarked: boolean;
  disabled?: boolean;
  onMark(): void;
  children: ReactNode;
}

/** Adds a checkbox in front of a row that can be opened. The checkbox selects the record, the rest of the row still opens it. */
export const MarkableRow = ({ label, isMarked, disabled, onMark, children }: Props) => (
  <View style={styles.row}>
    <PressArea
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked: isMarked }}
      disabled={disabled}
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
  // Wide enough for a finger, but the visible square is aligned with the card's edge.
  mark: { width: 46, marginLeft: -12, alignItems: 'center', justifyContent: 'center' },
  rest: { flex: 1 },
} as const;
