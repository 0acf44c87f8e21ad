/*
 * Shows a remembered user with a password field and logs this user in through the safe mode. The
 * submitted password goes from the form to enter, which passes it with the user's account to
 * signInSafeMode. Errors go to tellRefusal together with the password field. Switching to another
 * user is left to the parent through onSwitch.
 */
import { useRef } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { SecretField, type SecretFieldHandle } from '@/journeys/secret/SecretField';
import { onlyFor } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { tellRefusal } from '../flow/tellRefusal';
import { AccountHeading } from '../screen/AccountHeading';
import { FormCard } from '../screen/FormCard';
import { signInSafeMode } from './safe-mode';
import type { KnownUser } from './users';

const tellUnavailable = () => KovAlert.alert('Por enquanto não é possível trocar a senha. Tente de novo em instantes.');

export function SafeModeCard({ user, onSwitch }: { user: KnownUser; onSwitch(): void }) {
  const { who, image, nickname, accountDescription, accountAccessibilityLabel } = user;
  const password = useRef<SecretFieldHandle>(null);
  // signInSafeMode throws for any mode other than "PF", so the mode is added to the stored account
  // here.
  const enter = (secret: string) =>
    run(
      () => onlyFor(secret, signInSafeMode({ ...who, mode: 'PF' }, secret)),
      (error) => tellRefusal(error, password.current),
    );

  return (
    <FormCard onSubmit={({ senha }) => enter(senha)}>
      <AccountHeading
        image={image}
        name={nickname}
        description={accountDescription}
        accessibilityLabel={`${nickname}. ${accountAccessibilityLabel}`}
        onSwitch={onSwitch}
      />
      <SecretField ref={password} name="senha" length={8} label="Senha de 8 dígitos" />
      <Button label="ENTRAR" debounceTime={500} onPressFormBehavior="submit" />
      <Button label="Esqueci minha senha" kind="transparent" size="small" width="auto" onPress={tellUnavailable} />
    </FormCard>
  );
}
