import type { RepetitionFrequency } from '@/journeys/series/series';
import { pgr } from '../shared/gateway';

/** A scheduled payment of a series. */
export interface PixPeriodicRecord {
  /** In reais. */
  valor: number;
  nomeRecebedor: string;
  nomeInstituicao?: string;
  /** "DD/MM/YYYY" */
  dataLiquidacao: string;
  /** "DD/MM/YYYY". The date that identifies the payment at the bank. */
  dataDocumento?: string;
  /** End-to-end identifier. */
  codigoIdentificador?: string;
  dadosRecorrentePeriodicidade?: RepetitionFrequency;
  /** "DD/MM/YYYY". Absent if the series has no end. */
  dadosRecorrenteDataFim?: string;
}

export const listPeriodicPix = pgr.post<void, { listaPixPeriodicos?: PixPeriodicRecord[] }>('v2/bacen/listaPixPeriodicos');
