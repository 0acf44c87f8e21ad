import { View } from 'react-native';
import { Button } from '@/design-system/components/press/Button';
import { describeAction, labelOf, type Movement } from '../movement/movement';
import { SecretField } from '../secret/SecretField';
import { ShortageNote } from './ShortageNote';
import { passwordLength } from './sign';

interface Props {
  /** What the order moves, or the button's label. It should say what happens, such as "Cancelar agendamento". */
  action: Movement | string;
  needsPassword?: boolean;
  autoFocus?: boolean;
  /** Length of the password, if it isn't the one that the customer usually signs with. */
  length?: number;
}

/** The footer of a confirmation screen. The form receives the password as `secret`, for `sign({ typed: secret, … })`. */
export function SigningFooter({ action, needsPassword = true, autoFocus, length = passwordLength() }: Props) {
  return (
    <View style={{ gap: 12 }}>
      {typeof action !== 'string' && <ShortageNote {...action} />}
      {needsPassword && (
        <SecretField
          name="secret"
          label={`Senha de ${length} dígitos`}
          accessibilityHint={describeAction(action)}
          length={length}
          autoFocus={autoFocus}
        />
      )}
      <Button label={labelOf(action)} onPressFormBehavior="submit" />
    </View>
  );
}
