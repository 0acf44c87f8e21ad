import { shift } from '@/core/date/shift';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { type Account, checkAmount } from './ledger';
import { refuse } from './refuse';
import { type Scheduled, schedule } from './schedule';

/** All amounts are whole cents. */
export interface LoanTerms {
  amount: number;
  /** How many instalments. */
  count: number;
  /** In percent. */
  monthlyRate: number;
}

export interface Instalment {
  /** Counted from one. */
  number: number;
  due: Date;
  amount: number;
  /** Absent after the due day: there was no money, and it is overdue. */
  paidOn?: Date;
  /** Who takes the money in another way cancels it. */
  debit?: Scheduled;
}

export interface Loan extends LoanTerms {
  contract: string;
  owner: Customer;
  /** The line of credit. */
  line: { code: number; name: string };
  date: Date;
  instalments: Instalment[];
  /** The feature's own name for it: the identifier of a Pix. */
  reference?: string;
}

export interface NewLoan extends LoanTerms, Pick<Loan, 'owner' | 'line' | 'reference'> {
  /** Pays the instalments. Without it the customer pays them by slip. */
  account?: Account;
  /** In a month, when absent. */
  firstDue?: Date;
}

/** Each of the equal instalments. A simulation and its contract agree because both ask here. */
export function instalmentOf({ amount, count, monthlyRate }: LoanTerms): number {
  const rate = monthlyRate / 100;
  return Math.round(rate ? (amount * rate) / (1 - (1 + rate) ** -count) : amount / count);
}

export const firstDueAfter = (date: Date) => new Date(shift(date, 1, 'M').setHours(0, 0, 0, 0));

let contracts = 0;

/** Makes the contract and schedules its instalments. The caller moves the money, to the customer or to whom it pays. */
export function lend(clock: Clock, { account, firstDue = firstDueAfter(clock.now()), ...terms }: NewLoan): Loan {
  const { owner, line, count } = terms;
  checkAmount(terms.amount);
  if (!Number.isInteger(count) || count < 1) throw refuse(422, 'Quantidade de parcelas inválida');
  const contract = String(880_000 + ++contracts);
  const amount = instalmentOf(terms);

  const instalments = Array.from({ length: count }, (_, passed) => {
    const instalment: Instalment = { number: passed + 1, due: shift(firstDue, passed, 'M'), amount };
    if (!account) return instalment;
    instalment.debit = schedule(clock, {
      from: account,
      amount,
      date: instalment.due,
      description: `${line.name} ${instalment.number}/${count}`,
      reference: contract,
      onEnd(ending) {
        instalment.debit = undefined;
        if (ending === 'done') instalment.paidOn = clock.now();
      },
    });
    return instalment;
  });

  const loan = { ...terms, contract, date: clock.now(), instalments };
  owner.loans.push(loan);
  return loan;
}
