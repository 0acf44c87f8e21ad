import { TASK_STATE } from '@/onboarding/core/codes';
import type { TaskEntry } from '@/onboarding/core/operations';
import { TASKS, type Task } from '@/onboarding/core/tasks';
import type { Bank } from '../bank/bank';
import { refuse } from '../bank/requests/refuse';
import type { Session } from '../bank/requests/session';
import { fileOf, filesOf, isIdentified } from './file';
import type { OpeningRequest } from './requests';

/** A task in a product's list. */
export interface TaskRow {
  task: Task;
  /** Whether the application needs this task. Checked again each time. */
  applies?(request: OpeningRequest): unknown;
  /** The task can only be completed when this is truthy. */
  needs?(request: OpeningRequest): unknown;
  /** Called whenever this is the next task. It can complete tasks or return them to the applicant. */
  onReach?(request: OpeningRequest, bank: Bank): void;
  /** The codes of the fields on the task's screen. */
  fields?: number[];
  /** Additional data for the list of tasks. */
  describe?(request: OpeningRequest): Partial<TaskEntry>;
}

const stateOf = ({ states }: OpeningRequest, { task }: TaskRow) => states.get(task.code) ?? TASK_STATE.PENDING;

/** The bank knows new applicants only by their selfie. If there are several of these tasks, the first one is enough. */
const PROOFS: Task[] = [TASKS.SECURITY_VERIFICATION, TASKS.PHONE_LIST, TASKS.PORTAL_SMS, TASKS.SELFIE];

/** Until applicants have proved who they are, only the greeting comes before the proof. */
function rowsOf(request: OpeningRequest): TaskRow[] {
  const rows = request.product.tasks.filter(({ applies }) => !applies || applies(request));
  if (isIdentified(request)) return rows;
  const isFirst = ({ task }: TaskRow) => task === TASKS.PRODUCT_RESUME || PROOFS.includes(task);
  return [...rows.filter(isFirst), ...rows.filter((row) => !isFirst(row))];
}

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

/** Some services also call this to complete their own task. */
export function finishTask(request: OpeningRequest, code: number): void {
  const row = request.product.tasks.find(({ task }) => task.code === code);
  if (!row) throw refuse(422, 'Esta etapa não faz parte do seu pedido');
  if (row.needs && !row.needs(request)) throw refuse(422, 'Ainda faltam dados desta etapa');
  request.states.set(code, TASK_STATE.DONE);
}

/**
 * Anyone can type a CPF or CNPJ, and the application shows the applicant's data and sets their passwords. So whoever continues it
 * elsewhere has to prove their identity again. Persons who are customers always have to, because others may use their phone.
 */
export function admit(request: OpeningRequest, session: Session): void {
  const before = request.visitor;
  request.visitor = session.visitor();
  const proof = rowsOf(request).find(({ task }) => PROOFS.includes(task))?.task.code;
  const isSame = before === request.visitor && proof !== TASKS.SECURITY_VERIFICATION.code;
  if (!before || isSame) return;
  if (proof) {
    // Whoever has only typed a customer's CPF, and nothing else, can still cancel that.
    if (request.states.delete(proof) || !request.known) request.proof = proof;
    filesOf(request, proof).clear();
  }
  Object.assign(fileOf(request), { hasLoggedIn: false, isPhoneReleased: false });
}

/** Applicants who return see a greeting first, unless there is only a result to show. */
export function comeBack(request: OpeningRequest): void {
  request.isResumed = false;
  const next = nextRow(request)?.task;
  request.isResumed = !request.customer && next !== TASKS.PROPOSAL_SENT && next !== TASKS.UNDER_REVIEW;
  request.states.delete(TASKS.PRODUCT_RESUME.code);
}

/** The applicant has to repeat the task. */
export const returnTask = (request: OpeningRequest, { code }: Task) => void request.states.set(code, TASK_STATE.RETURNED);

/** For tests: marks all tasks before this one as done. */
export function skipTo(request: OpeningRequest, wanted: Task): void {
  const { tasks } = request.product;
  const place = tasks.findIndex(({ task }) => task === wanted);
  if (place < 0) throw new Error(`${request.product.name} has no task ${wanted.name}`);
  for (const { task } of tasks.slice(0, place)) request.states.set(task.code, TASK_STATE.DONE);
  if (tasks.slice(0, place).some(({ task }) => PROOFS.includes(task))) fileOf(request).hasLoggedIn = true;
}
