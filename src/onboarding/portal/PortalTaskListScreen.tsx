/*
 * Shows the representative how far the company's request has come and opens the next task. The
 * loaded tasks lose their cancelled entries, and a lookup turns the state of the others into a
 * description and an icon. If a task was returned, a sentence above the list says so. The rows
 * only inform: the button is the way on, and OnboardingJobManager chooses which task comes next.
 */
import { useAskedOnce } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { TASK_STATE } from '../core/codes';
import { listOwnTasks, OnboardingJobManager } from '../core/OnboardingJobManager';
import type { TaskEntry } from '../core/operations';
import { type TaskProps, useTask } from '../core/useTask';
import { FormStep, LoadedStep } from '../steps/form/FormStep';

/**
 * The state 8 is written out here, while the others take their numbers from TASK_STATE, so a
 * change there carries over to this list.
 */
const PortalTaskStatus = {
  STATUS_TAREFA_PENDENTE: TASK_STATE.PENDING,
  STATUS_TAREFA_EXECUTADA: TASK_STATE.DONE,
  STATUS_TAREFA_DEVOLVIDA: TASK_STATE.RETURNED,
  STATUS_TAREFA_CANCELADA: TASK_STATE.CANCELLED,
  STATUS_EXECUCAO_NAO_PERMITIDA: 8,
  STATUS_TAREFA_EXECUCAO_INCONDICIONAL: TASK_STATE.UNCONDITIONAL,
};

interface Look {
  /**
   * Left out for states without an entry in looks; such a row has just its name and the clock
   * icon.
   */
  description?: string;
  icon: string;
}

/**
 * The undefined in the type makes readers of this table deal with a state that isn't listed, as
 * lookOf does with its fallback.
 */
const looks: Record<number, Look | undefined> = {
  [PortalTaskStatus.STATUS_TAREFA_PENDENTE]: { description: 'A fazer', icon: 'ui-clock' },
  [PortalTaskStatus.STATUS_TAREFA_EXECUTADA]: { description: 'Concluída', icon: 'check' },
  [PortalTaskStatus.STATUS_TAREFA_DEVOLVIDA]: { description: 'Precisa de correção', icon: 'ui-warning' },
  [PortalTaskStatus.STATUS_EXECUCAO_NAO_PERMITIDA]: { description: 'Ainda não liberada', icon: 'ui-lock' },
};

/** For tasks in other states, we only know the name. */
const lookOf = ({ codigoEstadoTarefa }: TaskEntry): Look => looks[codigoEstadoTarefa] ?? { icon: 'ui-clock' };

/** A cancelled task doesn't concern the representative. */
const isShown = ({ codigoEstadoTarefa }: TaskEntry) => codigoEstadoTarefa !== PortalTaskStatus.STATUS_TAREFA_CANCELADA;

/**
 * Only asked for its length, to decide whether the text about corrections appears; the rows mark
 * returned tasks by themselves through looks.
 */
const returnedAmong = (tasks: TaskEntry[]) =>
  tasks.filter(({ codigoEstadoTarefa }) => codigoEstadoTarefa === PortalTaskStatus.STATUS_TAREFA_DEVOLVIDA);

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
              // For example, an entry in state 8 gets 'Ainda não liberada' with the lock, and an
              // unconditional one gets the clock without a description. An entry that has no name
              // is labelled by its code, so code 12 reads 'Etapa 12'.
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
