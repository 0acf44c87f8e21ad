import { orNone } from '@/journeys/task/orNone';
import { listStartedQuotes } from '../operations';
import type { StartedQuote } from '../records';

/** The quotes that the customer can still accept. The insurer may refuse to list them if there are none. */
export async function loadQuotes(): Promise<StartedQuote[]> {
  const { listaCotacao = [] } = await orNone(listStartedQuotes(), () => ({ listaCotacao: [] }));
  return listaCotacao;
}
