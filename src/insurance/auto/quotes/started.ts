import { listStartedQuotes } from '../operations';
import type { StartedQuote } from '../records';

/** The quotes that the customer can still accept. */
export async function loadQuotes(): Promise<StartedQuote[]> {
  const { listaCotacao = [] } = await listStartedQuotes();
  return listaCotacao;
}
