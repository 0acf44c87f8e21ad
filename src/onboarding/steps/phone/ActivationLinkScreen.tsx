/*
 * Waits until the customer has tapped the activation link, then finishes the phone's release. The
 * phone is read first, and the link is sent only if the previous task hasn't done so. After that
 * the bank is asked repeatedly for the activation while a countdown runs. When it ends, the
 * customer can ask for another link or claim to have tapped it; the bank is still asked meanwhile.
 * A confirmed link, seen by asking or claimed with the button, ends in the same `finishRelease`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAnswer, useAskedOnce } from '@/core/query';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Message } from '@/journeys/pages/Message';
import { useCountdown } from '@/journeys/sms-code/useCountdown';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { cancelRequest } from '../../core/leave';
import { refusalOf } from '../../core/refusalOf';
import { TaskScreen } from '../../core/TaskScreen';
import { TASKS } from '../../core/tasks';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { LoadedStep } from '../form/FormStep';
import { activationTexts } from './activation';
import { findActivation, type Phone } from './operations';
import { readHolderPhone, sendLink } from './requests';
import { finishRelease } from './usePhoneRelease';

const WAIT_SECONDS = 60;
const ASKS_EVERY_MS = 3000;

/**
 * Offered both in place of the step while the phone isn't available and at the foot of the waiting
 * screen.
 */
const giveUp = ({ navigation }: OpeningTask) => ({ label: 'Cancelar pedido', onPress: () => void cancelRequest(navigation) });

/** `isSentByWhatsapp` tells how the previous task has sent the link. Without it, the link is sent by SMS now. */
export default function ActivationLinkScreen(props: TaskProps<{ isSentByWhatsapp?: boolean }>) {
  const task = useTask(props);
  const { isSentByWhatsapp } = task.params;
  const query = useAskedOnce(async () => {
    // A phone that can't be read fails the whole query, as there is nothing to wait for without
    // it. A refused link is returned as data instead, so the waiting screen still opens, with an
    // alert.
    const phone = await readHolderPhone(task);
    // The bank refuses if it has sent one only a moment ago, which the customer can still use.
    return { phone, refusal: isSentByWhatsapp === undefined ? await refusalOf(sendLink(task, phone, false)) : undefined };
  });
  useErrorAlert(query.data?.refusal);
  return (
    <LoadedStep task={task} query={query} instead={giveUp(task)}>
      {({ phone }) => <Waiting task={task} phone={phone} isSentByWhatsapp={isSentByWhatsapp ?? false} />}
    </LoadedStep>
  );
}

function useActivation({ client: { protocol } }: OpeningTask): boolean {
  const { data } = useAnswer(
    findActivation,
    { numeroProtocoloProduto: protocol },
    {
      select: ({ indicadorAtivacao }) => isYes(indicadorAtivacao),
      // Gives false once the link is confirmed, which ends the asking. Until then it gives the
      // pause of 3000 ms.
      every: (isActivated) => !isActivated && ASKS_EVERY_MS,
    },
  );
  // Before the first answer there is no data, which counts as not activated.
  return data === true;
}

function Waiting({ task, phone, isSentByWhatsapp }: { task: OpeningTask; phone: Phone; isSentByWhatsapp: boolean }) {
  const [isByWhatsapp, setByWhatsapp] = useState(isSentByWhatsapp);
  const [left, start] = useCountdown(WAIT_SECONDS);
  const isActivated = useActivation(task);
  const texts = activationTexts(isByWhatsapp, phone);

  // As an effect event, it uses the current task without being a dependency. The effect then runs
  // when `isActivated` changes, and not with every render, which would finish the release
  // repeatedly.
  const finish = useEffectEvent(() => void finishRelease(task));
  useEffect(() => {
    if (isActivated) finish();
  }, [isActivated]);

  const sendAgain = (byWhatsapp: boolean) =>
    void run(async () => {
      // If sending fails, the next two lines are skipped: the texts keep naming the channel that
      // was really used, and the buttons stay available instead of a new wait starting.
      await sendLink(task, phone, byWhatsapp);
      setByWhatsapp(byWhatsapp);
      start(WAIT_SECONDS);
    });

  const correct = task.reopening(TASKS.CONTACT_BY_LINK.code);
  if (isActivated) {
    // The release has already been started by the effect. The button lets the customer start it
    // again if that didn't lead to the next task.
    const footer = <Button label="Continuar" onPress={() => void finishRelease(task)} />;
    return <TaskScreen task={task} title="Link confirmado" footer={footer} />;
  }
  return (
    <TaskScreen
      task={task}
      title={texts.screenTitle}
      text={texts.screenDescription}
      footer={
        <>
          {correct && <Button label="Corrigir o número" kind="secondary" onPress={correct} />}
          <Button {...giveUp(task)} kind="transparent" />
        </>
      }
    >
      {left > 0 ? (
        <Message iconName="ui-clock" title="Aguardando o seu toque" text="Depois dele, o pedido continua sozinho." />
      ) : (
        <>
          <Message iconName="ui-information" title={texts.screenTimeoutDescription} text="Se o link não chegou, peça outro." />
          {/* If the bank doesn't tell about the tap, it still decides whether the task is done. */}
          <Button label="Já toquei no link" onPress={() => void finishRelease(task)} />
          <Button label="Enviar por SMS" kind="secondary" onPress={() => sendAgain(false)} />
          <Button label="Enviar por WhatsApp" kind="secondary" onPress={() => sendAgain(true)} />
        </>
      )}
    </TaskScreen>
  );
}
