import type { Detail } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/Details';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { PAYMENT_ORIGIN } from '../../shared/tables';
import type { PixDraft } from '../draft';

// Texts for bundles in which the result is called a summary.

export const summaryHeading = (state: number) => (state === states.AGENDADO.code ? 'Pix agendado' : 'Resumo do pagamento');

export const restartLabel = ({ origin }: PixDraft) =>
  origin === PAYMENT_ORIGIN.READ_QRCODE ? 'LER OUTRO QR CODE' : 'FAZER OUTRO PAGAMENTO';

/** Only calls the payment paid if it is. */
export function summaryDates({ date, code }: PixDraft, state: number): Detail[] {
  if (state === states.PAGO.code) return [{ label: 'Pago em', value: date }];
  if (state !== states.AGENDADO.code) return [{ label: 'Data', value: date }];
  return [{ label: 'Pagar em', value: date }, ...fact('Pode ser pago até', code?.request && code.lastDay)];
}
