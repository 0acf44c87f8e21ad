/*
 * Announces the virtual card and fetches its details for the next screen. Once they have arrived,
 * the button marks the task as done and hands them to `ShowLumenoE`. If they can't be fetched,
 * another button completes the task without showing the card, so the failure doesn't stop the
 * application. Until there is an answer or an error, the footer has no button.
 */
import { useAskedOnce } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { CardPictures } from '../card-choice/CardPictures';
import { findVirtualCard } from './operations';

export default function VirtualCardPresentationStep(props: TaskProps<{ titleLumenoEAdditional?: string }>) {
  const task = useTask(props);
  const query = useAskedOnce(() => findVirtualCard({ numeroProtocoloSolicitacaoConta: task.client.protocol }));

  async function goOn() {
    // Comes before the navigation because the next screen completes without marking. If this
    // fails, the customer stays here and can press again.
    await OnboardingJobManager.markJobAsDone({ jobCode: task.jobCode });
    task.navigate('ShowLumenoE', { virtualCard: query.data });
  }

  return (
    <TaskScreen
      task={task}
      title={task.params.titleLumenoEAdditional ?? 'Cartão Virtual!'}
      text="Criamos um cartão virtual para você comprar pela internet sem esperar a entrega."
      footer={
        query.data ? (
          <Button label="Ver meu cartão" onPress={() => void run(goOn)} />
        ) : (
          query.error && <Button label="Continuar sem ver o cartão" onPress={() => void task.complete()} />
        )
      }
    >
      <Loaded query={query} what="os cartões">
        {() => <CardPictures />}
      </Loaded>
    </TaskScreen>
  );
}
