import type { KovError } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { order } from '@/journeys/order/order';
import { report, tellFailure } from './messages';
import { postRegisterInterest } from './operations';

const ALREADY_REGISTERED = '010';

function tellRegistered(): void {
  report('REGISTER_INTEREST_EVENT');
  tellInSheet({ id: 'registered-interest', title: 'Você está na fila', text: 'Avisamos assim que a temporada começar.' });
}

/** Puts the customer on the waiting list for a game that hasn't started. Doing this twice has no further effect. */
export async function addUserToGameQueue(code: string): Promise<void> {
  const ending = await order({
    send: () => postRegisterInterest({ codigoJogo: Number.parseInt(code, 10) }),
    showsEnding: false,
    tell(refusal: KovError) {
      if (refusal.errorCode === ALREADY_REGISTERED) tellRegistered();
      else tellFailure(refusal);
      return true;
    },
  });
  if (ending.kind === 'done') tellRegistered();
}
