import type { Navigation } from '@/core/navigation';
import type { Ending } from '@/journeys/order/ending';
import { noticeUncertain, order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { goBackToKeys } from './navigation';

/** If the outcome is unknown, the customer can check it in the list of keys. */
const telling = (navigation: Navigation) => ({
  showsEnding: false,
  tellUnknown(bankText?: string) {
    goBackToKeys(navigation);
    noticeUncertain(bankText);
  },
});

/** Reload even after a refusal, because it may be caused by a change that the screens don't show yet. */
function answerOf<A>(ending: Ending<A>) {
  return ending.kind === 'done' ? ending.answer : undefined;
}

/**
 * Changes a key with the customer's password. Returns undefined if that didn't work, in which case the customer has been told.
 */
export const signKeyChange = async <A extends object, P extends object>(
  signature: Parameters<typeof sign<A, P>>[0],
  navigation: Navigation,
) => answerOf(await sign({ ...telling(navigation), ...signature }));

/** The same for changes without a password. */
export const orderKeyChange = async (send: () => Promise<object>, navigation: Navigation) =>
  answerOf(await order({ ...telling(navigation), send }));
