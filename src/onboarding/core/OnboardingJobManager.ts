import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation, type Route, type ScreenName, unchecked } from '@/core/navigation';
import { KovClientManager } from './client';
import { TASK_STATE } from './codes';
import { findClientName, finishTask, listFields, listTasks, type TaskEntry } from './operations';
import { TASKS, type Task } from './tasks';
import { setPrefix } from './tracking-prefix';
import { currentVariant, type TaskIds } from './variant';

/** The route parameters of a task. They don't contain the applicant's data, which are in `KovClientManager`. */
export interface TaskParams extends Partial<TaskIds> {
  cpfCnpjTask?: string;
  nameClientTask?: string;
  jobTitle?: string;
  /** All tasks of the request when this one was opened. */
  jobList?: TaskEntry[];
  property?: object;
}

const isOpen = ({ codigoEstadoTarefa: state }: TaskEntry) => state === TASK_STATE.PENDING || state === TASK_STATE.RETURNED;
/** May be carried out at any time, so it is left for the end. */
const isUnconditional = ({ codigoEstadoTarefa: state }: TaskEntry) => state === TASK_STATE.UNCONDITIONAL;
const isOver = ({ codigoEstadoTarefa: state }: TaskEntry) => state === TASK_STATE.DONE || state === TASK_STATE.CANCELLED;

const NOTHING_TO_DO = 'Não há nenhuma etapa para você fazer agora. Seu pedido continua aberto.';

/** A company's request belongs to the company, not to its representative. */
export function listOwnTasks(): Promise<TaskEntry[]> {
  const { protocol, mci, mciCompany = mci } = KovClientManager.getClient();
  return listTasks({ numeroProtocoloSolicitacaoConta: protocol, codigoCliente: mciCompany });
}

function findTask(wanted: string | number): Task {
  const task = Object.values(TASKS).find(({ name, code }) => name === wanted || code === wanted);
  if (!task) throw new KovError('Esta etapa só existe na versão mais nova do aplicativo.');
  return task;
}

export async function getClientName(): Promise<void> {
  const { mci } = KovClientManager.getClient();
  if (mci) await KovClientManager.updateWith(findClientName({ mci }).then((name) => ({ name })));
}

/** Separates the routes that belong to the request from those below it. */
export function splitStack(navigation: Navigation) {
  const { initialRoute } = KovClientManager.getClient();
  const { routes } = navigation.getState();
  const first = routes.findIndex(({ name, params }) => name === initialRoute || params?.jobCode !== undefined);
  return first < 0 ? { below: routes, own: [] } : { below: routes.slice(0, first), own: routes.slice(first) };
}

/** The server decides which task comes next. */
export const OnboardingJobManager = {
  markJobAsDone: (task: TaskIds) => finishTask(currentVariant().taskDone(KovClientManager.getClient(), task)),

  async listMetadata(jobCode: number) {
    const { protocol } = KovClientManager.getClient();
    return (await listFields({ numeroProtocoloSolicitacaoConta: protocol, numeroTarefaConta: jobCode })).listaCampoTarefa;
  },

  /** Whether the applicant still has to complete this task. */
  async isOpen(code: number): Promise<boolean> {
    return (await listOwnTasks()).some((entry) => entry.codigoTarefa === code && isOpen(entry));
  },

  /**
   * Opens the first task that is pending or returned, or else one that can always be carried out. Call this while the loading
   * indicator is shown.
   */
  async navigateToNextScreen(navigation: Navigation, params: object = {}): Promise<void> {
    const { protocol, name } = KovClientManager.getClient();
    // The bank only tells the name once applicants have proved who they are. Later steps need it for the card and for the login screen.
    const [jobList] = await Promise.all([listOwnTasks(), name || getClientName().catch(() => {})]);
    if (KovClientManager.getClient().protocol !== protocol) return;
    const next = jobList.find(isOpen) ?? jobList.find(isUnconditional);
    // An empty list says nothing about the request.
    const isEnded = jobList.length > 0 && jobList.every(isOver);
    if (!next) throw new KovError(isEnded ? 'Este pedido já foi encerrado.' : NOTHING_TO_DO);
    OnboardingJobManager.resetStackToScreen(next.codigoTarefa, navigation, {
      ...params,
      jobList,
      jobTitle: next.nomeTarefa,
      mciTask: next.codigoClienteTarefa,
      cpfCnpjTask: next.numeroCpfCnpjTarefa,
      nameClientTask: next.nomeClienteTarefa,
    });
  },

  /**
   * Replaces the open tasks with this one, so that the customer can't return to completed tasks. `target` is a code or a route.
   * With `first`, this screen takes the place of the one where the request began.
   */
  resetStackToScreen(target: string | number, navigation: Navigation, params: object = {}, first?: ScreenName): void {
    const { name, code, property } = findTask(target);
    const { below, own } = splitStack(navigation);
    if (first) KovClientManager.update({ initialRoute: first });
    const { initialRoute, productCode } = KovClientManager.getClient();
    const root = own.findLast((route) => route.name === initialRoute) ?? { name: initialRoute };
    const task = { name, params: setPrefix({ ...params, jobCode: code, property }, productCode) };
    const routes = [...below, ...(name === initialRoute ? [] : [root]), task] as Route[];
    KovNavigation.reset(routes.length - 1, routes, navigation);
    AnalyticsCentral.getInstance().sendFirebaseEvent(name);
  },

  /** Opens a screen on top of the current one. For tasks opened by their code, `jobCode` and `property` are added. */
  navigate(target: string | number, navigation: Navigation, params: object = {}): void {
    const task = typeof target === 'number' ? findTask(target) : undefined;
    const own = task && { jobCode: task.code, property: task.property };
    unchecked(navigation).push(
      task?.name ?? String(target),
      setPrefix({ ...params, ...own }, KovClientManager.getClient().productCode),
    );
  },
};
