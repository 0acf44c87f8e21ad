import { withoutMci } from '@/core/request';
import { pgr } from '../shared/gateway';

/** An entry of the Pix statement. */
export interface PixStatementEntry {
  /** The end-to-end identifier. */
  codigo?: string;
  /** The bank's own identifier. */
  codigoIdentificadorPagamento?: string;
  /** One of `PAYMENT_NATURE`. */
  natureza: string;
  /** A code of `PIX_ESTADO_PAGAMENTOS`. */
  codigoEstadoPagamento: number;
  descricaoEstadoPagamento?: string;
  descricao: string;
  /** Name of the other person. */
  complemento?: string;
  /** In the format `DATES.TIMESTAMP`. */
  timestamp?: string;
  /** In reais, always positive. */
  valor: number;
  valorTarifa?: number;
}

interface Entries {
  listaLancamentos?: PixStatementEntry[];
}

/** Returns the latest entries. If `quantidade` is 0, the customer has never used Pix. */
export const getTransactions = pgr.post<{ quantidade: number }, Entries & { quantidade: number }>(
  'v1/bacen/listaLancamentos',
  withoutMci,
);

const month = (version: string) => pgr.post<{ mes: number; ano: number }, Entries>(`${version}/bacen/listaLancamentosMesAnoDia`);

/** Returns the entries of a month. The current month includes all scheduled payments, even later ones. */
export const getTransactionsByPeriod = { main: month('v2'), pilot: month('v3') };
