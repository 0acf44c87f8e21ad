import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { RecoverParams } from './prepareRegistration';

interface Props {
  navigation: Navigation;
  route: { params?: RecoverParams };
}

/** Shown after too many wrong passwords of a company's user. */
export default function BlockedPasswordMessage({ navigation, route: { params } }: Props) {
  return (
    <ResultScreen
      navigation={navigation}
      onClose={navigation.goBack}
      kind="failed"
      title="Sua senha está bloqueada"
      text="Crie uma nova senha para voltar a entrar."
      next={{ label: 'Criar nova senha', onPress: () => navigation.replace('PasswordRecover', params) }}
    />
  );
}
