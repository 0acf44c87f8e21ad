import type { Rotulos } from '../../labels/own';
import type { Transfer } from '../operations';

/** Nobody should take what is only scheduled for a receipt. */
export const receiptTitle = (transfer: Pick<Transfer, 'transferenciaAgendadaFutura'>, rotulos: Rotulos) =>
  transfer.transferenciaAgendadaFutura ? rotulos.transferenciaAgendada : rotulos.comprovante;
