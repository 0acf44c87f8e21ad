import { TASKS, type Task } from '@/onboarding/core/tasks';
import { filesOf } from './file';
import type { OpeningRequest } from './requests';
import type { TaskRow } from './tasks';

/** `awaited` contains the types of documents that the customer has to return signed. */
export const signatureOf = ({ records }: OpeningRequest) =>
  records('signature', () => ({ isGiven: false, awaited: [] as number[] }));

/** Customers who don't open an account have a different kind of password. */
const isNonHolder = ({ known, product }: OpeningRequest) => Boolean(known && !product.accountType);

/**
 * A person's passwords are the same for all their accounts, so whoever has one keeps them, and also signs with them. A company gets its
 * own, even if the bank knows the person who opens its account.
 */
export const keepsPasswords = ({ known, account, company }: OpeningRequest) =>
  !company && Boolean(known?.accounts.some(({ number }) => number !== account.number));

const creates = (task: Task, length: 6 | 8, applies = (_: OpeningRequest) => true): TaskRow => ({
  task,
  applies: (request) => !keepsPasswords(request) && applies(request),
  needs: ({ passwords }) => passwords[length],
});

const passwords = [
  creates(TASKS.LOGIN_PASSWORD, 8, (request) => !isNonHolder(request)),
  creates(TASKS.NON_HOLDER_PASSWORD, 8, isNonHolder),
  creates(TASKS.CARD_PASSWORD, 6),
];

export const signed = (task: Task): TaskRow => ({
  task,
  needs(request) {
    const { isGiven, awaited } = signatureOf(request);
    return isGiven && awaited.every((type) => filesOf(request, task.code).has(type));
  },
});

export const signing = [...passwords, signed(TASKS.AGREEMENTS)];
export const youthSigning = [...passwords, signed(TASKS.YOUTH_AGREEMENTS)];
export const termLinks: TaskRow = { task: TASKS.TERM_LINKS };
