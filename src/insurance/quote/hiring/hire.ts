import { headOf, type Movement } from '@/journeys/movement/movement';
import { type Ending, isWrongPassword } from '@/journeys/order/ending';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { createOnce } from '@/journeys/task/createOnce';
import { run } from '@/journeys/task/run';
import { showMessage } from '../../kit/failures';
import { sharesProblem } from '../beneficiaries/beneficiaries';
import { isInUse } from '../payment/payment';
import type { Quote, QuoteDraft } from '../quote';

/** Passed to every result screen of a sale. */
export interface Paid {
  /** "12x R$ 69,92", as on the button. */
  price?: string;
}

const paidFor = (action: string | Movement): Paid => (typeof action === 'string' ? {} : { price: headOf(action).amount });

/**
 * Signs and sends the quote. The result is only shown if it was successful. If that is unknown after a signature, the customer is taken
 * to the home screen.
 */
export async function hire<Draft extends QuoteDraft>({ draft, product, finish, forget }: Quote<Draft>): Promise<void> {
  const { action, unsigned, send, wrongPassword, mayHire, tell, after, result } = product.hiring;
  const problem = sharesProblem(draft);
  if (problem) return showMessage(problem);
  if (mayHire && !(await run(() => mayHire(draft)))) return;

  const ordered = action(draft);
  const { method, source: payer } = draft.payment ?? {};
  const source = method?.kind === 'account' && payer && isInUse(payer) ? CURRENT_ACCOUNT : undefined;
  function onEnd({ kind }: Ending<unknown>) {
    if (kind === 'unknown') forget();
  }
  const signed = () =>
    sign({
      id: () => `insurance ${product.title}`,
      title: typeof ordered === 'string' ? ordered : { source, ...ordered },
      tell,
      onEnd,
      send: (password) =>
        send(draft, password).catch((error) => {
          if (wrongPassword && isWrongPassword(error)) error.subject = [error.subject, wrongPassword].filter(Boolean).join(' ');
          throw error;
        }),
    });
  const entry = unsigned?.(draft);
  const done = await (entry
    ? order({
        send: () => createOnce({ ...entry, key: [product.title, draft], send: () => send(draft, '') }),
        tell,
        leave() {
          entry.openList();
          forget();
        },
      })
    : signed());
  if (!done) return;
  // Each product's result screen knows the answer of its `send`.
  finish(result as 'SuccessScreen', {}, { ...done.answer, ...paidFor(ordered) } as never);
  after?.(draft).catch(() => {});
  forget();
}
