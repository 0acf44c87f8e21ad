import { kit } from '@/core/ports';
import { wayToNewLogin } from './expired';

// The loader leaves before an alert comes, so that the two never move at once.
const LOADER_LEAVES_IN = 200;

let tasks = 0;
let questions = 0;

function showOrHide() {
  const { KovLoaderIndicator } = kit();
  if (tasks > 0 && questions === 0) KovLoaderIndicator.showLoaderFetchingData();
  else KovLoaderIndicator.hide();
}

export const alertError = (error: Error) => kit().KovAlert.alert(error, 'ERROR', undefined, wayToNewLogin(error));

/**
 * Works while the loader shows, and takes it away in every ending. A failure gives no result:
 * the customer is told of it, by an alert unless `onError` does it better.
 */
export async function run<T>(task: () => Promise<T>, onError: (error: Error) => void = alertError): Promise<T | undefined> {
  tasks += 1;
  showOrHide();
  try {
    return await task();
  } catch (error) {
    setTimeout(() => onError(error as Error), LOADER_LEAVES_IN);
  } finally {
    tasks -= 1;
    showOrHide();
  }
}

/** For a question in the middle of a task: the loader makes room until the customer has answered. */
export async function withoutLoader<T>(question: () => Promise<T>): Promise<T> {
  questions += 1;
  showOrHide();
  try {
    return await question();
  } finally {
    questions -= 1;
    showOrHide();
  }
}
