/*
 * Chooses the heading of the result screen by a chain of checks whose order matters: one unknown
 * batch outweighs whatever happened to the others.
 */
import type { Result } from '@/journeys/pages/ResultScreen';
import type { BatchResponses } from './release';

/** Texts for the result. It is only a success if all batches were released. */
export function outcomeOf({ released, pendingSignature, errors, unknown }: BatchResponses): Result {
  // Refused batches count too, so success needs both lists to be empty.
  const hasPendency = pendingSignature.length + errors.length > 0;
  const signed = released.length + pendingSignature.length;
  if (unknown.length > 0 || signed + errors.length === 0) {
    return { kind: 'notice', title: 'Liberação sem confirmação', text: 'Confira a situação dos lotes antes de liberar de novo.' };
  }
  if (!hasPendency) {
    const title = released.length === 1 ? 'Lote liberado' : 'Lotes liberados';
    return { kind: 'done', title, text: 'Os pagamentos saem da conta na data do débito.' };
  }
  if (signed === 0) return { kind: 'failed', title: 'Nenhum lote foi liberado' };
  // Some were signed and some refused: two released and one refused end here.
  if (errors.length > 0) return { kind: 'notice', title: 'Nem todos os lotes foram liberados' };
  return { kind: 'waiting', title: 'Assinatura registrada', text: 'Ainda falta a assinatura de outra pessoa da empresa.' };
}
