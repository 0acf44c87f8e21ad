import { KovError } from '@/core/errors';
import { optional, useAnswer } from '@/core/query';
import { Note } from '@/journeys/pages/Note';
import { isExchangeClosed } from './operations';

const CLOSED = 'O câmbio está fechado agora. Você pode enviar e receber em dias úteis, no horário do mercado.';

/** Shows a note if the exchange system is closed. */
export function ClosedNote() {
  const { data: isClosed } = useAnswer(isExchangeClosed);
  return isClosed ? <Note>{CLOSED}</Note> : null;
}

/**
 * Checks again, because the exchange system may have closed since the screen was opened. If it doesn't say, the customer goes on: it
 * accepts nothing while it is closed.
 */
export async function checkAvailability(): Promise<true> {
  if (await optional(isExchangeClosed())) throw new KovError(CLOSED);
  return true;
}
