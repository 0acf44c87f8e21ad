import type { Bank } from '../bank';
import { header, type Reply } from './letters';

/** How many answers are kept. Browsers only repeat a request while the app still waits for its answer. */
const KEPT = 1000;

/** Carries out a request only once, even if it's repeated while the first one is still under way. Both get the same answer. */
export function once(handle: Bank['handle']): Bank['handle'] {
  const answers = new Map<string, Promise<Reply>>();
  return (letter) => {
    const id = header(letter, 'Idempotency-Key');
    if (!id) return handle(letter);
    // With the cookie, so that nobody else gets the answer.
    const request = `${id} ${header(letter, 'Cookie')}`;
    const answer = answers.get(request) ?? handle(letter);
    answers.set(request, answer);
    const [oldest] = answers.keys();
    if (answers.size > KEPT) answers.delete(oldest);
    return answer;
  };
}
