/*
 * Confirms the phone of a portal request with a code sent by SMS. The first code goes out when the
 * screen opens, and later ones through a button that a countdown blocks. A correct code leads to
 * tellAuthorised, which remembers the success, announces it and completes the task.
 */
import { useEffect, useState } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { useCountdown } from '@/journeys/sms-code/useCountdown';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { TaskScreen } from '../core/TaskScreen';
import { type TaskProps, useTask } from '../core/useTask';
import { deviceType } from '../core/variant';
import { checkPortalSms, sendPortalSms } from './operations';

/** Counts from 01:00 down to 00:00, which are 61 values. */
const WAIT = 61;

/** "01:00" */
const asClock = (seconds: number) =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');

export default function PortalSmsConfirmationScreen(props: TaskProps) {
  const task = useTask(props);
  // Starts at zero, so the button can be used straight away; only a resend starts the wait.
  const [left, start] = useCountdown(0);
  const [isAuthorised, setAuthorised] = useState(false);
  // Nobody awaits the sending, so its error is kept in state for useErrorAlert to pick up.
  const [failure, setFailure] = useState<Error>();
  useErrorAlert(failure);
  // The void matters: an effect may return only a cleanup function or nothing, and send is passed
  // to useEffect directly.
  const send = () =>
    void sendPortalSms({ ...task.identity, codigoTipoEquipamento: deviceType(), codigoEquipamento: 14 }).catch(setFailure);
  // biome-ignore lint/correctness/useExhaustiveDependencies: sends the first code when the screen opens
  useEffect(send, []);

  // The label shows one less than the counter: 61 reads 01:00, 1 reads 00:00, and at 0 the button
  // is enabled again.
  function resend() {
    start(WAIT);
    send();
  }

  async function tellAuthorised() {
    // Set before the task is completed. If completing fails, the screen offers to continue instead
    // of asking for a code that has already been accepted.
    setAuthorised(true);
    await ask({
      title: 'Celular autorizado!',
      text: 'Seu dispositivo foi autorizado com sucesso.\nAgora sua conta Kov está ainda mais segura.',
      yes: 'AVANÇAR',
    });
    await task.complete();
  }

  if (isAuthorised) {
    const goOn = <Button label="Continuar" onPress={() => void task.complete()} />;
    return <TaskScreen task={task} title="Celular confirmado" footer={goOn} />;
  }
  return (
    <TaskScreen task={task} title="Confirme seu celular" text="Enviamos um código por SMS para o número que está no pedido.">
      <SmsCode check={(codigoLiberacao) => checkPortalSms({ ...task.identity, codigoLiberacao })} onDone={tellAuthorised} />
      <Button
        kind="transparent"
        disabled={left > 0}
        label={left > 0 ? `Reenviar código em ${asClock(left - 1)}` : 'Reenviar código'}
        onPress={resend}
      />
    </TaskScreen>
  );
}
