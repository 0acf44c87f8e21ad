import { useEffect } from 'react';
import { signIn } from '@/base/login';
import type { ScreenProps } from '@/core/navigation';
import { KovUser, takeSecret } from '@/core/user';
import { goHome } from '@/journeys/flow/goHome';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { onlyFor } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import type { PasswordParams } from './client';
import { closePasswordCentral, WAITING } from './closePasswordCentral';

export interface ResultParams extends PasswordParams {
  done?: Pick<Result, 'title' | 'text'>;
  /** Handle of a new password, with which the customer can log in right away. */
  newPassword?: string;
  /** Parameters for opening the list of passwords again, for customers who were confirmed by a push message on another phone. */
  reversePushParameters?: PasswordParams;
}

/** The result of a change to a password. */
export default function PasswordResultScreen({ navigation, route: { name, params } }: ScreenProps<ResultParams>) {
  const close = () => closePasswordCentral(navigation);
  const { clientParameters: client, newPassword, reversePushParameters } = params;

  // If the customer leaves without logging in, the password is deleted.
  useEffect(() => () => void takeSecret(newPassword ?? ''), [newPassword]);

  const enter = () => client && newPassword && run(() => onlyFor(newPassword, signIn(client, newPassword)), { leave: close });
  const isAwaited = navigation.getState().routes.some((route) => route.name === WAITING);
  const leave = KovUser.isUserLoggedIn() && !isAwaited ? { label: 'Voltar ao início', onPress: goHome } : { label: 'VOLTAR' };
  const again = reversePushParameters?.accountChallengeInfo && {
    label: 'Central de senhas',
    onPress: () => navigation.navigate('PasswordCentralScreen', reversePushParameters),
  };
  return (
    <ResultScreen
      onClose={close}
      {...(texts[name] ?? params.done)}
      next={newPassword ? { label: 'Entrar na conta', onPress: enter } : leave}
      other={again}
    />
  );
}

const texts: Record<string, Pick<Result, 'kind' | 'title' | 'text'>> = {
  PasswordChanged6Digits: {
    title: 'Senha alterada',
    text: 'Agora acesse sua conta em um caixa eletrônico Kov para atualizar o chip dos seus cartões.',
  },
  ATMConfirmation: {
    kind: 'waiting',
    title: 'Falta confirmar a nova senha',
    text: 'Acesse sua conta em um caixa eletrônico Kov. Até lá, continua valendo a senha anterior.',
  },
};
