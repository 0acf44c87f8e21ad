/*
 * Asks the bank for the customer's contracted loans and the limit that is left, and passes its
 * field names on unchanged.
 */
import { service } from '@/core/request';

export interface Loan {
  numeroContratoOperacao: string;
  /** In reais. */
  valorTotalFinanciadoContrato: number;
  quantidadeParcelaContrato: number;
  textoLinhaCredito: string;
  codigoLinhaCredito: string;
  indicadorProposta?: string;
  numeroDocumentoOperacao?: string;
}

/**
 * Each level may be missing, so readers need a fallback.
 */
export interface Loans {
  operacoes?: { listaOperacao?: Loan[] };
  /** In reais. */
  limites?: { valorLimiteDisponivel?: number };
}

export const findLoans = service('ServicoEmprestimo').post<void, Loans>('operacoesContratadas');
