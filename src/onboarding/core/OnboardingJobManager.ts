import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { placeOf } from '@/journeys/flow/steps';
import { KovClientManager } from './client';
import { TASK_STATE } from './codes';
import { finishTask, listFields, listTasks, type TaskEntry } from './operations';
import { TASKS, type Task } from './tasks';
import { setPrefix } from './tracking-prefix';
import { currentVariant, type TaskIds } from './variant';

/** What the route of a task carries. The applicant's data aren't among it: they stay with `KovClientManager`. */
export interface TaskParams extends Partial<TaskIds> {
  cpfCnpjTask?: string;
  nameClientTask?: string;
  jobTitle?: string;
  /** All tasks of the request, as they stood when this one opened. */
  jobList?: TaskEntry[];
  property?: object;
}

const isOpen = ({ codigoEstadoTarefa: state }: TaskEntry) => state === TASK_STATE.PENDING || state === TASK_STATE.RETURNED;

function findTask(wanted: string | number): Task {
  const tasks: Task[] = Object.values(TASKS);
  return tasks[placeOf(tasks, wanted)];
}

/** The routes that were there before the opening began, and its own. */
export function splitStack(navigation: Navigation) {
  const { initialRoute } = KovClientManager.getClient();
  const { routes } = navigation.getState();
  const first = routes.findIndex(({ name, params }) => name === initialRoute || params?.jobCode !== undefined);
  return first < 0 ? { below: routes, own: [] } : { below: routes.slice(0, first), own: routes.slice(first) };
}

/** The server decides what comes next; the application follows. */
export const OnboardingJobManager = {
  markJobAsDone: (task: TaskIds) => finishTask(currentVariant().taskDone(KovClientManager.getClient(), task)),

  async listMetadata(jobCode: number) {
    const { protocol } = KovClientManager.getClient();
    return (await listFields({ numeroProtocoloSolicitacaoConta: protocol, numeroTarefaConta: jobCode })).listaCampoTarefa;
  },

  /** Opens the first task that is pending or was returned. Call it under the loader. */
  async navigateToNextScreen(navigation: Navigation, params: object = {}): Promise<void> {
    const { protocol, mci } = KovClientManager.getClient();
    const jobList = await listTasks({ numeroProtocoloSolicitacaoConta: protocol, codigoCliente: mci });
    if (KovClientManager.getClient().protocol !== protocol) return;
    const next = jobList.find(isOpen);
    if (!next) throw new KovError('Este pedido já foi encerrado.');
    OnboardingJobManager.resetStackToScreen(next.codigoTarefa, navigation, {
      ...params,
      jobList,
      jobTitle: next.nomeTarefa,
      mciTask: next.codigoClienteTarefa,
      cpfCnpjTask: next.numeroCpfCnpjTarefa,
      nameClientTask: next.nomeClienteTarefa,
    });
  },

  /** Leaves that task, named by its code or its route, above the opening's first screen: nobody goes back to a task that is done. */
  resetStackToScreen(target: string | number, navigation: Navigation, params: object = {}): void {
    const { initialRoute, productCode } = KovClientManager.getClient();
    const { name, code, property } = findTask(target);
    const { below, own } = splitStack(navigation);
    const first = own[0]?.name === initialRoute ? own[0] : { name: initialRoute };
    const task = { name, params: setPrefix({ ...params, jobCode: code, property }, productCode) };
    const routes = [...below, ...(name === initialRoute ? [] : [first]), task];
    KovNavigation.reset(routes.length - 1, routes, navigation);
    AnalyticsCentral.getInstance().sendFirebaseEvent(name);
  },

  /** Opens a screen above the one in front. A task that is named by its code brings its own `jobCode` and `property`. */
  navigate(target: string | number, navigation: Navigation, params: object = {}): void {
    const task = typeof target === 'number' ? findTask(target) : undefined;
    const own = task && { jobCode: task.code, property: task.property };
    navigation.push(task?.name ?? String(target), setPrefix({ ...params, ...own }, KovClientManager.getClient().productCode));
  },
};
