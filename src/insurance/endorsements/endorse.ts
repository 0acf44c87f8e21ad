import { tell } from '@/journeys/asking/ask';
import { sign } from '@/journeys/order/sign';
import { type Outcome, writeOutcome } from './operations';

interface More {
  /** If the insurer's answer has no message. */
  mensagem?: string;
  lookUp?(): Promise<Outcome | undefined>;
}

/** Signs a change to a policy. Returns true after the change has been made and the insurer's message shown. */
export async function endorse(
  title: string,
  send: (password: string) => Promise<Outcome>,
  { mensagem, lookUp }: More = {},
): Promise<boolean> {
  // The same change can be made again.
  const done = await sign({ title, repeatable: true, send, lookUp });
  if (!done) return false;
  tell({ icon: 'check', title: 'Tudo certo', text: writeOutcome({ mensagem, ...done.answer }) });
  return true;
}
