import { type Dates, manager } from '../shared/gateway';

export interface CompanyFutureEvent {
  codigoHistorico: number;
  textoHistorico: string;
  /** In reais, without a sign. */
  valor: number;
  /** "D" for debits. Any other value means a credit. */
  sinalLancamentoFuturo: string;
}

export interface StatementInfo {
  valorSaldo: number;
  /** Explains why there are no balances to show. */
  textoSituacao?: string;
  lancamentosFuturos?: CompanyFutureEvent[];
  valorTotalLancamentoFuturo?: number;
  codigoNaturezaContabilFuturo?: string;
  outrosValores?: { tipo: number; texto: string; valor: number }[];
}

/** Marks other values in the statement, such as limits and fees. */
export const OTHER_INFORMATION = 5;

export const fetchCompanyStatement = manager.post<Dates, StatementInfo>('openbanking/v1/extrato/pj');
