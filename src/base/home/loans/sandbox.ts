import { answer, reais } from '@/sandbox';
import { findLoans } from './operations';

export const answers = [
  answer(findLoans, ({ customer }) => {
    const running = customer.loans.filter(({ instalments }) => instalments.some(({ paidOn }) => !paidOn));
    const listaOperacao = running.map(({ contract, amount, count, line }) => ({
      numeroContratoOperacao: contract,
      valorTotalFinanciadoContrato: reais(amount),
      quantidadeParcelaContrato: count,
      textoLinhaCredito: line.name,
      codigoLinhaCredito: String(line.code),
    }));
    return { operacoes: { listaOperacao }, limites: { valorLimiteDisponivel: customer.mode === 'NC' ? 0 : 12_000 } };
  }),
];
