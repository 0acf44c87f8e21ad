/*
 * Lets `PasswordForm` ask for the current password too, sends all three entries to the bank, and
 * goes back once the change has succeeded.
 */
import type { ScreenProps } from '@/core/navigation';
import { AbroadScreen } from '../frame/AbroadScreen';
import { runAbroad, tellDone } from '../frame/failures';
import { useRotulos } from '../frame/store';
import type { TypedPasswords } from './newPassword';
import { alterarSenhaUsuario } from './operations';
import { PasswordForm } from './PasswordForm';

/** Changes the password for customers who know the current one. */
export default function TrocarSenha({ navigation }: ScreenProps) {
  const rotulos = useRotulos();

  // The default only satisfies the type, where `senhaAntiga` is optional. With `knowsCurrent`, the
  // form has already checked that it has 8 characters.
  async function change({ senhaAntiga = '', senhaNova, senhaNovaConfirmacao }: TypedPasswords) {
    const isChanged = await runAbroad(() => alterarSenhaUsuario({ senhaAntiga, senhaNova, senhaNovaConfirmacao }));
    // After a failure the screen stays open.
    if (!isChanged) return;
    tellDone(rotulos.senhaTrocada);
    navigation.goBack();
  }

  return (
    <AbroadScreen title={rotulos.trocarSenha}>
      <PasswordForm knowsCurrent onSend={(typed) => void change(typed)} />
    </AbroadScreen>
  );
}
