import {
  ANY,
  addUp,
  answer,
  CATEGORIES,
  type Customer,
  cents,
  debtOf,
  type FundAccount,
  freeInFund,
  fundAccountsOf,
  notify,
  openInstalments,
  openLoan,
  refuse,
  takeUp,
  writeMoney,
} from '@/sandbox';
import { findFinancing } from '../financings/sandbox';
import { purposes } from './draft';
import { getListOfAccounts, includeNewAmortizationFGTS, requestProposal } from './operations';

interface KeptRequest {
  contract: string;
  isSettling: boolean;
  withdrawals: { account: FundAccount; amount: number }[];
}
const requestsOf = ({ records }: Customer) => records('home fgts requests', (): KeptRequest[] => []);
const FIRST = 31_000;

export const answers = [
  answer(
    getListOfAccounts,
    ({ bank, customer, body }) => {
      const isSettling = body.codigoFinalidade === purposes.SETTLE;
      let missing = isSettling ? debtOf(findFinancing(customer, body.numeroOperacao), bank.clock.now()) : 0;
      if (missing > freeInFund(customer))
        throw refuse(422, 'Seu FGTS não chega para quitar o financiamento. Você pode usá-lo para diminuir as parcelas.');
      return {
        listaTabelaOcorrencia: fundAccountsOf(customer).map(({ account: { code, employer }, free }) => {
          const taken = Math.min(missing, free);
          missing -= taken;
          return { fgtsAccountCode: code, employer, balance: writeMoney(free), financeValue: writeMoney(taken) };
        }),
      };
    },
    { fields: { numeroOperacao: ANY, codigoFinalidade: ANY } },
  ),
  answer(
    includeNewAmortizationFGTS,
    ({ customer, body: { numeroOperacao, finalidade, listaSaqueConta } }) => {
      const withdrawals = listaSaqueConta.map(({ numeroConta, valorConta }) => {
        const found = fundAccountsOf(customer).find(({ account }) => account.code === numeroConta);
        const amount = cents(Number(valorConta));
        if (!found || !(amount > 0) || amount > found.free) throw refuse(422, 'Valor de saque inválido');
        return { account: found.account, amount };
      });
      const { contract } = findFinancing(customer, numeroOperacao);
      const count = requestsOf(customer).push({
        contract,
        isSettling: finalidade === purposes.SETTLE,
        withdrawals,
      });
      return { numeroPropostaFgts: FIRST + count };
    },
    { fields: { civilState: ANY, propertyRegime: ANY, haveStableUnion: ANY } },
  ),
  answer(requestProposal, ({ bank, customer, body: { numeroPropostaFgts = 0 } }) => {
    const request = requestsOf(customer)[numeroPropostaFgts - FIRST - 1];
    if (!request) throw refuse(404, 'Proposta não encontrada');
    takeUp(customer, 'proposta', request, () => {
      const loan = findFinancing(customer, request.contract);
      const amount = addUp(request.withdrawals.map((each) => each.amount));
      const free = new Map(fundAccountsOf(customer).map((each) => [each.account, each.free]));
      if (request.withdrawals.some((each) => each.amount > (free.get(each.account) ?? 0)))
        throw refuse(422, 'Saldo do FGTS insuficiente');
      if (request.isSettling && amount < debtOf(loan, bank.clock.now()))
        throw refuse(422, 'O valor para quitar mudou. Faça o pedido de novo.');
      bank.repay({ loan, amount });
      for (const each of request.withdrawals) each.account.used += each.amount;
      const [next] = openInstalments(loan);
      if (!next) return;
      const mensagem = `${writeMoney(amount)} foram para o financiamento. As parcelas agora são de ${writeMoney(next.amount)}.`;
      notify(bank, customer, { ...CATEGORIES.notice, titulo: 'FGTS usado', mensagem, opens: openLoan(loan), about: loan });
    });
    return { numeroPropostaFgts };
  }),
];
