/*
 * Answers the loan request from the sandbox customer's running loans, with amounts converted by
 * reais as the operation expects them.
 */
import { loanLimitOf } from '@/credit/loans/sandbox';
import { answer, isRunning, reais } from '@/sandbox';
import { findLoans } from './operations';

export const answers = [
  answer(findLoans, ({ customer, bank }) => {
    const running = customer.loans.filter(isRunning);
    // None of these is a proposal, hence the fixed 'N'. The contract number also serves as the
    // document number.
    const listaOperacao = running.map(({ contract, financed, count, line }) => ({
      numeroContratoOperacao: contract,
      valorTotalFinanciadoContrato: reais(financed),
      quantidadeParcelaContrato: count,
      textoLinhaCredito: line.name,
      codigoLinhaCredito: String(line.code),
      indicadorProposta: 'N',
      numeroDocumentoOperacao: contract,
    }));
    return { operacoes: { listaOperacao }, limites: { valorLimiteDisponivel: reais(loanLimitOf(customer, bank.clock.now())) } };
  }),
];
