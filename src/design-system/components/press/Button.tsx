import type { Ref } from 'react';
import { Text, type View } from 'react-native';
import { useFormButtonBehavior } from '../../form';
import { PressArea } from '../../press/PressArea';
import { createStyles, textStyle, useStyles } from '../../theme';
import { DEBOUNCE_TIME, type PressProps } from './Touchable';

export interface ButtonPropsType extends PressProps {
  id?: string;
  /** Says what the button does: "Enviar R$ 120,00". */
  label: string;
  kind?: 'primary' | 'secondary' | 'transparent' | 'critical';
  size?: 'small' | 'regular' | 'large';
  /** "auto" fills the line that the container gives. */
  width?: number | 'auto';
  /** "submit" hands the press on to the form of the screen, wherever the button stands. */
  onPressFormBehavior?: 'submit';
  ref?: Ref<View>;
}

export const ButtonStyles = createStyles((tokens) => ({
  button: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: tokens.SizeSpaceLarge,
    paddingVertical: 10,
    borderRadius: 16,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: 'transparent',
  },
  filling: { alignSelf: 'stretch' },
  small: { minHeight: 44, paddingHorizontal: tokens.SizeSpaceRegular },
  regular: { minHeight: 52 },
  large: { minHeight: 56 },
  primary: { backgroundColor: tokens.ColorButtonPrimaryDefault },
  secondary: { backgroundColor: tokens.ColorBackgroundHighlightSoft },
  transparent: {},
  critical: { backgroundColor: tokens.ColorTextCritical },
  disabled: { backgroundColor: tokens.ColorBackgroundNeutralDisabled },
  pressed: {
    primary: tokens.ColorBackgroundHighlightDefault,
    secondary: tokens.ColorBackgroundPressed,
    transparent: tokens.ColorBackgroundPressed,
    critical: '#8C281B',
  },

  label: { ...textStyle(16, '600'), textAlign: 'center' },
  smallLabel: textStyle(14, '600'),
  primaryLabel: { color: tokens.ColorTextOnHighlight },
  secondaryLabel: { color: tokens.ColorTextHighlight },
  transparentLabel: { color: tokens.ColorTextHighlight },
  criticalLabel: { color: tokens.ColorTextOnHighlight },
  disabledLabel: { color: tokens.ColorTextDisabled },
}));
export type ButtonStylesType = ReturnType<typeof ButtonStyles>;

export function Button(props: ButtonPropsType) {
  const { id, label, kind = 'primary', size = 'regular', width, disabled, onPress, onPressFormBehavior, ...rest } = props;
  const styles = useStyles(ButtonStyles);
  const form = useFormButtonBehavior({ onPressFormBehavior, pressedButtonId: id });

  function press() {
    onPress?.();
    return form.onPress();
  }

  return (
    <PressArea
      debounceTime={DEBOUNCE_TIME}
      {...rest}
      disabled={disabled}
      onPress={press}
      underlayColor={styles.pressed[kind]}
      style={[
        styles.button,
        styles[size],
        styles[kind],
        disabled && kind !== 'transparent' && styles.disabled,
        width === 'auto' && styles.filling,
        typeof width === 'number' && { width },
        rest.style,
      ]}
    >
      <Text
        style={[styles.label, size === 'small' && styles.smallLabel, styles[`${kind}Label`], disabled && styles.disabledLabel]}
      >
        {label}
      </Text>
    </PressArea>
  );
}
