/*
 * Picks the alert for a refused hiring: the first pattern that matches the bank's text gives a
 * prepared message, followed by the subject if there is one; a refusal that matches none is shown
 * as it came.
 */
import { KovError } from '@/core/errors';
import { alertError } from '@/journeys/task/run';
import { HiringErrors } from './records';

const KNOWN_REFUSALS = [
  { said: /saldo insuficiente/i, text: HiringErrors.SALDO_INSUFICIENTE },
  { said: /senha bloqueada/i, text: HiringErrors.SENHA_BLOQUEADA },
];

/** For a product's `hiring.tell`. */
export function tellHiringRefusal(refusal: KovError) {
  const { bankText = '', subject } = refusal;
  const known = KNOWN_REFUSALS.find(({ said }) => said.test(bankText));
  alertError(known ? new KovError([known.text, subject].filter(Boolean).join('\n')) : refusal);
}
