/*
 * Draws the mark of one option from plain views, without an icon. Style arrays are merged from
 * left to right, so the order of the entries decides which state is seen when several apply.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';

interface Props {
  kind: 'radio' | 'checkbox';
  chosen: boolean;
  disabled?: boolean;
  invalid?: boolean;
}

/**
 * A radius of 11 is half of the 22 wide mark, which makes it a circle, and the dot does the same
 * with 6 and 12. The tick is a narrow box with only its right and bottom borders, turned by 45
 * degrees.
 */
const ChoiceMarkStyles = createStyles((tokens) => ({
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: tokens.SizeBorderWidthLarge,
    borderColor: tokens.ColorBorderPrimary,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  radio: { borderRadius: 11 },
  checkbox: { borderRadius: 6 },
  invalid: { borderColor: tokens.ColorTextCritical },
  chosen: { borderColor: tokens.ColorBorderSelected },
  filled: { backgroundColor: tokens.ColorBorderSelected },
  disabled: { borderColor: tokens.ColorIconDisabled },
  disabledFill: { backgroundColor: tokens.ColorIconDisabled },
  dot: { width: 12, height: 12, borderRadius: 6 },
  tick: {
    width: 6,
    height: 11,
    marginTop: -3,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    borderColor: tokens.ColorIconOnHighlight,
    transform: [{ rotate: '45deg' }],
  },
}));

/** The circle or square of an option. It is invisible to screen readers, so the option has to tell them its state. */
export function ChoiceMark({ kind, chosen, disabled, invalid }: Props) {
  const styles = useStyles(ChoiceMarkStyles);
  // A chosen checkbox fills the whole square with this, a chosen radio button only its dot. The
  // disabled colour comes last and therefore wins.
  const fill = [styles.filled, disabled && styles.disabledFill];
  // A chosen option loses the critical border even if the group is invalid, and a disabled one has
  // the disabled border in both cases.
  return (
    <View
      aria-hidden
      style={[
        styles.mark,
        styles[kind],
        invalid && styles.invalid,
        chosen && styles.chosen,
        disabled && styles.disabled,
        chosen && kind === 'checkbox' && fill,
      ]}
    >
      {chosen && (kind === 'radio' ? <View style={[styles.dot, fill]} /> : <View style={styles.tick} />)}
    </View>
  );
}
