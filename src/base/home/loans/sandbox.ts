import { answer, isRunning, reais } from '@/sandbox';
import { findLoans } from './operations';

export const answers = [
  answer(findLoans, ({ customer }) => {
    const running = customer.loans.filter(isRunning);
    const listaOperacao = running.map(({ contract, financed, count, line }) => ({
      numeroContratoOperacao: contract,
      valorTotalFinanciadoContrato: reais(financed),
      quantidadeParcelaContrato: count,
      textoLinhaCredito: line.name,
      codigoLinhaCredito: String(line.code),
    }));
    return { operacoes: { listaOperacao }, limites: { valorLimiteDisponivel: customer.mode === 'NC' ? 0 : 12_000 } };
  }),
];
