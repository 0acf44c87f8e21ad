import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { maskPhone } from '@/journeys/sms-code/maskPhone';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovClientManager } from '../../core/client';
import { cancelRequest } from '../../core/leave';
import { refusalOf } from '../../core/refusalOf';
import { TaskScreen } from '../../core/TaskScreen';
import { TASKS } from '../../core/tasks';
import { type TaskProps, useTask } from '../../core/useTask';
import { LoadedStep } from '../form/FormStep';
import type { Phone } from './operations';
import { authorizeDevice, readHolderPhone, resendSMS } from './requests';
import { finishRelease } from './usePhoneRelease';

/**
 * Asks for the code that was sent to the first holder's number, or to `phone` by the previous screen. `shown` is what that screen has
 * disclosed of the number.
 */
export default function HolderSmsCodeScreen(props: TaskProps<{ phone?: Phone; shown?: string }>) {
  const task = useTask(props);
  const [isAccepted, setAccepted] = useState(false);
  const query = useAskedOnce(async () => {
    if (task.params.phone) return { phone: task.params.phone };
    const phone = await readHolderPhone(task);
    // The bank refuses if it has sent one only a moment ago, which the customer can still use.
    return { phone, refusal: await refusalOf(resendSMS(task, phone)) };
  });
  useErrorAlert(query.data?.refusal);

  function finish({ ddd, phoneNumber }: Phone) {
    setAccepted(true);
    if (!task.params.shown) KovClientManager.update({ ddd, phone: phoneNumber });
    void finishRelease(task);
  }

  // A number that was chosen on the previous screen can be changed there.
  const correct = task.params.phone ? undefined : task.reopening(TASKS.PHONE_ENTRY.code);
  const giveUp = { label: 'Cancelar pedido', onPress: () => void cancelRequest(task.navigation) };
  return (
    <LoadedStep task={task} query={query} instead={giveUp}>
      {({ phone }) => (
        <TaskScreen
          task={task}
          title={isAccepted ? 'Código confirmado' : 'Digite o código que você recebeu'}
          text={isAccepted ? undefined : `Enviamos um SMS para ${task.params.shown ?? maskPhone(phone.ddd + phone.phoneNumber)}.`}
          footer={
            isAccepted ? (
              <Button label="Continuar" onPress={() => finish(phone)} />
            ) : (
              <>
                {correct && <Button label="Corrigir o número" kind="secondary" onPress={correct} />}
                <Button {...giveUp} kind="transparent" />
              </>
            )
          }
        >
          {!isAccepted && (
            <SmsCode
              check={(code) => authorizeDevice(task, code)}
              resend={() => resendSMS(task, phone)}
              onDone={() => finish(phone)}
            />
          )}
        </TaskScreen>
      )}
    </LoadedStep>
  );
}
