import { KovAccountType } from '@/core/accounts';
import { answer, type Customer, numberFor, refuse } from '@/sandbox';
import { debitsIn, ofDebits } from '../../authorisation/sandbox';
import { findFinancing } from '../financings/sandbox';
import { listDebitAccounts, requestDirectDebit } from './operations';

const codeOf = ({ branch, number }: Customer['accounts'][number]) => `${branch} ${number}`;
const accountsOf = ({ accounts }: Customer) =>
  accounts.filter(({ type, currency }) => type === KovAccountType.PADRAO && currency === 'BRL');

export const answers = [
  answer(listDebitAccounts, ({ customer }) => ({
    listaConta: accountsOf(customer).map((account) => ({
      codigoConta: codeOf(account),
      textoConta: `Agência ${account.branch}, conta ${account.number}`,
    })),
  })),
  answer(
    requestDirectDebit,
    ({ bank, customer, body }) => {
      const { numeroOperacao, codigoConta } = body;
      const loan = findFinancing(customer, numeroOperacao);
      const account = accountsOf(customer).find((each) => codeOf(each) === codigoConta);
      if (codigoConta && !account) throw refuse(422, 'Conta inválida para débito');
      bank.payFrom(loan, account, debitsIn(body));
      return { numeroSolicitacao: numberFor(bank, 'home direct debit', 72_000) };
    },
    { fields: ofDebits },
  ),
];
