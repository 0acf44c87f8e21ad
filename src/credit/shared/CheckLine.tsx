/*
 * Shows a checkbox and a line's texts inside one press area, so a press anywhere on the row
 * counts. It keeps no state: the caller changes `isChecked` after `onPress`, or the mark stays as
 * it was.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { LineBody, type LineBodyProps } from '@/design-system/components/line/LineBody';
import { PressArea } from '@/design-system/press/PressArea';

interface Props extends Pick<LineBodyProps, 'label' | 'description' | 'value'> {
  isChecked: boolean;
  testID?: string;
  onPress(): void;
  /**
   * Travels in the rest props to `LineBody`, together with the label, description and value.
   */
  children?: ReactNode;
}

/** A row with an amount, which works as one big checkbox. */
export const CheckLine = ({ isChecked, testID, onPress, ...line }: Props) => (
  <PressArea
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isChecked }}
    testID={testID}
    feedback="opacity"
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.mark}>
      <ChoiceMark kind="checkbox" chosen={isChecked} />
    </View>
    <LineBody {...line} />
  </PressArea>
);

const styles = {
  row: { flexDirection: 'row', minHeight: 44, paddingVertical: 12 },
  mark: { marginRight: 12 },
} as const;
