import { KovAccountType } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { type Account, answer, type Customer } from '@/sandbox';
import {
  findBalances,
  findCompanyBalance,
  findCompanyFutureBalance,
  findFutureEntries,
  saveFinancialDay,
  saveWithdrawalOrder,
} from './operations';
import { type BalanceEntry, type BalanceGroup, BalanceTypeConstants as types } from './types';

const { saldoCC, chequeEspecial, lciLca, poupanca, reguaDeResgates } = types;

const isSavings = ({ type }: Account) => type === KovAccountType.POUPANCA;

/** What somebody who saves has invested for short notice too, and the order in which the account may take of it. */
const investments = ({ accounts, records }: Customer) =>
  records('investments', () => ({
    order: ['301'],
    list: accounts.some(isSavings)
      ? [
          { codigo: '5501', nomeItem: 'LCI Aplix', identifierResgate: '105', cents: 318_044 },
          { codigo: '3001', nomeItem: 'Renda Fixa Simples', identifierResgate: '301', cents: 1_200_000 },
          { codigo: '3002', nomeItem: 'CDB Liquidez Diária', identifierResgate: '302', cents: 540_000 },
        ]
      : [],
  }));

function groupsOf(account: Account): BalanceGroup[] {
  const { owner, balance, overdraft } = account;
  const { list, order } = investments(owner);
  const group = (codigoTipo: number, saldos: (Omit<BalanceEntry, 'tipo'> & { cents?: number })[]): BalanceGroup => ({
    codigoTipo,
    saldos: saldos.map(({ cents = 0, ...entry }) => ({ tipo: codigoTipo, valor: Money.format(cents), ...entry })),
  });
  const savings = owner.accounts.filter(isSavings).map(({ number, balance: cents }) => ({ codigo: number, cents }));
  const all = [
    group(
      poupanca.tipo,
      savings.map((entry) => ({ nomeItem: 'Poupança', indicadorResgateAut: 'N', ...entry })),
    ),
  ];
  if (isSavings(account)) return all;
  all.push(group(saldoCC.tipo, [{ nomeItem: 'Conta corrente', cents: balance }]), group(lciLca.tipo, list));
  if (overdraft) {
    all.push(group(chequeEspecial.tipo, [{ nomeItem: 'Limite da conta', cents: overdraft + Math.min(0, balance) }]));
  }
  const places = reguaDeResgates.keys.map((place, index) => [place, order[index] ?? '0']);
  return [...all, group(reguaDeResgates.tipo, [Object.fromEntries(places)])];
}

const DAY = 86_400_000;

function daysBelowZero({ entries }: Account): number {
  const fall = entries[entries.findLastIndex(({ balance }) => balance >= 0) + 1];
  return fall ? Math.floor((Date.now() - fall.date.getTime()) / DAY) + 1 : 0;
}

/** What ordinary accounts expect, in so many days from today. */
const expected = [
  { days: 1, cents: -68_000, descricao: 'Condomínio' },
  { days: 2, cents: -21_890, descricao: 'Plano de saúde' },
  { days: 3, cents: 25_000, descricao: 'Pix agendado de Paulo Menezes' },
  { days: 12, cents: -9_990, descricao: 'Internet' },
];

/** What a customer has scheduled, by a name that its feature gives. It is taken out when it happens, or doesn't. */
export const scheduledEntries = ({ records }: Customer) =>
  records('scheduled entries', () => new Map<string, { day: Date; cents: number; descricao: string }>());

const futureEntries = ({ type, owner, currency }: Account) =>
  [
    ...(type === KovAccountType.PADRAO && currency !== 'USD' ? expected : []).map(({ days, ...entry }) => ({
      day: DateUtil.addDays(new Date(), days),
      ...entry,
    })),
    ...scheduledEntries(owner).values(),
  ].map(({ day, cents, descricao }) => ({
    data: DateUtil.format(day, 'DD/MM/YYYY'),
    valor: Money.format(Math.abs(cents)),
    indicadorDC: cents > 0 ? 'C' : 'D',
    descricao,
  }));

export const answers = [
  answer(findBalances, ({ account }) => ({
    servicoSaldo: {
      gruposSaldos: groupsOf(account),
      quantidadeDiasUsoLimite: daysBelowZero(account),
      simboloMoeda: account.currency === 'USD' ? 'US$' : 'R$',
    },
  })),
  answer(findFutureEntries, ({ account }) => ({
    lancamentosfuturosreact: { lancamentosFuturos: futureEntries(account) },
  })),
  answer(findCompanyBalance, ({ account }) => ({ servicoSaldo: { saldo: Money.format(account.balance) } })),
  answer(findCompanyFutureBalance, () => ({ servicoSaldo: { saldo: '-18.420,00' } })),
  answer(saveFinancialDay, ({ body, customer }) => {
    customer.financialDay = body.diaInicioMes;
  }),
  answer(saveWithdrawalOrder, ({ body, customer }) => {
    const isInvestment = (identifier: string) => investments(customer).list.some((each) => each.identifierResgate === identifier);
    investments(customer).order = body.regua.filter(isInvestment);
  }),
];
