import { Money } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { alertError } from '@/journeys/task/run';
import { dayForBank } from '../shared/dayForBank';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { endPayment, findCancelled } from './endPayment';
import type { Cancellable } from './mayBeCancelled';

const { AGENDADO, CANCELADO_USUARIO } = states;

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

/** The bank finds a payment by its amount and day, too. */
export const UNIDENTIFIED = 'Não foi possível identificar este Pix. Abra-o pelo extrato Pix.';

/**
 * Cancels a payment that hasn't been carried out, after a confirmation. Returns the new state, or undefined if nothing changed.
 */
export async function cancelPayment({ state, amount, date, endToEndId }: Cancellable): Promise<number | undefined> {
  if (!date || !(amount > 0)) return void alertError(UNIDENTIFIED);
  const question = state === AGENDADO.code ? questions.scheduled : questions.analysed;
  const icon = 'interface-alert-circle';
  if (!(await ask({ ...question, icon, yes: 'CONFIRMAR', no: 'FECHAR', critical: true }))) return undefined;
  const payment = { valor: Money.reais(amount), dataPagamento: dayForBank(date), identificadorBacen: endToEndId };
  // Cancelling can safely be repeated, so the customer may stay on the screen.
  const done = await order({
    send: () => endPayment(payment),
    lookUp: () => findCancelled(payment),
    repeatable: true,
  });
  return done ? CANCELADO_USUARIO.code : undefined;
}
