import { askInSheet } from '@/journeys/asking/askInSheet';
import { noticeUncertain, order } from '@/journeys/order/order';
import { dayForBank } from '../shared/dayForBank';
import { cancelSecuritySchedule } from './operations';

interface Series {
  /** In reais. */
  valor: number;
  /** "DD/MM/YYYY" */
  dataDocumento?: string;
  codigoIdentificador: string;
}

/** Cancels the series after a confirmation. Returns whether it has ended. */
export async function cancelSeries({ valor, dataDocumento, codigoIdentificador }: Series): Promise<boolean> {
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
  const dataPagamento = dataDocumento ? dayForBank(dataDocumento) : '';
  const done = await order({
    send: () => cancelSecuritySchedule({ valor, dataPagamento, identificadorBacen: codigoIdentificador }),
    showsEnding: false,
    // Cancelling can safely be repeated, so the customer may stay on the screen.
    tellUnknown: noticeUncertain,
  });
  return done !== undefined;
}
