/*
 * Translates the state codes of portal tasks into what the task list shows. `lookOf` picks text
 * and icon by code, `isShown` drops cancelled tasks, and `returnedAmong` collects those that need
 * correction.
 */
import { TASK_STATE } from '../core/codes';
import type { TaskEntry } from '../core/operations';

/**
 * All values but 8 come from the codes shared with the other journeys, so a change there applies
 * here too.
 */
export const PortalTaskStatus = {
  STATUS_TAREFA_PENDENTE: TASK_STATE.PENDING,
  STATUS_TAREFA_EXECUTADA: TASK_STATE.DONE,
  STATUS_TAREFA_DEVOLVIDA: TASK_STATE.RETURNED,
  STATUS_TAREFA_CANCELADA: TASK_STATE.CANCELLED,
  STATUS_EXECUCAO_NAO_PERMITIDA: 8,
  STATUS_TAREFA_EXECUCAO_INCONDICIONAL: TASK_STATE.UNCONDITIONAL,
};

interface Look {
  description?: string;
  icon: string;
}

/**
 * Cancelled and unconditional tasks have no entry. `undefined` in the type makes the compiler
 * insist on the fallback in `lookOf`.
 */
const looks: Record<number, Look | undefined> = {
  [PortalTaskStatus.STATUS_TAREFA_PENDENTE]: { description: 'A fazer', icon: 'ui-clock' },
  [PortalTaskStatus.STATUS_TAREFA_EXECUTADA]: { description: 'Concluída', icon: 'check' },
  [PortalTaskStatus.STATUS_TAREFA_DEVOLVIDA]: { description: 'Precisa de correção', icon: 'ui-warning' },
  [PortalTaskStatus.STATUS_EXECUCAO_NAO_PERMITIDA]: { description: 'Ainda não liberada', icon: 'ui-lock' },
};

/** For tasks in other states, we only know the name. */
export const lookOf = ({ codigoEstadoTarefa }: TaskEntry): Look => looks[codigoEstadoTarefa] ?? { icon: 'ui-clock' };

/** A cancelled task doesn't concern the representative. */
export const isShown = ({ codigoEstadoTarefa }: TaskEntry) => codigoEstadoTarefa !== PortalTaskStatus.STATUS_TAREFA_CANCELADA;

/**
 * Keeps the order of the list, and gives an empty one if nothing was returned.
 */
export const returnedAmong = (tasks: TaskEntry[]) =>
  tasks.filter(({ codigoEstadoTarefa }) => codigoEstadoTarefa === PortalTaskStatus.STATUS_TAREFA_DEVOLVIDA);
