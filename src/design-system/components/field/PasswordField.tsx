/*
 * Password input on top of `FieldInput`, hidden until the customer presses the button at its end.
 * With a `length`, further characters don't fit and a shorter password is refused.
 */
import { useState } from 'react';
import { Platform } from 'react-native';
import { FieldInput, type TextFieldBaseProps } from './FieldInput';
import { VisibilityButton } from './VisibilityButton';

export interface PasswordFieldPropsType extends TextFieldBaseProps {
  kind?: 'numeric' | 'alphanumeric';
  length?: '6-digit' | '8-digit';
}

const numericKeyboard = Platform.OS === 'ios' ? 'number-pad' : 'numeric';

/**
 * `props` is spread after `testID` and `maxLength`, so a caller can replace those two, but not the
 * format, the check or the button.
 */
export function PasswordField({ kind = 'alphanumeric', length, ...props }: PasswordFieldPropsType) {
  const [visible, setVisible] = useState(false);
  // `parseInt` stops at the hyphen, so "6-digit" gives 6, and "1234" is then refused as too short.
  // Without a `length` there is neither limit nor check.
  const digits = length ? Number.parseInt(length, 10) : undefined;
  return (
    <FieldInput
      testID="PASSWORD_FIELD_FORM_FIELD_BASE_TEST_ID"
      maxLength={digits}
      {...props}
      // Nobody would notice that a hidden character is missing, so all that this keyboard offers are kept.
      format={(text) => (kind === 'numeric' ? text.replace(/\D/g, '') : text)}
      check={(text) => (digits && text.length < digits ? `A senha tem ${digits} dígitos` : '')}
      inputProps={{
        secureTextEntry: !visible,
        textContentType: 'password',
        keyboardType: kind === 'numeric' ? numericKeyboard : 'default',
        autoCapitalize: 'none',
        autoCorrect: false,
      }}
      suffix={<VisibilityButton visible={visible} onChange={setVisible} disabled={props.disabled} />}
    />
  );
}
