import type { KovError } from '@/core/errors';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { alertGameError, report } from './messages';
import { postRegisterInterest } from './operations';

const ALREADY_REGISTERED = '010';

/** Puts the customer on the waiting list for a game that hasn't started. Doing this twice has no further effect. */
export async function addUserToGameQueue(code: string): Promise<void> {
  const isRegistered = await run(async () => {
    await postRegisterInterest({ codigoJogo: Number.parseInt(code, 10) }).catch((failure: KovError) => {
      if (failure.errorCode !== ALREADY_REGISTERED) throw failure;
    });
    return true;
  }, alertGameError);
  if (!isRegistered) return;
  report('REGISTER_INTEREST_EVENT');
  tell({ title: 'Você está na fila', text: 'Avisamos assim que a temporada começar.' });
}
