import type { Ref } from 'react';
import { View } from 'react-native';
import { Button } from '@/design-system/components/press/Button';
import { SecretField, type SecretFieldHandle } from '../secret/SecretField';
import { passwordLength } from './sign';

interface Props {
  /** The button's label. It should say what happens, such as "Pagar R$ 120,00". */
  action: string;
  field: Ref<SecretFieldHandle>;
  needsPassword?: boolean;
  autoFocus?: boolean;
  /** Length of the password, if it isn't the one that the customer usually signs with. */
  length?: number;
}

/** The footer of a confirmation screen. The form receives the password's handle as `secret`, which `sign` accepts as `typed`. */
export function SigningFooter({ action, field, needsPassword = true, autoFocus, length = passwordLength() }: Props) {
  return (
    <View style={{ gap: 12 }}>
      {needsPassword && (
        <SecretField ref={field} name="secret" label={`Senha de ${length} dígitos`} length={length} autoFocus={autoFocus} />
      )}
      <Button label={action} width="auto" onPressFormBehavior="submit" />
    </View>
  );
}
