import { Money } from '@/core/text';
import { ANY, addUp, answer, type Customer, debtOf, refuse, writeReais } from '@/sandbox';
import { findFinancing } from '../financings/sandbox';
import { purposes } from './draft';
import { getListOfAccounts, includeNewAmortizationFGTS, requestProposal } from './operations';

interface KeptAccount {
  code: string;
  employer: string;
  /** In cents. */
  balance: number;
}
/** Enough to settle the sample loan. */
const accountsOf = ({ records }: Customer) =>
  records('home fgts accounts', (): KeptAccount[] => [
    { code: '0431-7', employer: 'Construtora Vale Claro', balance: 6_284_015 },
    { code: '2208-1', employer: 'Móveis Casa Nova', balance: 3_917_230 },
  ]);

interface KeptRequest {
  contract: string;
  isSettling: boolean;
  withdrawals: { account: KeptAccount; amount: number }[];
  isUsed: boolean;
}
const requestsOf = ({ records }: Customer) => records('home fgts requests', (): KeptRequest[] => []);
const FIRST = 31_000;

export const answers = [
  answer(
    getListOfAccounts,
    ({ bank, customer, body }) => {
      const accounts = accountsOf(customer);
      const isSettling = body.codigoFinalidade === purposes.SETTLE;
      let missing = isSettling ? debtOf(findFinancing(customer, body.numeroOperacao), bank.clock.now()) : 0;
      if (missing > addUp(accounts.map(({ balance }) => balance)))
        throw refuse(422, 'Seu FGTS não chega para quitar o financiamento. Você pode usá-lo para diminuir as parcelas.');
      return {
        listaTabelaOcorrencia: accounts.map(({ code, employer, balance }) => {
          const taken = Math.min(missing, balance);
          missing -= taken;
          return { fgtsAccountCode: code, employer, balance: writeReais(balance), financeValue: writeReais(taken) };
        }),
      };
    },
    { fields: { numeroOperacao: ANY, codigoFinalidade: ANY } },
  ),
  answer(
    includeNewAmortizationFGTS,
    ({ customer, body: { numeroOperacao, finalidade, listaSaqueConta } }) => {
      const withdrawals = listaSaqueConta.map(({ numeroConta, valorConta }) => {
        const account = accountsOf(customer).find(({ code }) => code === numeroConta);
        const amount = Money.cents(Number(valorConta));
        if (!account || !(amount > 0) || amount > account.balance) throw refuse(422, 'Valor de saque inválido');
        return { account, amount };
      });
      const { contract } = findFinancing(customer, numeroOperacao);
      const count = requestsOf(customer).push({
        contract,
        isSettling: finalidade === purposes.SETTLE,
        withdrawals,
        isUsed: false,
      });
      return { numeroPropostaFgts: FIRST + count };
    },
    { fields: { civilState: ANY, propertyRegime: ANY, haveStableUnion: ANY } },
  ),
  answer(requestProposal, ({ password: _, bank, customer, body }) => {
    const request = requestsOf(customer)[body.numeroPropostaFgts - FIRST - 1];
    if (!request || request.isUsed) throw refuse(422, 'Pedido não encontrado');
    const loan = findFinancing(customer, request.contract);
    const amount = addUp(request.withdrawals.map((each) => each.amount));
    if (request.withdrawals.some((each) => each.amount > each.account.balance)) throw refuse(422, 'Saldo do FGTS insuficiente');
    if (request.isSettling && amount < debtOf(loan, bank.clock.now()))
      throw refuse(422, 'O valor para quitar mudou. Faça o pedido de novo.');
    bank.repay({ loan, amount });
    for (const each of request.withdrawals) each.account.balance -= each.amount;
    request.isUsed = true;
    return body;
  }),
];
