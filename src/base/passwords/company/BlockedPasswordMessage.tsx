/*
 * Offers a new password to a blocked user: the button replaces this message with `PasswordRecover`
 * and the same parameters, so going back from there doesn't lead here again.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { RecoverParams } from './prepareRegistration';

/** Shown after too many wrong passwords of a company's user. */
export default function BlockedPasswordMessage({ navigation, route: { params } }: ScreenProps<RecoverParams>) {
  return (
    <ResultScreen
      onClose={navigation.goBack}
      kind="failed"
      title="Sua senha está bloqueada"
      text="Crie uma nova senha para voltar a entrar."
      next={{ label: 'Criar nova senha', onPress: () => navigation.replace('PasswordRecover', params) }}
    />
  );
}
