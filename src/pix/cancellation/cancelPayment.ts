import { DateUtil } from '@/core/date';
import { queryClient } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { noticeUncertain, order } from '@/journeys/order/order';
import { getCurrentDate } from '../shared/customer';
import { dayForBank } from '../shared/dayForBank';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { DATES } from '../shared/tables';
import { cancelPixPayment } from './operations';

export interface Cancellable {
  state: number;
  /** In cents. */
  amount: Cents;
  /** "DD/MM/YYYY" */
  date: string;
  endToEndId: string;
}

const { AGENDADO, ANALISE_SEGURANCA, PENDENTE, PENDENTE_ASSINATURA, CANCELADO_USUARIO } = states;
const waiting: number[] = [PENDENTE.code, PENDENTE_ASSINATURA.code];

/** Whether a payment can still be cancelled: it is scheduled, in analysis, or waits for something and is for a later day. */
export const mayBeCancelled = ({ state, date }: Pick<Cancellable, 'state' | 'date'>, today = getCurrentDate()) =>
  state === AGENDADO.code ||
  state === ANALISE_SEGURANCA.code ||
  (waiting.includes(state) && DateUtil.isAfter(date, today, DATES.DATE));

export const cancelLabel = ({ state }: Pick<Cancellable, 'state'>) =>
  state === AGENDADO.code ? 'CANCELAR AGENDAMENTO' : 'CANCELAR PAGAMENTO';

const questions = {
  scheduled: {
    title: 'Confirma o cancelamento do agendamento?',
    text: 'Caso confirme, ele será cancelado. Ah! Mas não se preocupe, se desejar você poderá agendá-lo novamente.',
  },
  analysed: {
    title: 'Confirma o cancelamento deste pagamento?',
    text: 'Caso seja cancelado, esta ação não poderá ser desfeita. Ah! Mesmo em análise seu saldo ficará disponível.',
  },
};

/**
 * Cancels a payment that hasn't been carried out, after a confirmation. Returns the new state, or undefined if nothing changed.
 */
export async function cancelPayment({ state, amount, date, endToEndId }: Cancellable): Promise<number | undefined> {
  const question = state === AGENDADO.code ? questions.scheduled : questions.analysed;
  if (!(await askInSheet({ ...question, id: 'CANCEL_PAYMENT', yes: 'CONFIRMAR', no: 'FECHAR', critical: true })))
    return undefined;
  const payment = { valor: Money.reais(amount), dataPagamento: dayForBank(date), identificadorBacen: endToEndId };
  // Cancelling can safely be repeated, so the customer may stay on the screen.
  const ending = await order({ send: () => cancelPixPayment(payment), showsEnding: false, tellUnknown: noticeUncertain });
  // The open screens load the actual state.
  if (ending.kind === 'unknown') void queryClient.invalidateQueries();
  return ending.kind === 'done' ? CANCELADO_USUARIO.code : undefined;
}
