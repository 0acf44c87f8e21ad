import { sign } from '@/journeys/order/sign';
import { showMessage } from '../kit/failures';
import { type Outcome, writeOutcome } from './operations';

/** Signs a change to a policy. Returns true after the change has been made and the insurer's message shown. */
export async function endorse(title: string, send: (password: string) => Promise<Outcome>): Promise<boolean> {
  const done = await sign({ title, send });
  if (!done) return false;
  showMessage(writeOutcome(done.answer), 'SUCCESS');
  return true;
}
