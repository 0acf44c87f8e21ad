/*
 * Holds the typed passwords in its own state, checks them with `checkPasswords` when the button is
 * pressed, and passes them to `onSend` only if no error was found. Sending them to the bank is up
 * to the screen around it.
 */
import { useState } from 'react';
import { PasswordField } from '@/design-system/components/field/PasswordField';
import { Button } from '@/design-system/components/press/Button';
import { useRotulos } from '../frame/store';
import { checkPasswords, type TypedPasswords } from './newPassword';

interface Props {
  /** Also asks for the current password. */
  knowsCurrent?: boolean;
  /** The passwords are kept only in the fields. */
  onSend(typed: TypedPasswords): void;
}

/** Asks for a new password twice. */
export function PasswordForm({ knowsCurrent = false, onSend }: Props) {
  const rotulos = useRotulos();
  // `senhaAntiga` must be missing, not empty, if it isn't asked for. `checkPasswords` would reject
  // an empty one as too short, for a field that isn't shown.
  const empty = { senhaNova: '', senhaNovaConfirmacao: '', ...(knowsCurrent && { senhaAntiga: '' }) };
  const [typed, setTyped] = useState<TypedPasswords>(empty);
  const [errors, setErrors] = useState<Partial<TypedPasswords>>({});

  const field = (name: keyof TypedPasswords, label: string) => (
    <PasswordField
      label={label}
      kind="numeric"
      maxLength={8}
      value={typed[name]}
      error={errors[name]}
      onChangeText={(text) => {
        setTyped({ ...typed, [name]: text });
        // Any change removes the error, until the next press checks again.
        setErrors({});
      }}
    />
  );

  function send() {
    const found = checkPasswords(typed, rotulos);
    setErrors(found);
    // No keys means no errors.
    if (Object.keys(found).length === 0) onSend(typed);
  }

  return (
    <>
      {knowsCurrent && field('senhaAntiga', rotulos.senhaAtual)}
      {field('senhaNova', rotulos.novaSenha)}
      {field('senhaNovaConfirmacao', rotulos.repitaSenha)}
      <Button debounceTime={500} label={rotulos.confirmar} onPress={send} />
    </>
  );
}
