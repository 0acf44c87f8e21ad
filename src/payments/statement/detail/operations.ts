import { gateway } from '@/core/request';
import type { WireFutureEntry } from '../record/types';

/** The scheduled entry as the bank has listed it, because only the bank knows what identifies it. */
export type DetailQuery = Partial<WireFutureEntry> & { dataLancamento: string };

export interface ScheduleDetail {
  codigoHistorico?: number;
  numeroDocumento?: string;
  /** "DD/MM/YYYY" */
  dataAgendamento: string;
  valor: string;
  nomePagador?: string;
  nomeFavorecido?: string;
  agenciaFavorecido?: string;
  contaFavorecido?: string;
  chave?: string;
  tipoChave?: number;
  frequencia?: number;
}

export const requestDetailing = gateway('sol-saldo-extrato').post<DetailQuery, ScheduleDetail>('v1/detalhamento/');
interface Cancellation {
  /** Also cancels all other entries of the series. The answer says whether that was done. */
  indicadorCancelamentoSerie?: string;
}
export const requestCancelScheduling = gateway('sol-cancel-agendamento').post<
  DetailQuery & Partial<ScheduleDetail> & Cancellation,
  Cancellation & { mensagem?: string }
>('v1/cancelar/agendamento/', { mayBeEmpty: true });
