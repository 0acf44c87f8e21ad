/*
 * Lets the customer change a quantity by one with two buttons. It keeps no state: `onChange`
 * receives the next value, and the number changes only when the caller passes that value back.
 */
import { View } from 'react-native';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';

/** The highest quantity that the customer can choose. */
export const MAX_VALUE_SELECTED = 50;

interface Props {
  value: number;
  /** What is being counted, for screen readers. */
  of: string;
  /**
   * Called only with values from 1 to `MAX_VALUE_SELECTED`, as the buttons for others are
   * disabled.
   */
  onChange(value: number): void;
}

export function Quantity({ value, of, onChange }: Props) {
  const styles = useStyles(QuantityStyles);
  // `next` is the value that a press would set. At 1 the lower button would lead to 0, and at 50
  // the upper one to 51, so they are disabled and lose their highlight color.
  const button = (iconName: string, label: string, next: number) => (
    <IconButton
      iconProps={{ name: iconName, color: next < 1 || next > MAX_VALUE_SELECTED ? undefined : styles.iconColor }}
      accessibilityLabel={`${label} de ${of}`}
      disabled={next < 1 || next > MAX_VALUE_SELECTED}
      debounceTime={0}
      onPress={() => onChange(next)}
      style={styles.button}
    />
  );
  // The `Math.min` is for values above the limit. From 80, one press leads to 50; without it, 79
  // would be out of range too and both buttons would be disabled.
  return (
    <View style={styles.quantity}>
      {button('ui-subtract', 'Diminuir a quantidade', Math.min(value - 1, MAX_VALUE_SELECTED))}
      <Label accessibilityLabel={`Quantidade: ${value}`} style={styles.value}>
        {String(value)}
      </Label>
      {button('ui-append', 'Aumentar a quantidade', value + 1)}
    </View>
  );
}

/**
 * The number's minimum width keeps the buttons in place when it goes from 9 to 10.
 */
const QuantityStyles = createStyles((tokens) => ({
  quantity: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    minHeight: 44,
    paddingHorizontal: 10,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusRegular,
  },
  button: { alignSelf: 'center' },
  value: { minWidth: 44, textAlign: 'center', fontWeight: '700' },
  iconColor: tokens.ColorIconHighlight,
}));
