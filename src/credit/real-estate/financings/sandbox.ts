import { answer, type Customer, FINANCING_LINE, isRunning, type Loan, refuse } from '@/sandbox';
import { flag } from '../../shared/format';
import { consultOperationData, listFinancings } from './operations';

export const financingsOf = ({ loans }: Customer) => loans.filter((loan) => loan.line.code === FINANCING_LINE && isRunning(loan));

export function findFinancing(customer: Customer, numeroOperacao: string): Loan {
  const found = financingsOf(customer).find(({ contract }) => contract === numeroOperacao);
  if (!found) throw refuse(404, 'Financiamento não encontrado');
  return found;
}

export const answers = [
  answer(listFinancings, ({ customer }) => ({
    listaOperacao: financingsOf(customer).map(({ contract, line, account }) => ({
      numeroOperacaoSistemaCondutor: contract,
      codigoLinhaCredito: line.code,
      textoLinhaCredito: line.name,
      indicadorDebitoConta: flag(account !== undefined),
    })),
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
