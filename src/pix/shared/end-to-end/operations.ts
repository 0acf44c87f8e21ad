import { pgr } from '../gateway';

interface Reserved {
  identificadorBacen?: string;
}
interface Day {
  pjLogado: boolean;
  dataAgendamento: string;
  horarioAgendamento: string;
}

/** Reserves an identifier for a payment today or for a refund. */
export const getBacenCode = pgr.post<{ pjLogado: boolean; tipoPagDevolucao: boolean }, Reserved>('v1/bacen/geraIdPix');
/** Reserves an identifier for a scheduled payment. */
export const getScheduleBacenCode = pgr.post<Day & { cpfCnpjPagador: number }, Reserved>('v1/bacen/geraIdPixAgendamento');
/** Supports all dates and refunds. */
export const getBacenCodeV2 = pgr.post<Day & { tipoPagamentoGeracaoEndToEnd: string }, Reserved>('v2/bacen/geraIdPix');
