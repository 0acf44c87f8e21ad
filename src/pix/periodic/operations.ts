import type { RepetitionFrequency } from '@/journeys/series/series';
import type { Cancellation } from '../payment/operations';
import { pgr } from '../shared/gateway';

/** One transfer of a series that waits for its day. */
export interface PixPeriodicRecord {
  /** In reais. */
  valor: number;
  nomeRecebedor: string;
  nomeInstituicao?: string;
  /** "DD/MM/YYYY" */
  dataLiquidacao: string;
  /** "DD/MM/YYYY": the day by which the bank knows it. */
  dataDocumento?: string;
  /** Its end-to-end identifier. */
  codigoIdentificador: string;
  dadosRecorrentePeriodicidade?: RepetitionFrequency;
  /** "DD/MM/YYYY". Absent: the series has no end. */
  dadosRecorrenteDataFim?: string;
}

export const listPeriodicPix = pgr.post<void, { listaPixPeriodicos?: PixPeriodicRecord[] }>('v2/bacen/listaPixPeriodicos');

/** Ends the whole series of the named transfer, or a Pix that is held for analysis. `cancelPixPayment` ends one transfer alone. */
export const cancelSecuritySchedule = pgr.post<Cancellation>('v1/bacen/cancelaAgendamentoSegurancaPIX', { mayBeEmpty: true });
