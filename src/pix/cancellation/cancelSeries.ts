import { Money } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { dayForBank } from '../shared/dayForBank';
import { endPayment, findCancelled } from './endPayment';
import type { Cancellable } from './mayBeCancelled';
import { type Cancellation, cancelSecuritySchedule } from './operations';

/** What the bank needs to find a payment. */
export type PixIdentity = Omit<Cancellable, 'state'>;

/** The bank may only accept the first request for payments in analysis. Then it cancels scheduled ones with the second. */
const endSeries = (payment: Cancellation) =>
  cancelSecuritySchedule(payment).then(
    () => 'series' as const,
    (failure) => {
      if (!isRefusedQuestion(failure)) throw failure;
      return endPayment(payment);
    },
  );

/**
 * Cancels the series of a payment after a confirmation. The result says what has certainly been cancelled: if it's only this
 * payment, the customer has been told.
 */
export async function cancelSeries(identify: () => Promise<PixIdentity>): Promise<'series' | 'payment' | undefined> {
  const agrees = await ask({
    icon: 'interface-alert-circle',
    title: 'Deseja cancelar a série de Pix agendados?',
    text: 'Ao cancelar, a série não aparecerá mais na sua lista de agendamentos, e será necessário agendá-la novamente para fazer o Pix na data desejada.',
    yes: 'CANCELAR',
    no: 'FECHAR',
    critical: true,
  });
  if (!agrees) return undefined;
  const done = await order({
    prepare: identify,
    send: ({ amount, date, endToEndId }) =>
      endSeries({ valor: Money.reais(amount), dataPagamento: dayForBank(date), identificadorBacen: endToEndId }),
    lookUp: ({ endToEndId }) => findCancelled({ identificadorBacen: endToEndId }),
    // Cancelling can safely be repeated, so the customer may stay on the screen.
    repeatable: true,
  });
  if (done?.answer === 'payment') KovAlert.alert(ONLY_THIS, 'INFO');
  return done?.answer;
}

const ONLY_THIS = 'Este Pix foi cancelado. Veja em “Pix periódicos” se ainda há outros desta série.';
