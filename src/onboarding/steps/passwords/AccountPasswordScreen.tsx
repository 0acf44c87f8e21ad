import { useEffect } from 'react';
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { tell } from '@/journeys/asking/ask';
import { opensNoAccount } from '../../core/account';
import type { OpeningClient } from '../../core/client';
import { FormerPassword } from '../../core/FormerPassword';
import { TASKS } from '../../core/tasks';
import { type TaskProps, useTask } from '../../core/useTask';
import { NewPasswordTask } from './NewPasswordTask';
import { SERVICE } from './operations';

/** Saves new customers on the login screen. Those without an account are identified by their CPF. */
async function persistAccount(client: OpeningClient, jobCode: number): Promise<void> {
  const { cpf, mci, name = '' } = client;
  const isLoginPassword = [TASKS.NON_HOLDER_PASSWORD.code, TASKS.LOGIN_PASSWORD.code].includes(jobCode);
  if (!isLoginPassword || !opensNoAccount(client, jobCode) || !cpf || !mci) return;
  await AccountManagerPersistenceAS.loadClients();
  await AccountManagerPersistenceAS.insertOrUpdateClientNC({ cpf, mci, nomeCliente: name });
}

const ADVICE = {
  icon: 'ui-lock',
  title: 'Suas senhas são só suas',
  text: 'Evite datas de nascimento, sequências e números repetidos. O Kov nunca pede suas senhas por telefone ou mensagem.',
};

export default function AccountPasswordScreen(props: TaskProps<object, { digits?: 6 | 8 }>) {
  const task = useTask(props);
  const { digits = 8 } = task.property;
  // The card's password is asked for right after the first one, so show the advice only once.
  useEffect(() => {
    if (digits === 8) tell(ADVICE);
  }, [digits]);

  function goOn() {
    // If this fails, the customer simply has to type the CPF at the next login.
    persistAccount(task.client, task.jobCode).catch(() => {});
    return task.complete();
  }

  return (
    <NewPasswordTask
      task={task}
      title={`Crie sua senha de ${digits} dígitos`}
      digits={digits}
      service={SERVICE.CREATE}
      goOn={goOn}
    >
      <FormerPassword digits={digits} />
    </NewPasswordTask>
  );
}
