/*
 * Declares the widget's request for loans and limit, in whose reply each part may be missing.
 */
import { service } from '@/core/request';
import type { Loan } from '../../contracts/operations';

export interface Loans {
  operacoes?: { listaOperacao?: Loan[] };
  /** In reais. */
  limites?: { valorLimiteDisponivel?: number };
}

export const findLoans = service('ServicoEmprestimo').post<void, Loans>('operacoesContratadas');
