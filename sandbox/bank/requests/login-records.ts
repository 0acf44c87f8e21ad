import type { CompanyAccount, LoginAAI, LoginNC, LoginPF, LoginPJ } from '@/core/accounts';
import { actAs } from '../asking';
import type { Customer, User } from '../customers';
import { type Account, usersOf } from '../ledger';

const digits = (number: string) => number.replace('-', '');
const companyAccount = ({ branch, number }: Account): CompanyAccount => ({
  dependenciaOrigem: digits(branch),
  numeroContratoOrigem: digits(number),
  titularidade: 1,
});

/** The name by which the bank greets a person. Contracts and receipts contain the registered one. */
export const greetedAs = (customer: Customer, user: User): string =>
  actAs(user, () => customer.registration.socialName) || user.name;

/** The response to a login, for each kind of customer. */
export const loginRecords = {
  PF: (customer: Customer, user: User = customer.users[0], account = customer.accounts[0]): LoginPF => ({
    mci: user.mci,
    nomeCliente: greetedAs(customer, user),
    imagemCliente: user.photo,
    agencia: account.branch,
    conta: account.number,
    segmento: customer.segment ?? 'PESSOA_FISICA',
    titularidade: usersOf(account).indexOf(user) + 1,
    tipoConta: account.type,
    diaInicioMes: customer.financialDay,
    statusAutorizacaoTransacoesFinanceiras: customer.device,
    pilotAppsList: customer.pilots,
  }),
  PJ: (customer: Customer, user: User = customer.users[0], account = customer.accounts[0]): LoginPJ => ({
    chavePJ: user.key ?? '',
    nomeUsuario: user.name,
    nomeEmpresa: customer.mainHolder.name,
    nomeCliente: customer.mainHolder.name,
    imagemCliente: user.photo,
    mciPf: user.mci,
    mciPj: customer.mainHolder.mci,
    tipoConta: account.type,
    conta: companyAccount(account),
    contas: customer.accounts.map(companyAccount),
    pilotAppsList: customer.pilots,
  }),
  NC: (customer: Customer, user: User = customer.users[0]): LoginNC => ({
    cpf: customer.mainHolder.document,
    mci: customer.mainHolder.mci,
    nomeCliente: greetedAs(customer, user),
    imagemCliente: user.photo,
    pilotAppsList: customer.pilots,
  }),
  AAI: ({ users: [user], mainHolder: { mci, name } }: Customer): LoginAAI => ({
    chaveCliente: user.key ?? '',
    mci,
    nomeCliente: name,
  }),
};
