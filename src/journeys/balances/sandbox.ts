/*
 * Plays the bank's part for the balance services in the sandbox. An account's state becomes the
 * groups that the app reads, with amounts as formatted text, or a single total for a company. What
 * depends on time follows the bank's clock. Two operations can change the day on which the month
 * begins, and both write the customer's `financialDay`, from which the current month is then
 * worked out.
 */
import { KovAccountType } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import {
  type Account,
  type Answer,
  addUp,
  answer,
  type Customer,
  FINANCES_PATH,
  formatCents,
  futureEntriesOf,
  hasReserves,
  payoutOf,
  savingsWith,
} from '@/sandbox';
import { financialMonth } from './month-bounds';
import {
  findBalances,
  findCompanyBalance,
  findCompanyFutureBalance,
  findFutureEntries,
  requestBalance,
  saveFinancialDay,
} from './operations';
import { type BalanceEntry, type BalanceGroup, BalanceTypeConstants as types } from './types';

const { saldoCC, chequeEspecial, lciLca, poupanca, reguaDeResgates } = types;

const isSavings = ({ type }: Account) => type === KovAccountType.POUPANCA;

const redeemable = ({ investments }: Customer) => investments.filter(({ redemptionCode }) => redemptionCode);

export function groupsOf(account: Account): BalanceGroup[] {
  const { owner, balance, overdraft } = account;
  // What the account can use: not what serves as security for a loan, and not the income tax.
  const list = (hasReserves(account) ? redeemable(owner) : []).map((investment) => ({
    codigo: investment.code,
    nomeItem: investment.name,
    identifierResgate: investment.redemptionCode,
    cents: payoutOf(investment),
  }));
  // `cents` is taken out, so that the answer carries it as text in `valor` instead. An entry
  // without it gets the text for zero, as the order of redemption does.
  const group = (codigoTipo: number, saldos: (Omit<BalanceEntry, 'tipo'> & { cents?: number })[]): BalanceGroup => ({
    codigoTipo,
    saldos: saldos.map(({ cents = 0, ...entry }) => ({ tipo: codigoTipo, valor: formatCents(cents), ...entry })),
  });
  const savings = savingsWith(account).map(({ variation, balance: cents }) => ({ codigo: variation, cents }));
  const all = [
    group(
      poupanca.tipo,
      savings.map((entry) => ({ nomeItem: 'Poupança', indicadorResgateAut: 'N', ...entry })),
    ),
  ];
  // Without a `saldoCC` group, which `isBalanceResponseValid` requires of ordinary accounts but
  // not of this type.
  if (isSavings(account)) return all;
  all.push(group(saldoCC.tipo, [{ nomeItem: 'Conta corrente', cents: balance }]), group(lciLca.tipo, list));
  if (overdraft) {
    all.push(
      group(chequeEspecial.tipo, [{ nomeItem: 'Limite da conta', cents: overdraft, valorDisponivel: formatCents(overdraft) }]),
    );
  }
  // An order of two codes fills `posicao1` and `posicao2`, and the other eight places get "0".
  const places = reguaDeResgates.keys.map((place, index) => [place, owner.redemptionOrder[index] ?? '0']);
  return [...all, group(reguaDeResgates.tipo, [Object.fromEntries(places)])];
}

const DAY = 86_400_000;

function daysBelowZero({ entries }: Account, now: Date): number {
  // The entry after the last one that wasn't negative began the present overdraft, so entries must
  // be in order of time. With balances 50, -10, 20, -5, -8 it is the one with -5. If the latest
  // balance isn't negative, or there are no entries, the index finds nothing and the count is 0.
  const fall = entries[entries.findLastIndex(({ balance }) => balance >= 0) + 1];
  // Counts begun periods of 24 hours: 3 hours after the fall it is day 1, after 25 hours day 2.
  return fall ? Math.floor((now.getTime() - fall.date.getTime()) / DAY) + 1 : 0;
}

const futureEntries = (account: Account, now: Date) =>
  futureEntriesOf(account, now).map(({ date, amount, description, counterpart }) => ({
    data: DateUtil.format(date),
    valor: formatCents(Math.abs(amount)),
    indicadorDC: amount > 0 ? 'C' : 'D',
    descricao: counterpart ? `${description} ${amount > 0 ? 'de' : 'para'} ${counterpart}` : description,
  }));

const balancesOf = (account: Account, now: Date) => ({
  gruposSaldos: groupsOf(account),
  quantidadeDiasUsoLimite: daysBelowZero(account, now),
});

export const pilots = ['NOVAS_OPCOES_SALDO_DISPONIVEL'];

export const answers: Answer[] = [
  answer(requestBalance, ({ account, bank }) => ({ servicoSaldo: balancesOf(account, bank.clock.now()) })),
  answer(findBalances, ({ account, bank }) => ({ servicoSaldo: balancesOf(account, bank.clock.now()) })),
  answer(findFutureEntries, ({ account, bank }) => ({
    lancamentosfuturosreact: { lancamentosFuturos: futureEntries(account, bank.clock.now()) },
  })),
  answer(findCompanyBalance, ({ account }) => ({ servicoSaldo: { saldo: formatCents(account.balance) } })),
  answer(findCompanyFutureBalance, ({ account, bank }) => {
    // Here amounts keep their signs, so 200 in and 50 out make 150.
    const total = addUp(futureEntriesOf(account, bank.clock.now()).map(({ amount }) => amount));
    return { servicoSaldo: { saldo: formatCents(total) } };
  }),
  answer(saveFinancialDay, ({ body, customer }) => {
    customer.financialDay = body.diaInicioMes;
  }),
  {
    operation: { method: 'GET', path: FINANCES_PATH },
    forAnyone: false,
    give({ customer, bank }) {
      // If the day is 10, then on March 5 the month runs from February 10 to March 9. Without a
      // day it is the calendar month.
      const { begin, end } = financialMonth(customer.financialDay ?? 1, bank.clock.now());
      return { initialDate: DateUtil.format(begin, 'YYYY-MM-DD'), endDate: DateUtil.format(end, 'YYYY-MM-DD') };
    },
  },
  {
    operation: { method: 'POST', path: FINANCES_PATH },
    forAnyone: false,
    give({ customer, body }) {
      customer.financialDay = Number(body.day);
    },
  },
];
