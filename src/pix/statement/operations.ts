import { withoutMci } from '@/core/request';
import { pgr } from '../shared/gateway';

/** One Pix, sent or received, as the statement lists it. */
export interface PixStatementEntry {
  /** The end-to-end identifier. */
  codigo?: string;
  /** The bank's own one. */
  codigoIdentificadorPagamento?: string;
  /** Of `PAYMENT_NATURE`. */
  natureza: string;
  /** A code of `PIX_ESTADO_PAGAMENTOS`. */
  codigoEstadoPagamento: number;
  descricaoEstadoPagamento?: string;
  descricao?: string;
  /** The name of the other party. */
  complemento?: string;
  /** In the form `DATES.TIMESTAMP`. */
  timestamp?: string;
  /** In reais, without a sign. */
  valor?: number;
  valorTarifa?: number;
}

interface Entries {
  listaLancamentos?: PixStatementEntry[];
}

/** The latest entries. A count of 0 in the answer: the customer has neither sent nor received a Pix yet. */
export const getTransactions = pgr.post<{ quantidade: number }, Entries & { quantidade: number }>(
  'v1/bacen/listaLancamentos',
  withoutMci,
);

const month = (version: string) => pgr.post<{ mes: number; ano: number }, Entries>(`${version}/bacen/listaLancamentosMesAnoDia`);

/** The entries of one month. The current one also brings what is scheduled for later ones. */
export const getTransactionsByPeriod = { main: month('v2'), pilot: month('v3') };
