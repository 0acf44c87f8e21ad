import type { Navigation } from '@/core/navigation';
import type { Ending } from '@/journeys/order/ending';
import { noticeUncertain, order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { goBackToKeys } from './navigation';
import { keysChanged } from './queries';

/** Who doesn't know whether the directory has acted finds it out in the list of keys. */
const telling = (navigation: Navigation) => ({
  showsEnding: false,
  tellUnknown(bankText?: string) {
    goBackToKeys(navigation);
    noticeUncertain(bankText);
  },
});

/** Also a refusal may come of a change that the screens don't show yet. */
function answerOf<A>(ending: Ending<A>) {
  if (ending.kind !== 'given up') keysChanged();
  return ending.kind === 'done' ? ending.answer : undefined;
}

/** Asks for the password and changes a key. Gives the answer, or nothing when it isn't done and the customer knows why. */
export const signKeyChange = async <A extends object, P extends object>(
  signature: Parameters<typeof sign<A, P>>[0],
  navigation: Navigation,
) => answerOf(await sign({ ...telling(navigation), ...signature }));

/** The same without a password. */
export const orderKeyChange = async (send: () => Promise<object>, navigation: Navigation) =>
  answerOf(await order({ ...telling(navigation), send }));
