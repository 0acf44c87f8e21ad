import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { splitPhone } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { cancelRequest } from '../../core/leave';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { attachPhone, requestPhoneList } from './known-phones';
import { resendSMS } from './requests';
import { usePhoneRelease } from './usePhoneRelease';

/** The applicant chooses one of the numbers on file, and confirms it with a code by SMS. */
export default function PhoneListScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => requestPhoneList(task));
  const requestSMS = usePhoneRelease(task);
  const [key, setKey] = useState<string>();
  const selected = query.data?.find(({ id }) => id === key) ?? query.data?.[0];
  const { requestType } = task.variant;
  const removeProtocol = { label: 'Cancelar pedido', onPress: () => void cancelRequest(task.navigation, { requestType }) };

  const showReceived = () =>
    run(async () => {
      await OnboardingJobManager.markJobAsDone(task);
      task.navigate('SMSReceived');
    });

  function submit(digits: string, shown: string) {
    const phone = splitPhone(digits);
    const send = () => attachPhone(task).then(() => resendSMS(task, phone));
    return requestSMS({ phone, shown, send, finish: task.client.variant === 'individual' ? showReceived : undefined });
  }

  return (
    <LoadedStep task={task} query={query} instead={removeProtocol}>
      {(phones) =>
        selected ? (
          <FormStep
            task={task}
            title="Para qual telefone enviamos o código?"
            text="Ele libera este aparelho para o seu pedido."
            other={removeProtocol}
            onSubmit={() => submit(selected.id, selected.label)}
          >
            <RadioButtonGroup accessibilityLabel="Telefones" options={phones} selectedId={selected.id} onSelect={setKey} />
          </FormStep>
        ) : (
          <TaskScreen task={task} footer={<Button {...removeProtocol} kind="transparent" />}>
            <Message
              iconName="ui-warning"
              title="Não há celular no seu cadastro"
              text="Cadastre um número em uma agência e volte para continuar."
              action={{ label: 'Procurar de novo', onPress: () => void run(() => query.refetch({ throwOnError: true })) }}
            />
          </TaskScreen>
        )
      }
    </LoadedStep>
  );
}
