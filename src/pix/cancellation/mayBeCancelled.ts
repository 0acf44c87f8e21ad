import { DateUtil } from '@/core/date';
import type { Cents } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { DATES } from '../shared/tables';

export interface Cancellable {
  state: number;
  /** In cents. */
  amount: Cents;
  /** "DD/MM/YYYY" */
  date: string;
  endToEndId: string;
}

const { AGENDADO, ANALISE_SEGURANCA, PENDENTE, PENDENTE_ASSINATURA, DESCONHECIDO } = states;
const waiting: number[] = [PENDENTE.code, PENDENTE_ASSINATURA.code, DESCONHECIDO.code];

/** Scheduled or in analysis. The statement only offers to cancel these payments. */
export const isHeld = (state: number) => state === AGENDADO.code || state === ANALISE_SEGURANCA.code;

/** Right after the order, a payment for a later day can also be cancelled while its outcome is open. */
export const mayBeCancelled = ({ state, date }: Pick<Cancellable, 'state' | 'date'>, today = bankDay()) =>
  isHeld(state) || (waiting.includes(state) && DateUtil.isAfter(date, today, DATES.DATE));
