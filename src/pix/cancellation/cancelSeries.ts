import { Money } from '@/core/text';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { noticeUncertain, order } from '@/journeys/order/order';
import { dayForBank } from '../shared/dayForBank';
import type { Cancellable } from './mayBeCancelled';
import { cancelSecuritySchedule } from './operations';

/** What the bank needs to find a payment. */
export type PixIdentity = Omit<Cancellable, 'state'>;

/** Cancels the series of a payment after a confirmation. Returns whether it has ended. */
export async function cancelSeries(identify: () => Promise<PixIdentity>): Promise<boolean> {
  const agrees = await askInSheet({
    id: 'PIX_CANCEL_SCHEDULED_PAYMENT_BOTTOM_SHEET',
    icon: 'interface-alert-circle',
    title: 'Deseja cancelar a série de Pix agendados?',
    text: 'Ao cancelar, a série não aparecerá mais na sua lista de agendamentos, e será necessário agendá-la novamente para fazer o Pix na data desejada.',
    yes: 'CANCELAR',
    no: 'FECHAR',
    critical: true,
  });
  if (!agrees) return false;
  const done = await order({
    prepare: identify,
    send: ({ amount, date, endToEndId }) =>
      cancelSecuritySchedule({ valor: Money.reais(amount), dataPagamento: dayForBank(date), identificadorBacen: endToEndId }),
    showsEnding: false,
    // Cancelling can safely be repeated, so the customer may stay on the screen.
    tellUnknown: noticeUncertain,
  });
  return done !== undefined;
}
