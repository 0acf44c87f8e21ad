/*
 * Loads the clauses of the Open Finance terms, turns them into plain text and shows them in a
 * dialogue.
 */
import { fetchAnswer } from '@/core/query';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { readEntities } from '@/ui-kit/basics/markup';
import { itpService } from './operations';

/** Removes HTML tags, except for line breaks. */
export const formatTerm = (clauses: { textoClausula: string }[]) =>
  clauses
    .map(({ textoClausula }) => readEntities(textoClausula.replace(/<br\s*\/?>/gi, '\n\n').replace(/<[^>]*>/g, '')).trim())
    .filter(Boolean)
    .join('\n\n');

const findTerm = async () => formatTerm(await itpService.getOpbTerm());

/** Set `canRetry` to false if the transfer itself has been refused. */
export async function showTerm(canRetry = true) {
  // Gives undefined if loading failed, and then no terms are shown. An empty text is a successful
  // answer and leads to the fallback sentence, so the two must not be tested alike.
  const text = await run(() => fetchAnswer(findTerm), {
    title: 'Não foi possível abrir os termos',
    again: canRetry ? () => void showTerm() : undefined,
  });
  if (text === undefined) return;
  tell({
    title: 'Termos do Open Finance',
    text: text || 'Os termos não estão disponíveis agora. Tente de novo mais tarde.',
  });
}
