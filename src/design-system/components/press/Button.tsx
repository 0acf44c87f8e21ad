import type { Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { useFormButtonBehavior } from '../../form';
import { ButtonBase } from './ButtonBase';
import { DEBOUNCE_TIME, type PressProps } from './Touchable';

export interface ButtonPropsType extends PressProps {
  id?: string;
  /** Should say what the button does: "Enviar R$ 120,00". */
  label: string;
  kind?: 'primary' | 'secondary' | 'transparent' | 'critical' | 'informative';
  size?: 'small' | 'regular' | 'large';
  /** In front of the label. */
  iconName?: string;
  /** "auto" fills the available width, which is the default except for small buttons. */
  width?: number | 'auto';
  /** "submit" submits the screen's form, even if the button is outside of it. */
  onPressFormBehavior?: 'submit';
  ref?: Ref<View>;
}

const styles = StyleSheet.create({
  own: { alignSelf: 'flex-start' },
  filling: { alignSelf: 'stretch' },
  // Without a visible surface, the label has to start where the texts above it do.
  flush: { marginLeft: -16 },
});

export function Button(props: ButtonPropsType) {
  const { id, kind = 'primary', size = 'regular', width = size === 'small' ? undefined : 'auto', ...more } = props;
  const { onPress, onPressFormBehavior, ...rest } = more;
  const isPlainText = kind === 'transparent' && size === 'small' && width === undefined && !rest.style;
  const form = useFormButtonBehavior({ onPressFormBehavior, pressedButtonId: id });

  function press() {
    const hasStarted: unknown = onPress?.();
    return onPressFormBehavior === 'submit' ? form.onPress() : hasStarted;
  }

  return (
    <ButtonBase
      debounceTime={DEBOUNCE_TIME}
      {...rest}
      kind={kind}
      size={size}
      onPress={press}
      style={[
        width === 'auto' ? styles.filling : styles.own,
        typeof width === 'number' && { width },
        isPlainText && styles.flush,
        rest.style,
      ]}
    />
  );
}
