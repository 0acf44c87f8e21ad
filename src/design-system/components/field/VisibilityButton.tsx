/*
 * Draws the button that switches a password between hidden and readable. It keeps no state: a
 * press reports the opposite of `visible`, and the parent has to pass that back.
 */
import { inLanguage } from '../../translations/language';
import { IconButton } from '../press/IconButton';

interface Props {
  visible: boolean;
  onChange(visible: boolean): void;
  disabled?: boolean;
}

/** Shows and hides what was typed into a password field. */
export function VisibilityButton({ visible, onChange, disabled }: Props) {
  // The icon shows the present state, while the label names what a press does.
  return (
    <IconButton
      testID="PASSWORD_FIELD_ICON_BUTTON_TEST_ID"
      debounceTime={0}
      disabled={disabled}
      iconProps={{ name: visible ? 'ui-visible' : 'ui-hidden' }}
      accessibilityLabel={visible ? inLanguage('Ocultar senha', 'Hide password') : inLanguage('Mostrar senha', 'Show password')}
      onPress={() => onChange(!visible)}
    />
  );
}
