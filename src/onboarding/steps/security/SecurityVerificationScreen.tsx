import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { alertError, run } from '@/journeys/task/run';
import { KovClientManager } from '../../core/client';
import { goToLoginCpf } from '../../core/logins';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { findRegistrationType } from './operations';

/** Values of `codigoTipoCadastro` for customers who have a password. */
const WITH_LOGIN = [2, 3];

type Somebody = { mci?: string | number } | null | undefined;

export const isSamePerson = (one: Somebody, other: Somebody) => Boolean(one?.mci) && Number(one?.mci) === Number(other?.mci);

/**
 * Existing customers prove their identity by logging in. The task is completed only after that, so it can't be skipped by leaving
 * the login.
 */
export default function SecurityVerificationScreen(props: TaskProps) {
  const task = useTask(props);
  const { client } = task;

  function onLoginComplete({ currentClient }: { currentClient?: Somebody }) {
    if (!isSamePerson(currentClient, client)) return alertError('Informe o mesmo CPF do início da solicitação.');
    // If somebody else was logged in by mistake, the end of that login has deleted the request's data.
    if (KovClientManager.getClient().protocol !== client.protocol) KovClientManager.begin(client);
    void task.complete();
  }

  async function getVerifySecurity() {
    if (KovUser.isUserLoggedIn() && isSamePerson(KovUser.currentClient, client)) return void task.complete();
    const answer = await run(() => findRegistrationType({ codigoCliente: client.mci }));
    if (!answer) return;
    if (WITH_LOGIN.includes(answer.codigoTipoCadastro)) {
      return goToLoginCpf(task.navigation, client.cpf, { navigateToHome: false, onLoginSuccess: onLoginComplete });
    }
    const agrees = await ask({
      icon: 'ui-information',
      title: 'Você ainda não tem senha para entrar com o CPF',
      text: 'Confirme que é você com um código enviado ao celular do seu cadastro.',
      yes: 'Receber código',
    });
    if (agrees) task.navigate('SmsPhoneChoiceScreen');
  }

  return (
    <FormStep
      task={task}
      title="Vamos confirmar que é você"
      text="Você já tem cadastro no Kovara. Para proteger seus dados, entre com a sua senha antes de continuar."
      onSubmit={getVerifySecurity}
    />
  );
}
