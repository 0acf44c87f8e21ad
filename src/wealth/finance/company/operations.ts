import { type Dates, manager } from '../shared/gateway';

export interface CompanyFutureEvent {
  codigoHistorico: number;
  textoHistorico: string;
  /** In reais, without its sign. */
  valor?: number;
  /** "D": a debit. Anything else is a credit. */
  sinalLancamentoFuturo?: string;
}

export interface StatementInfo {
  valorSaldo?: number;
  /** Says why there are no balances to show. */
  textoSituacao?: string;
  lancamentosFuturos?: CompanyFutureEvent[];
  valorTotalLancamentoFuturo?: number;
  codigoNaturezaContabilFuturo?: string;
  outrosValores?: { tipo: number; texto: string; valor: number }[];
}

/** The kind of other values that the statement tells: limits and charges. */
export const OTHER_INFORMATION = 5;

export const fetchCompanyStatement = manager.post<Dates, StatementInfo>('openbanking/v1/extrato/pj');
