/*
 * Shows the limit that the bank offers, lets the customer pick the due day and sends both back. It
 * then asks for the next task and resets the screen stack to it. The limit on the screen is also
 * the one that is submitted, and the button appears only once it is known.
 */
import { useRef, useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { DayPicker } from '@/journeys/day/DayPicker';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { diasVencimentoOptions } from '../card-choice/rules';
import { consultNextPage, executeConsultCreditLimit, executeIncludeCreditLimit } from './operations';

/** The card's limit and due day. The card service decides which screen comes next, and the customer can't go back. */
export default function LumenoCreditLimitScreen(props: TaskProps) {
  const task = useTask(props);
  const request = { numeroProtocoloSolicitacaoConta: task.client.protocol };
  const query = useAskedOnce(() => executeConsultCreditLimit(request));
  const [dueDay, setDueDay] = useState(1);
  // The due day that the bank has already accepted, or undefined before that. A ref is enough,
  // because nothing on the screen depends on it.
  const acceptedDay = useRef<number>(undefined);
  useBack(() => {});

  async function submit(valorLimiteConta: number) {
    // Keeps a second press from including the limit twice. If day 1 was accepted but the question
    // about the next page failed, pressing again skips this request and repeats only the question.
    // After a change to another day the limit is sent again.
    if (acceptedDay.current !== dueDay)
      await executeIncludeCreditLimit({ ...request, diaVencimentoFatura: dueDay, valorLimiteConta });
    // Must follow the request: a refusal throws before this line, so the next press sends the same
    // day again.
    acceptedDay.current = dueDay;
    const next = await consultNextPage(request);
    OnboardingJobManager.resetStackToScreen(next, task.navigation, { jobList: task.params.jobList });
  }

  // The button below compares this with undefined, so a limit of 0 still lets the customer
  // continue.
  const limit = query.data;
  return (
    <TaskScreen
      task={task}
      goesBack={false}
      title="Seu limite de crédito"
      footer={limit !== undefined && <Button label="Continuar" onPress={() => void run(() => submit(limit))} />}
    >
      <Loaded shape="amount" query={query} isPart>
        {(valorMaximoDisponivel) => (
          <>
            <Title size="display">{inReais(valorMaximoDisponivel)}</Title>
            <DayPicker label="Dia de vencimento da fatura" days={diasVencimentoOptions()} value={dueDay} onChange={setDueDay} />
          </>
        )}
      </Loaded>
    </TaskScreen>
  );
}
