import { gateway } from '@/core/request';

/** Identifies a scheduled entry. */
export interface DetailQuery {
  codigoHistorico?: number;
  numeroDocumento?: string;
  dataLancamento: string;
}

export interface ScheduleDetail {
  codigoHistorico?: number;
  numeroDocumento?: string;
  /** "DD/MM/YYYY" */
  dataAgendamento: string;
  /** Including the sign. */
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
interface Cancellation extends DetailQuery {
  /** Also cancels all other entries of its series. */
  indicadorCancelamentoSerie?: 'S';
}
export const requestCancelScheduling = gateway('sol-cancel-agendamento').post<Cancellation, { mensagem?: string }>(
  'v1/cancelar/agendamento/',
  { changes: true },
);
