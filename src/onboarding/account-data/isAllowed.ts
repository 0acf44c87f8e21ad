/*
 * Has the bank judge a password and turns the verdict into a yes or no. A refusal opens a warning
 * with the bank's reason, and a failed request leads to the error screen; both give false.
 */
import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { withToken } from '../guided/access';
import { judgePassword } from './operations';

const openModalWarning = (title: string, paragraph: string) =>
  void ask({ title: title.toUpperCase(), text: paragraph.toUpperCase(), yes: 'Ok', critical: true });

/** Lets the bank check a new password. If it refuses, the customer is told why. */
export async function isAllowed(senha: string, navigation: Navigation): Promise<boolean> {
  const verdict = await run(
    () => judgePassword(withToken({ senha })),
    ({ message }) => navigation.navigate('AccountDataError', { message }),
  );
  if (verdict?.textoRecusa) openModalWarning('Escolha outra senha', verdict.textoRecusa);
  // Without a verdict the password must not count as accepted, so undefined is checked apart from
  // the refusal text.
  return verdict !== undefined && !verdict.textoRecusa;
}
