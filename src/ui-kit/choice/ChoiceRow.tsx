/*
 * Lays out one choice as a pressable area with its mark and texts, and an optional suffix beside
 * that area. It keeps no state: a tap only calls onPress, and the mark, the box and the
 * accessibility state follow when the parent passes a new value for chosen.
 */
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import type { A11y } from '@/design-system/box';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { RowLines, type RowTexts, readLines } from './RowLines';

interface ChoiceRowProps extends RowTexts, A11y {
  /**
   * Also used as the accessibility role, so a new kind must be a valid role name too.
   */
  kind: 'radio' | 'checkbox';
  chosen: boolean;
  onPress(): void;
  disabled?: boolean;
  invalid?: boolean;
  /** Draws a box around the row. */
  boxed?: boolean;
  /** Replaces the texts. */
  children?: ReactNode;
  /** An element at the end of the row that can be pressed on its own. */
  suffix?: ReactNode;
  style?: any;
  /**
   * Refers to the pressable area, whereas style applies to the row around it.
   */
  ref?: Ref<any>;
}

const ChoiceRowStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row' },
  boxed: {
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
    overflow: 'hidden',
  },
  chosen: { borderColor: tokens.ColorBorderSelected, backgroundColor: tokens.ColorBackgroundHighlightSoft },
  invalid: { borderColor: tokens.ColorTextCritical },
  faded: { opacity: 0.4 },
  press: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 44,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  inBox: { paddingHorizontal: tokens.SizeSpaceRegular },
  content: { flex: 1 },
}));

/** A row with a radio button or checkbox. The whole row reacts to a tap. */
export function ChoiceRow(props: ChoiceRowProps) {
  // Without an accessibilityLabel, the row's texts are read out. If there are none, as can happen
  // with children, the label is left undefined instead of empty.
  const { kind, chosen, onPress, disabled, invalid, boxed, children, suffix, style, ref } = props;
  const styles = useStyles(ChoiceRowStyles);
  // Later styles win, so a row that is both invalid and chosen gets the border of a chosen one.
  // Without boxed there is no outline at all, and only the mark is told about these states.
  const outline = boxed && [styles.boxed, invalid && styles.invalid, chosen && styles.chosen];
  // The suffix sits outside the PressArea, so pressing it doesn't choose the row. A disabled row
  // is faded as a whole, but only the PressArea and the mark receive disabled. A suffix that
  // should not react either has to be disabled by the caller.
  return (
    <View style={[styles.row, outline, disabled && styles.faded, style]}>
      <PressArea
        ref={ref}
        testID={props.testID}
        accessibilityRole={kind}
        accessibilityLabel={props.accessibilityLabel ?? (readLines(props) || undefined)}
        accessibilityHint={props.accessibilityHint}
        accessibilityState={{ checked: chosen }}
        disabled={disabled}
        onPress={onPress}
        style={[styles.press, boxed && styles.inBox]}
      >
        <ChoiceMark kind={kind} chosen={chosen} disabled={disabled} invalid={invalid} />
        {children ? <View style={styles.content}>{children}</View> : <RowLines {...props} />}
      </PressArea>
      {suffix}
    </View>
  );
}
