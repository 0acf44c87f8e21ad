import { isYes } from '@/core/text';
import type { Rotulos } from '../../labels/own';
import type { Transfer } from '../operations';

/** The value can be a boolean or a text. The text "false" would wrongly count as true. */
export const isScheduled = ({ transferenciaAgendadaFutura }: Pick<Transfer, 'transferenciaAgendadaFutura'>) =>
  isYes(transferenciaAgendadaFutura);

/** Nobody should take what is only scheduled for a receipt. */
export const receiptTitle = (transfer: Pick<Transfer, 'transferenciaAgendadaFutura'>, rotulos: Rotulos) =>
  isScheduled(transfer) ? rotulos.transferenciaAgendada : rotulos.comprovante;
