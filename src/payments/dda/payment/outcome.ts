import { isForLater } from '@/journeys/movement/movement';
import type { Ending } from '@/journeys/order/ending';
import type { Result } from '@/journeys/pages/ResultScreen';
import { countSlips } from '../shared/words';
import type { PricedBill } from './operations';
import type { Paid } from './orders';

/** Result for a slip. "pending" means that another user of the company has to sign. */
export interface Outcome {
  slip: PricedBill;
  kind: 'paid' | 'scheduled' | 'pending' | 'refused' | 'unknown';
  /** The bank's reason. */
  reason?: string;
  receipt?: { text: string; token?: string };
}

export function outcomeOf(slip: PricedBill, ending: Ending<Paid>): Outcome {
  if (ending.kind === 'unknown') return { slip, kind: 'unknown' };
  if (ending.kind === 'given up') return { slip, kind: 'refused', reason: 'Este boleto não chegou a ser enviado.' };
  if (ending.kind === 'refused') return { slip, kind: 'refused', reason: ending.error.title || ending.error.message };
  const { comprovante, tokenPgr, pendencia } = ending.answer;
  const receipt = comprovante ? { text: comprovante, token: tokenPgr } : undefined;
  if (pendencia) return { slip, kind: 'pending', reason: pendencia.mensagemCliente, receipt };
  return { slip, kind: isForLater({ day: slip.dataPagamento }) ? 'scheduled' : 'paid', receipt };
}

export const isSettled = ({ kind }: Outcome) => kind === 'paid' || kind === 'scheduled';

/** Only says that the slips were paid if that is true for all of them. */
export function headline(outcomes: Outcome[]): Pick<Result, 'kind' | 'title'> {
  const settled = outcomes.filter(isSettled);
  const kinds = new Set(settled.map(({ kind }) => kind));
  const ending = (count: number) => (count === 1 ? '' : 's');
  const done = (count: number) =>
    [kinds.has('paid') && 'pago', kinds.has('scheduled') && 'agendado']
      .flatMap((word) => (word ? word + ending(count) : []))
      .join(' ou ');

  if (settled.length === outcomes.length) return { kind: 'done', title: `${countSlips(settled.length)} ${done(settled.length)}` };
  if (settled.length > 0) return { kind: 'notice', title: `${settled.length} de ${countSlips(outcomes.length)} ${done(2)}` };
  const isUnknown = outcomes.some(({ kind }) => kind === 'unknown');
  return { kind: 'waiting', title: isUnknown ? 'Pagamento sem confirmação' : 'Falta mais uma assinatura' };
}
