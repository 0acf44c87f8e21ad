import { inLanguage } from '@/design-system/translations/language';
import { alertError, run } from '../task/run';
import { asTold, Unconfirmed } from '../task/uncertain';

const mayArrive = () =>
  inLanguage(
    'Ainda não sabemos se o código foi enviado. Se ele não chegar, peça outro.',
    "We don't know yet whether the code was sent. If it doesn't arrive, ask for another one.",
  );

/**
 * Has a code sent to the customer. Without an answer it may be on its way, so the result is true then too: the customer goes on to where
 * they can type it, and doesn't ask for a second one at once.
 */
export async function requestCode(send: () => Promise<unknown>, tell?: (failure: Error) => void): Promise<boolean> {
  let lost: Unconfirmed | undefined;
  const isSent = await run(async () => {
    await send().catch((failure) => {
      const error = asTold(failure);
      if (!(error instanceof Unconfirmed) || error.perhapsDone) throw failure;
      lost = new Unconfirmed(error, mayArrive());
    });
    return true;
  }, tell);
  if (lost) alertError(lost);
  return isSent === true;
}
