import { shift } from '@/core/date/shift';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import { type Account, checkAmount, move } from '../ledger';
import { refuse } from '../requests/refuse';
import { type Scheduled, schedule } from '../schedule';
import { grownUntil, type LoanTerms, partOf, priceOn, type Quote, quote } from './interest';

/** All amounts are whole cents. */
export interface Instalment {
  /** Counted from one. */
  number: number;
  due: Date;
  amount: number;
  /** Absent after the due day: there was no money, and it is overdue. */
  paidOn?: Date;
  /** What it took to pay it. */
  paid?: number;
  debit?: Scheduled;
}

export interface NewLoan extends LoanTerms {
  owner: Customer;
  /** The line of credit. */
  line: { code: number; name: string };
  /** Pays the instalments. Without it the customer pays them by slip. */
  account?: Account;
  /** What the customer allows when the account lacks the money. Absent: the overdraft, but no second try. */
  debits?: { usesOverdraft: boolean; paysOverdue: boolean };
  /** The feature's own name for it: the identifier of a Pix. */
  reference?: string;
  /** A number from `newContract`, where the loan had one as a proposal. */
  contract?: string;
  /** The day of a sample loan that is older than the sandbox. What was due since then counts as paid. */
  date?: Date;
}

export interface Loan extends NewLoan, Omit<Quote, 'dues'> {
  contract: string;
  date: Date;
  instalments: Instalment[];
  /** It has ended otherwise than by its instalments. */
  endedAs?: 'cancelled' | 'renewed' | 'ported';
}

/** The line of the sample financing, whose bills have a system of their own. */
export const FINANCING_LINE = 2200;

let contracts = 0;
export const newContract = () => String(880_000 + ++contracts);

/** Makes the contract and schedules its instalments. The caller moves the money, to the customer or to whom it pays. */
export function lend(clock: Clock, terms: NewLoan): Loan {
  checkAmount(terms.amount);
  if (!Number.isInteger(terms.count) || terms.count < 1) throw refuse(422, 'Quantidade de parcelas inválida');
  const { date = clock.now(), contract = newContract() } = terms;
  const { dues, ...figures } = quote(terms, date);
  checkAmount(figures.instalment);
  const instalments = dues.map((due, passed): Instalment => ({ number: passed + 1, due, amount: figures.instalment }));
  const loan = { ...terms, ...figures, contract, date, instalments };
  for (const instalment of instalments) {
    if (terms.date && instalment.due < clock.now())
      Object.assign(instalment, { paidOn: instalment.due, paid: instalment.amount });
    else planDebit(clock, loan, instalment, instalment.due);
  }
  loan.owner.loans.push(loan);
  return loan;
}

function planDebit(clock: Clock, loan: Loan, instalment: Instalment, date: Date) {
  if (!loan.account) return;
  const amount = priceOn(date, instalment, loan.monthlyRate);
  instalment.debit = schedule(clock, {
    from: loan.account,
    amount,
    date,
    description: `${loan.line.name} ${instalment.number}/${loan.count}`,
    reference: loan.contract,
    sparesOverdraft: loan.debits?.usesOverdraft === false,
    onEnd(ending) {
      instalment.debit = undefined;
      if (ending === 'done') Object.assign(instalment, { paidOn: clock.now(), paid: amount });
      if (ending === 'refused' && loan.debits?.paysOverdue) planDebit(clock, loan, instalment, shift(date, 1, 'd'));
    },
  });
}

/** Changes what pays the instalments to come: this account, or without one the customer's slips. */
export function payFrom(clock: Clock, loan: Loan, account?: Account, debits?: NewLoan['debits']): void {
  const coming = openInstalments(loan).filter(({ due }) => due >= clock.now());
  for (const { debit } of coming) debit?.cancel();
  Object.assign(loan, { account, debits });
  for (const instalment of coming) planDebit(clock, loan, instalment, instalment.due);
}

export const openInstalments = (loan: Loan) => (loan.endedAs ? [] : loan.instalments.filter(({ paidOn }) => !paidOn));
export const isRunning = (loan: Loan) => openInstalments(loan).length > 0;

export const overdueInstalments = (loan: Loan, day: Date) =>
  openInstalments(loan).filter(({ due }) => due.getTime() < new Date(day).setHours(0, 0, 0, 0));

/** What pays these instalments on that day; without any named, the whole loan. */
export const debtOf = (loan: Loan, day: Date, instalments = openInstalments(loan)) =>
  instalments.reduce((sum, instalment) => sum + priceOn(day, instalment, loan.monthlyRate), 0);

/** Either whole instalments, by their numbers, or an amount that lowers all open ones alike. */
export type Repaying = { loan: Loan /** Absent: the money came by a slip. */; from?: Account } & (
  | { numbers: number[] }
  | { amount: number }
);

/** Pays ahead or late, at today's price. Gives what was paid. */
export function repay(clock: Clock, paying: Repaying): number {
  const { loan, from } = paying;
  const today = clock.now();
  const open = openInstalments(loan);
  const chosen = 'numbers' in paying ? open.filter(({ number }) => paying.numbers.includes(number)) : open;
  if (!chosen.length || ('numbers' in paying && chosen.length !== paying.numbers.length)) throw refuse(422, 'Parcela já paga');
  const debt = debtOf(loan, today, chosen);
  const amount = 'amount' in paying ? paying.amount : debt;
  checkAmount(amount);
  if (amount > debt) throw refuse(422, 'O valor é maior que o saldo devedor');
  if (from) move({ from, amount, date: today, description: `Pagamento ${loan.line.name}`, reference: loan.contract });

  for (const instalment of chosen) {
    const planned = instalment.debit?.date;
    const left = partOf(instalment.amount, debt - amount, debt);
    instalment.debit?.cancel();
    if (left === 0) Object.assign(instalment, { paidOn: today, paid: debtOf(loan, today, [instalment]) });
    else {
      instalment.amount = left;
      if (planned) planDebit(clock, loan, instalment, planned);
    }
  }
  return amount;
}

/** An instalment as it would be a month after the last one, with the interest of the wait. */
export function postponed(loan: Loan, { amount, due }: Instalment) {
  const later = shift(loan.instalments[loan.instalments.length - 1].due, 1, 'M');
  return { due: later, amount: grownUntil(later, { amount, due }, loan.monthlyRate) };
}

/** Skips an instalment: each later one takes the place of the one before it, and the skipped one comes last. */
export function postpone(clock: Clock, loan: Loan, number: number): void {
  const moving = openInstalments(loan).filter((instalment) => instalment.number >= number);
  const places = [...moving.slice(1).map(({ due, amount }) => ({ due, amount })), postponed(loan, moving[0])];
  moving.forEach((instalment, place) => {
    instalment.debit?.cancel();
    planDebit(clock, loan, Object.assign(instalment, places[place]), instalment.due);
  });
}

/** Nothing more is debited. The caller moves whatever money settles it. */
export function endLoan(loan: Loan, as: NonNullable<Loan['endedAs']>): void {
  if (!isRunning(loan)) throw refuse(422, 'Este empréstimo já foi encerrado');
  for (const { debit } of loan.instalments) debit?.cancel();
  loan.endedAs = as;
}
