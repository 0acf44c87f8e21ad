import type { Ref } from 'react';
import { View } from 'react-native';
import { Button } from '@/design-system/components/press/Button';
import { SecretField, type SecretFieldHandle } from './SecretField';
import { passwordLength } from './sign';

interface Props {
  /** What the button does: "Pagar R$ 120,00". */
  action: string;
  field: Ref<SecretFieldHandle>;
  needsPassword?: boolean;
  autoFocus?: boolean;
  /** Where it isn't the password that the customer usually signs with. */
  length?: number;
}

/** The foot of a confirmation. The screen's form gets the password as `secret`, which `sign` takes as `typed`. */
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
