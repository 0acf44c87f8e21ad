/*
 * Answers the widget's request with the running loans, then the waiting proposals, and the limit
 * for a new loan.
 */
import { operationOf, waitingProposalsOf } from '@/credit/contracts/sandbox';
import { loanLimitOf } from '@/credit/loans/sandbox';
import { answer, isRunning, reais } from '@/sandbox';
import { findLoans } from './operations';

export const answers = [
  answer(findLoans, ({ customer, bank }) => {
    const listaOperacao = [...customer.loans.filter(isRunning), ...waitingProposalsOf(customer)].map((loan) => {
      // Here the reply leaves out the contract's state and gives the line's code as text: 2997
      // becomes '2997'.
      const { codigoEstadoAtualContrato: _, ...operation } = operationOf(loan);
      return { ...operation, codigoLinhaCredito: String(operation.codigoLinhaCredito) };
    });
    return { operacoes: { listaOperacao }, limites: { valorLimiteDisponivel: reais(loanLimitOf(customer, bank.clock.now())) } };
  }),
];
