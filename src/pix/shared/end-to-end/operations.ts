import { pgr } from '../gateway';

interface Reserved {
  identificadorBacen?: string;
}
interface Day {
  pjLogado: boolean;
  dataAgendamento: string;
  horarioAgendamento: string;
}

/** A new identifier for a payment of today, or for a refund. */
export const getBacenCode = pgr.post<{ pjLogado: boolean; tipoPagDevolucao: boolean }, Reserved>('v1/bacen/geraIdPix');
/** For a later day. */
export const getScheduleBacenCode = pgr.post<Day & { cpfCnpjPagador: number }, Reserved>('v1/bacen/geraIdPixAgendamento');
/** For any day, and for both kinds. */
export const getBacenCodeV2 = pgr.post<Day & { tipoPagamentoGeracaoEndToEnd: string }, Reserved>('v2/bacen/geraIdPix');
