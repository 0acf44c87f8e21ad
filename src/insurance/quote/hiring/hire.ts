import { isWrongPassword } from '@/core/errors';
import { showToast } from '@/design-system/components/overlay/showToast';
import { headOf, type Movement } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { run } from '@/journeys/task/run';
import { backToCentral } from '../../kit/exits';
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

/** Sends the quote, and shows the result. */
export async function hire<Draft extends QuoteDraft>({ draft, product, finish, forget }: Quote<Draft>): Promise<void> {
  const { action, needsNoPassword, trace, send, wrongPassword, mayHire, tell, after, result } = product.hiring;
  const problem = sharesProblem(draft);
  if (problem) return showMessage(problem);
  if (mayHire && !(await run(() => mayHire(draft)))) return;

  const ordered = action(draft);
  const { method, source: payer } = draft.payment ?? {};
  const source = method?.kind === 'account' && payer && isInUse(payer) ? CURRENT_ACCOUNT : undefined;
  const title = typeof ordered === 'string' ? ordered : { source, payee: product.title, ...ordered };
  const given = { title, tell, ...trace(draft) };
  const done = await (needsNoPassword
    ? order({ ...given, send: () => send(draft, '') })
    : sign({
        ...given,
        send: (password) =>
          send(draft, password).catch((error) => {
            if (wrongPassword && isWrongPassword(error)) error.subject = [error.subject, wrongPassword].filter(Boolean).join(' ');
            throw error;
          }),
      }));
  if (!done) return;
  // Only known if the answer got lost, and the new policy was found in this tab of the insurance centre.
  const { listedIn }: { listedIn?: string } = done.answer;
  if (listedIn) {
    backToCentral(listedIn);
    showToast({ message: 'Seguro contratado' });
  }
  // Each product's result screen knows the answer of its `send`.
  else finish(result as 'SuccessScreen', {}, { ...done.answer, ...paidFor(ordered) } as never);
  after?.(draft).catch(() => {});
  forget();
}
