import { customerText, KovError, needsRelease, SESSION_ERROR_MESSAGE } from '@/core/errors';
import { changesSoFar, coverScreen, untilRenewed } from '@/core/query';
import { currentLogin, KovUser, onLoginEnd } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import { CaptchaRefused } from './captcha';
import { asTold, Unconfirmed } from './uncertain';
import { wayOut } from './wayOut';

// Hide the loader before an alert appears, so that the two animations don't overlap.
const LOADER_LEAVES_IN = 200;

/** Work in the current login. Anything left over from the previous login no longer counts. */
let open = { tasks: 0, questions: 0 };
onLoginEnd(() => {
  open = { tasks: 0, questions: 0 };
});

function showOrHide() {
  if (open.tasks > 0 && open.questions === 0) KovLoaderIndicator.showLoaderFetchingData();
  else KovLoaderIndicator.hide();
}

/** Counts something as open. Returns the function that takes it out again. */
function count(kind: keyof typeof open) {
  const counts = open;
  counts[kind] += 1;
  showOrHide();
  return () => {
    counts[kind] -= 1;
    if (counts === open) showOrHide();
  };
}

/** What customers read about a failure, and what they can do then. */
export interface Telling {
  title?: string;
  /** Replaces the failure's own text. */
  text?: string;
  /** Adds the button “Tentar de novo”. */
  again?(): void;
  /** Called when the customer closes the alert, for screens that are useless without what has failed. */
  leave?(): void;
}

/**
 * Tells the customer about a failure, or in your own words why something isn't possible. If only a new login or the release of the phone
 * can help, it leads there instead. After a change whose answer got lost, customers read that nobody knows whether it was made, whatever
 * `text` says.
 */
export function alertError(failure: Error | string, { title, text, again, leave }: Telling = {}) {
  const error = asTold(typeof failure === 'string' ? new KovError(failure) : failure);
  const way = wayOut(error);
  if (way && needsRelease(error)) way.onPress();
  else if (way) tellExpired(error as KovError, way.onPress);
  else if (again) {
    const [heading, told] = error instanceof Unconfirmed ? [unconfirmed(), error.message] : [title, text ?? customerText(error)];
    KovAlert.question(told, heading ?? 'Não foi possível continuar', again, leave, undefined, ['Agora não', 'Tentar de novo']);
  } else if (error instanceof Unconfirmed) KovAlert.alert(error.message, 'INFO', unconfirmed(), leave);
  else KovAlert.alert(text ?? error, 'ERROR', title ?? (error instanceof CaptchaRefused ? 'Opa...' : undefined), leave);
}

const unconfirmed = () => inLanguage('Sem confirmação', 'Not confirmed');

function tellExpired(error: KovError, logInAgain: () => void) {
  const text = inLanguage(SESSION_ERROR_MESSAGE, 'Your session has ended. Log in again to continue.');
  KovAlert.alert(error.bankText ? error : text, 'ERROR', inLanguage(undefined, 'Attention'), logInAgain);
}

/**
 * Runs a task while a loader is shown. If it fails, the result is undefined, and `alertError` tells the customer, in the words of
 * `telling`. They may then try again, so only use it for tasks that can safely be repeated, and `order` for all others. A function
 * instead of `telling` shows the failure elsewhere, for example at a field. It never gets one that only a new login or the release of
 * the phone can mend.
 */
export async function run<T>(task: () => Promise<T>, telling: Telling | ((error: Error) => void) = {}): Promise<T | undefined> {
  const login = currentLogin();
  const before = changesSoFar();
  const uncover = coverScreen();
  const hideLoader = count('tasks');
  try {
    const result = await task();
    uncover();
    // Keep the loader until the screen shows the change.
    if (changesSoFar() > before) void untilRenewed().then(hideLoader);
    else hideLoader();
    // A task may itself log in another customer, which ends the previous login. Its result must not be dropped.
    return login.isOver && !KovUser.isUserLoggedIn() ? undefined : result;
  } catch (error) {
    uncover();
    hideLoader();
    setTimeout(() => {
      if (login.isOver) return;
      // A fault in our own code may come after a change that the bank has already made.
      const isDone = !(error instanceof KovError) && changesSoFar() > before;
      const failure = isDone ? new Unconfirmed({}) : asTold(error as Error);
      if (typeof telling === 'function' && !wayOut(failure)) telling(failure);
      else alertError(failure, typeof telling === 'function' ? {} : telling);
    }, LOADER_LEAVES_IN);
  }
}

/**
 * Hides the loader while the customer answers a question in the middle of a task. If the customer logs out meanwhile, the promise
 * never resolves, so that nothing continues.
 */
export async function withoutLoader<T>(question: () => Promise<T>): Promise<T> {
  const login = currentLogin();
  const showLoader = count('questions');
  const answer = await question().finally(showLoader);
  return login.isOver ? new Promise(() => {}) : answer;
}
