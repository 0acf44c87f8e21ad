import { flag } from '@/core/text';
import {
  answer,
  type Customer,
  dayText,
  FINANCING_LINE,
  isRunning,
  type Loan,
  openInstalments,
  overdueInstalments,
  reais,
  refuse,
} from '@/sandbox';
import { consultOperationData, listFinancings } from './operations';

export const financingsOf = ({ loans }: Customer) => loans.filter((loan) => loan.line.code === FINANCING_LINE && isRunning(loan));

export function findFinancing(customer: Customer, numeroOperacao: string): Loan {
  const found = financingsOf(customer).find(({ contract }) => contract === numeroOperacao);
  if (!found) throw refuse(404, 'Financiamento não encontrado');
  return found;
}

/** The next instalment that isn't overdue. */
const nextOf = (loan: Loan, now: Date) => openInstalments(loan)[overdueInstalments(loan, now).length];

export const answers = [
  answer(listFinancings, ({ bank, customer }) => ({
    listaOperacao: financingsOf(customer).map((loan) => {
      const next = nextOf(loan, bank.clock.now());
      return {
        numeroOperacaoSistemaCondutor: loan.contract,
        codigoLinhaCredito: loan.line.code,
        textoLinhaCredito: loan.line.name,
        indicadorDebitoConta: flag(loan.account !== undefined),
        valorProximaParcela: next && reais(next.amount),
        dataProximaParcela: next && dayText(next.due),
      };
    }),
  })),
  answer(consultOperationData, ({ customer, body }) => {
    findFinancing(customer, body.numeroOperacao);
    return {
      codigoEstadoContabil: 1,
      codigoEstadoOperacional: 2,
      indicadorOperacaoPerda: 'N',
      indicadorOperacaoRenegociacao: 'N',
    };
  }),
];
