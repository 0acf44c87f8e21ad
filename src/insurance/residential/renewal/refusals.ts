import { KovError } from '@/core/errors';
import { ask } from '@/journeys/asking/ask';
import { orNone } from '@/journeys/task/orNone';
import type { Locator } from '../../quotation/records';
import { consultRefusals } from './operations';

/** Blocking reasons end the renewal. For all others, the customer decides. If there are none, the insurer may refuse to list them. */
export async function passRefusals(quote: Locator) {
  const refusals = await orNone(consultRefusals(quote), () => []);
  const blocking = refusals.find(({ numeroIdentificadorImpedimento }) => numeroIdentificadorImpedimento);
  if (blocking) throw new KovError(blocking.nomeMotivoRecusa, { bankText: blocking.nomeMotivoRecusa, nothingDone: true });
  if (refusals.length === 0) return true;
  const text = refusals.map(({ nomeMotivoRecusa }) => nomeMotivoRecusa).join('\n');
  return ask({ alert: true, title: 'Atenção', text, yes: 'Renovar assim mesmo', no: 'Voltar' });
}
