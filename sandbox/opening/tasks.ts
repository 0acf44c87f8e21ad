import { TASK_STATE } from '@/onboarding/core/codes';
import type { TaskEntry } from '@/onboarding/core/operations';
import { TASKS, type Task } from '@/onboarding/core/tasks';
import type { Bank } from '../bank/bank';
import { refuse } from '../bank/requests/refuse';
import { fileOf } from './file';
import type { OpeningRequest } from './requests';

/** A line of a product's table. */
export interface TaskRow {
  task: Task;
  /** What a request has no need of isn't among its tasks. Asked anew each time. */
  applies?(request: OpeningRequest): unknown;
  /** What the bank must have got before the task may be marked done. */
  needs?(request: OpeningRequest): unknown;
  /** What the bank does each time that it names the task as the next one. It may finish or return tasks. */
  onReach?(request: OpeningRequest, bank: Bank): void;
  /** The codes of the fields that its screen asks. */
  fields?: number[];
  /** What the list of tasks says of it besides code and state. */
  describe?(request: OpeningRequest): Partial<TaskEntry>;
}

const stateOf = ({ states }: OpeningRequest, { task }: TaskRow) => states.get(task.code) ?? TASK_STATE.PENDING;
const rowsOf = (request: OpeningRequest) => request.product.tasks.filter(({ applies }) => !applies || applies(request));
const nextRow = (request: OpeningRequest) => rowsOf(request).find((row) => stateOf(request, row) !== TASK_STATE.DONE);

export function tasksOf(bank: Bank, request: OpeningRequest): TaskEntry[] {
  for (let reached: TaskRow | undefined; reached !== nextRow(request); ) {
    reached = nextRow(request);
    reached?.onReach?.(request, bank);
  }
  return rowsOf(request).map((row) => ({
    codigoTarefa: row.task.code,
    codigoEstadoTarefa: stateOf(request, row),
    ...row.describe?.(request),
  }));
}

/** Also for a service that closes its task by itself. */
export function finishTask(request: OpeningRequest, code: number): void {
  const row = request.product.tasks.find(({ task }) => task.code === code);
  if (!row) throw refuse(422, 'Esta etapa não faz parte do seu pedido');
  if (row.needs && !row.needs(request)) throw refuse(422, 'Ainda faltam dados desta etapa');
  request.states.set(code, TASK_STATE.DONE);
}

/** Who comes back is greeted first, unless there is only news to tell. */
export function comeBack(request: OpeningRequest): void {
  request.isResumed = false;
  // Anybody can type a CPF, and this request shows a customer's data and sets their passwords: the identity is proved anew.
  if (!request.customer && request.states.delete(TASKS.SECURITY_VERIFICATION.code)) {
    Object.assign(fileOf(request), { hasLoggedIn: false, isPhoneReleased: false });
  }
  const next = nextRow(request)?.task;
  request.isResumed = !request.customer && next !== TASKS.PROPOSAL_SENT && next !== TASKS.UNDER_REVIEW;
  request.states.delete(TASKS.PRODUCT_RESUME.code);
}

/** The applicant has to do it again. */
export const returnTask = (request: OpeningRequest, { code }: Task) => void request.states.set(code, TASK_STATE.RETURNED);

/** For tests: all that comes before this task counts as done. */
export function skipTo(request: OpeningRequest, wanted: Task): void {
  const { tasks } = request.product;
  const place = tasks.findIndex(({ task }) => task === wanted);
  if (place < 0) throw new Error(`${request.product.name} has no task ${wanted.name}`);
  for (const { task } of tasks.slice(0, place)) request.states.set(task.code, TASK_STATE.DONE);
}
