import { tell } from '@/journeys/asking/ask';
import { sign } from '@/journeys/order/sign';
import { type Outcome, writeOutcome } from './operations';

/**
 * Signs a change to a policy. Returns true after the change has been made and the insurer's message shown, or `mensagem` if there
 * is none.
 */
export async function endorse(title: string, send: (password: string) => Promise<Outcome>, mensagem?: string): Promise<boolean> {
  const done = await sign({ title, send });
  if (!done) return false;
  tell({ icon: 'check', title: 'Tudo certo', text: writeOutcome({ mensagem, ...done.answer }) });
  return true;
}
