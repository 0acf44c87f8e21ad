import { DateUtil } from '@/core/date';
import type { Cents } from '@/core/text';
import { getCurrentDate } from '../shared/customer';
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

const { AGENDADO, ANALISE_SEGURANCA, PENDENTE, PENDENTE_ASSINATURA } = states;
const waiting: number[] = [PENDENTE.code, PENDENTE_ASSINATURA.code];

/** Whether a payment can still be cancelled: it is scheduled, in analysis, or waits for something and is for a later day. */
export const mayBeCancelled = ({ state, date }: Pick<Cancellable, 'state' | 'date'>, today = getCurrentDate()) =>
  state === AGENDADO.code ||
  state === ANALISE_SEGURANCA.code ||
  (waiting.includes(state) && DateUtil.isAfter(date, today, DATES.DATE));
