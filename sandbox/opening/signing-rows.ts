import { TASKS, type Task } from '@/onboarding/core/tasks';
import { filesOf } from './document-rows';
import type { OpeningRequest } from './requests';
import type { TaskRow } from './tasks';

/** `awaited` contains the types of documents that the customer has to return signed. */
export const signatureOf = ({ records }: OpeningRequest) =>
  records('signature', () => ({ isGiven: false, awaited: [] as number[] }));

const hasLoginPassword = ({ passwords }: OpeningRequest) => passwords[8];

/** Customers who don't open an account have a different kind of password. */
const isNonHolder = ({ known, product }: OpeningRequest) => known && !product.accountType;

const passwords: TaskRow[] = [
  { task: TASKS.LOGIN_PASSWORD, applies: (request) => !isNonHolder(request), needs: hasLoginPassword },
  { task: TASKS.NON_HOLDER_PASSWORD, applies: isNonHolder, needs: hasLoginPassword },
  { task: TASKS.CARD_PASSWORD, needs: (request) => request.passwords[6] },
];

export const signed = (task: Task): TaskRow => ({
  task,
  needs(request) {
    const { isGiven, awaited } = signatureOf(request);
    return isGiven && awaited.every((type) => filesOf(request, task.code).has(type));
  },
});

export const signing = [...passwords, signed(TASKS.AGREEMENTS)];
export const teenSigning = [...passwords, signed(TASKS.TEEN_AGREEMENTS)];
export const termLinks: TaskRow = { task: TASKS.TERM_LINKS };
