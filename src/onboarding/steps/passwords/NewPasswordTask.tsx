import { type ReactNode, useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { takeSecret } from '@/core/user';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { NewSecretFields } from '@/journeys/secret/NewSecretFields';
import { onlyFor, reveal } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { findAccount, type NewAccount } from '../../core/account';
import { TaskScreen } from '../../core/TaskScreen';
import type { OpeningTask } from '../../core/useTask';
import { leavingWithoutAccount } from '../../core/withoutAccount';
import { sendPassword } from './sendPassword';

interface Props {
  task: OpeningTask;
  title: string;
  /** Replaces the usual explanation of the password. */
  text?: string;
  digits: 6 | 8;
  /** Allows letters. */
  alphanumeric?: boolean;
  loadAccount?(task: OpeningTask): Promise<NewAccount>;
  service: number;
  /** Called once the bank has the password. If it fails, only this part is repeated. */
  goOn(): unknown;
  /** Shown above the fields. */
  children?: ReactNode;
}

const USES = {
  8: 'É com ela que você entra no aplicativo e confirma o que faz por aqui.',
  6: 'É a senha do cartão e do caixa eletrônico. Com ela você também assina o contrato.',
};

/** Used as `goOn` after replacing a forgotten password. */
export function backToContract({ navigation }: OpeningTask): void {
  showToast({ message: 'Senha criada. Agora assine com ela.' });
  navigation.goBack();
}

export function NewPasswordTask({ task, title, digits, alphanumeric, service, goOn, children, ...more }: Props) {
  const { text = USES[digits], loadAccount = findAccount } = more;
  const query = useAskedOnce(() => loadAccount(task));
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
    <Button label="Continuar" onPress={() => void goOn()} />
  ) : (
    <Button label="Criar senha" debounceTime={500} onPressFormBehavior="submit" />
  );
  return (
    <TaskScreen task={task} title={title} text={text} footer={query.data && button}>
      {children}
      <Loaded query={query} alert={leavingWithoutAccount(task.navigation, query.error)}>
        {(account) =>
          isCreated ? (
            <Message iconName="check" title="Senha criada" />
          ) : (
            <ScreenForm onSubmit={(typed) => void confirm(account, typed)}>
              <NewSecretFields length={digits} alphanumeric={alphanumeric} errors={{ different: 'Senha não confere.' }} />
            </ScreenForm>
          )
        }
      </Loaded>
    </TaskScreen>
  );
}
