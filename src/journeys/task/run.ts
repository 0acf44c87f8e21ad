import { kit } from '@/core/ports';
import { currentLogin, KovUser, onLoginEnd } from '@/core/user';
import { CaptchaRefused } from './captcha';
import { wayToNewLogin } from './expired';
import { asTold, Unconfirmed } from './uncertain';

// The loader leaves before an alert comes, so that the two never move at once.
const LOADER_LEAVES_IN = 200;

/** What is going on in this login. What the former one has left unfinished counts no more. */
let open = { tasks: 0, questions: 0 };
onLoginEnd(() => {
  open = { tasks: 0, questions: 0 };
});

function showOrHide() {
  const { KovLoaderIndicator } = kit();
  if (open.tasks > 0 && open.questions === 0) KovLoaderIndicator.showLoaderFetchingData();
  else KovLoaderIndicator.hide();
}

async function counted<T>(kind: keyof typeof open, work: () => Promise<T>): Promise<T> {
  const counts = open;
  counts[kind] += 1;
  showOrHide();
  try {
    return await work();
  } finally {
    counts[kind] -= 1;
    if (counts === open) showOrHide();
  }
}

export function alertError(error: Error) {
  if (error instanceof Unconfirmed) kit().KovAlert.alert(error.message, 'INFO', 'Sem confirmação');
  else kit().KovAlert.alert(error, 'ERROR', error instanceof CaptchaRefused ? 'Opa...' : undefined, wayToNewLogin(error));
}

/**
 * Works while the loader shows, and takes it away in every ending. A failure gives no result: the customer is told of it, by an
 * alert unless `onError` does it better, and may try again. So it is for what does no harm twice; all else is an `order`.
 * When an operation that `changes` something ends unknown, the error says so in place of a failure.
 */
export async function run<T>(task: () => Promise<T>, onError: (error: Error) => void = alertError): Promise<T | undefined> {
  const login = currentLogin();
  try {
    const result = await counted('tasks', task);
    // A task that logs the next customer in ends the former login by itself, and keeps its result.
    return login.isOver && !KovUser.isUserLoggedIn() ? undefined : result;
  } catch (error) {
    setTimeout(() => login.isOver || onError(asTold(error as Error)), LOADER_LEAVES_IN);
  }
}

/**
 * For a question in the middle of a task: the loader makes room until the customer has answered. A question that the logout
 * takes away is never answered, not even with no, so that nothing goes on from it.
 */
export async function withoutLoader<T>(question: () => Promise<T>): Promise<T> {
  const login = currentLogin();
  const answer = await counted('questions', question);
  return login.isOver ? new Promise(() => {}) : answer;
}
