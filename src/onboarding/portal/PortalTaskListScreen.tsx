import { useAskedOnce } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { listOwnTasks, OnboardingJobManager } from '../core/OnboardingJobManager';
import { type TaskProps, useTask } from '../core/useTask';
import { FormStep, LoadedStep } from '../steps/form/FormStep';
import { isShown, lookOf, returnedAmong } from './tasks';

export default function PortalTaskListScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(listOwnTasks);
  return (
    <LoadedStep task={task} query={query}>
      {(tasks) => (
        <FormStep
          task={task}
          title="O que falta no pedido"
          text={returnedAmong(tasks).length > 0 ? 'A análise devolveu dados para você corrigir.' : undefined}
          asksToLeave={false}
          onSubmit={() => run(() => OnboardingJobManager.navigateToNextScreen(task.navigation))}
        >
          <CardRows>
            {tasks.filter(isShown).map((entry) => {
              const { description, icon } = lookOf(entry);
              return (
                <SimpleLine
                  key={entry.codigoTarefa}
                  label={entry.nomeTarefa ?? `Etapa ${entry.codigoTarefa}`}
                  description={description}
                  prefixIconProps={{ name: icon }}
                />
              );
            })}
          </CardRows>
        </FormStep>
      )}
    </LoadedStep>
  );
}
