/*
 * Lets the customer pick one returned document and jumps to the task that asks for it. The list
 * and its reasons come from `useReturnedDocuments`; the chosen entry carries its original job,
 * from which `confirm` builds the parameters of the next screen. Postponing and cancelling leave
 * this path by their own lines below the list. This task itself is completed only when no document
 * is left to send.
 */
import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ask, tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { cancelRequest, leaveOpening } from '../../core/leave';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import type { TaskEntry } from '../../core/operations';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { returnedDocuments, useReturnedDocuments } from './returned';

/**
 * `FINISH` is put as a question before leaving, `CANCEL` is told as a result after the request was
 * cancelled.
 */
const INFO = {
  CANCEL: { icon: 'check', title: 'Pedido cancelado', text: 'Você pode fazer um novo pedido para a empresa quando quiser.' },
  FINISH: {
    icon: 'ui-information',
    title: 'Seu pedido fica guardado',
    text: 'Com os documentos em mãos, informe o CNPJ da empresa para continuar.',
  },
};

/** For companies whose documents were returned: they can send one again, do it later or cancel the request. */
export default function ReturnedDocumentsScreen(props: TaskProps<{ imaCode?: number }>) {
  const task = useTask(props);
  const { navigation, params } = task;
  const query = useReturnedDocuments(task);
  const [taskCode, setTaskCode] = useState<string>();
  // Until the customer chooses, the first document counts as chosen, so the marked option and the
  // one the button sends are the same. It is undefined while loading and for an empty list. If the
  // query fails, `toSend` is worked out from the job list alone, which yields only tasks in the
  // returned state: a pending one is recognised by its reason.
  const chosen = query.data?.find(({ id }) => id === taskCode) ?? query.data?.[0];
  // Without the reasons, the documents can still be sent, one after the other.
  const toSend = query.error ? returnedDocuments(params.jobList)[0] : chosen;

  // The client number, name and CPF or CNPJ come from the chosen job, not from the current client,
  // since each task entry names the client it concerns. A route without `imaCode` passes on 0.
  function confirm(job: TaskEntry) {
    const returned = {
      jobList: params.jobList,
      imaCode: params.imaCode ?? 0,
      mciTask: job.codigoClienteTarefa,
      nameClientTask: job.nomeClienteTarefa,
      cpfCnpjTask: job.numeroCpfCnpjTarefa,
    };
    OnboardingJobManager.resetStackToScreen(job.codigoTarefa, navigation, returned, 'WelcomePJ');
  }

  // Only a confirmed question leads out of the opening; declining keeps the customer on this
  // screen with the choice intact.
  async function postpone() {
    if (await ask(INFO.FINISH)) leaveOpening(navigation);
  }

  // The notice depends on the result of `cancelRequest`, so nobody is told of a cancellation that
  // didn't take place.
  async function giveUp() {
    if (await cancelRequest(navigation)) tell(INFO.CANCEL);
  }

  return (
    <TaskScreen
      task={task}
      title="Precisamos rever alguns documentos"
      footer={toSend && <Button label="Enviar documento agora" onPress={() => confirm(toSend.job)} />}
    >
      <Loaded query={query} what="os documentos">
        {(documents) =>
          chosen ? (
            <RadioButtonGroup options={documents} selectedId={chosen.id} onSelect={setTaskCode} />
          ) : (
            <Message
              iconName="check"
              title="Nenhum documento pendente"
              action={{ label: 'Continuar', onPress: () => void task.complete() }}
            />
          )
        }
      </Loaded>
      <CardRows>
        <NavigationLine label="Enviar depois" onPress={postpone} />
        <NavigationLine label="Desistir do pedido" onPress={() => void giveUp()} />
      </CardRows>
    </TaskScreen>
  );
}
