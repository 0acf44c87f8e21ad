import { useState } from 'react';
import { takeSecret } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { NewSecretFields } from '@/journeys/order/NewSecretFields';
import { onlyFor, reveal } from '@/journeys/order/secret';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { TaskScreen } from '../../core/TaskScreen';
import type { OpeningTask } from '../../core/useTask';
import { useTaskQuery } from '../form/useTaskQuery';
import { findAccount, type NewAccount, sendPassword } from './account';

interface Props {
  task: OpeningTask;
  title: string;
  digits: 6 | 8;
  service: number;
  /** What follows once the bank has the password. After a failure it is tried again alone. */
  goOn(): unknown;
}

const USES = {
  8: 'É com ela que você entra no aplicativo e confirma o que faz por aqui.',
  6: 'É a senha do cartão e do caixa eletrônico. Com ela você também assina o contrato.',
};

export function NewPasswordTask({ task, title, digits, service, goOn }: Props) {
  const query = useTaskQuery(task, 'account', () => findAccount(task));
  const [isCreated, setCreated] = useState(false);

  async function confirm(account: NewAccount, { next = '', repeated = '' }) {
    takeSecret(repeated);
    const sending = run(async () => {
      await sendPassword(task, account, service, reveal(next));
      setCreated(true);
      await goOn();
    });
    await onlyFor(next, sending);
  }

  const button = isCreated ? (
    <Button label="Continuar" width="auto" onPress={() => void goOn()} />
  ) : (
    <Button label="Criar senha" width="auto" debounceTime={500} onPressFormBehavior="submit" />
  );
  return (
    <TaskScreen task={task} title={title} text={USES[digits]} footer={query.data && button}>
      <Loaded query={query}>
        {(account) =>
          isCreated ? (
            <Message iconName="check" title="Senha criada" />
          ) : (
            <ScreenForm onSubmit={(typed) => void confirm(account, typed)}>
              <NewSecretFields length={digits} errors={{ different: 'Senha não confere.' }} />
            </ScreenForm>
          )
        }
      </Loaded>
    </TaskScreen>
  );
}
