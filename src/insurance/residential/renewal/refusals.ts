import { KovError } from '@/core/errors';
import { ask } from '@/journeys/asking/ask';
import type { Refusal } from './operations';

/** Blocking reasons end the renewal. For all others, the customer decides. */
export async function passRefusals(refusals: Refusal[]): Promise<boolean> {
  const blocking = refusals.find(({ numeroIdentificadorImpedimento }) => numeroIdentificadorImpedimento);
  if (blocking) throw new KovError(blocking.nomeMotivoRecusa, { bankText: blocking.nomeMotivoRecusa, nothingDone: true });
  if (refusals.length === 0) return true;
  const text = refusals.map(({ nomeMotivoRecusa }) => nomeMotivoRecusa).join('\n');
  return ask({ title: 'Atenção', text, yes: 'Renovar assim mesmo', no: 'Voltar' });
}
