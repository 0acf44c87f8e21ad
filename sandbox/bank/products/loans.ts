import { daysBetween, daysLate } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { accountInUse, asHolder, type Ordered, ofAllHolders, refundedAccountOf } from '../asking';
import type { Clock } from '../clock';
import type { Customer, Party } from '../customers';
import { type Account, checkAmount } from '../ledger';
import { addUp, sumOf, type WholeCents } from '../money';
import { move } from '../paying';
import { refusalOf, refuse, refuseForGood } from '../requests/refuse';
import { onDay, type Scheduled, schedule } from '../schedule';
import { checkLoan } from '../signatures';
import { nameOfCard } from './cards';
import { FUND_DEDUCTION } from './fgts';
import { isRunning, lastDue, openInstalments } from './instalments';
import { grownUntil, type LoanTerms, partOf, priceOn, type Quote, quote } from './interest';
import { isCardInArrears } from './invoices';
import { cancelPolicy, runningPolicies } from './policies';
import type { Slip } from './slips';

/** All amounts are in cents. */
export interface Instalment {
  /** Starts at 1. */
  number: number;
  due: Date;
  amount: WholeCents;
  /** Only pays the interest until its due date. */
  isInterest?: boolean;
  /** If this is undefined after the due date, the account didn't have enough money and the instalment is overdue. */
  paidOn?: Date;
  /** What was actually paid, including discounts or late charges. */
  paid?: number;
  /** The customer has paid it early or late, so it wasn't debited or deducted. */
  isRepaid?: boolean;
  /** The salary has arrived without it, so its payer owes it to the bank, and not the customer. */
  isKept?: boolean;
  debit?: Pick<Scheduled, 'date' | 'amount' | 'cancel'>;
}

export interface NewLoan extends LoanTerms {
  owner: Customer;
  /** Who has signed the contract. Defaults to the owner's main holder. */
  holder?: Party;
  /** The type of loan. */
  line: { code: number; name: string };
  /** The account from which the instalments are debited. Undefined if the customer pays them with slips. */
  account?: Account;
  /**
   * Set if the instalments are taken from money that is owed to the customer, before it reaches an account. This is what the
   * contract calls it, for example "Desconto em folha".
   */
  deduction?: string;
  /** The loans that end with this one, so that their instalments are no longer taken. */
  replaces?: Loan[];
  /** What was bought with the loan. `items` is only set if there are several things. */
  purchase?: { name: string; value: number; items?: string[] };
  /**
   * What the bank may do if the account doesn't have enough money. By default it uses the overdraft but doesn't try again later.
   */
  debits?: { usesOverdraft: boolean; paysOverdue: boolean };
  /** The part of the interest that comes back at the end if every instalment was paid on time, in per cent. */
  interestBack?: number;
  /** What secures it, in words for the contract. */
  guarantees?: string[];
  /** Who gets the money, if it isn't the customer. */
  seller?: string;
  /** An id from the feature that made the loan, such as the id of a Pix. */
  reference?: string;
  /** Only needed if the proposal already had a number from `newContract`. */
  contract?: string;
  /** What it pays, as in `Move`. */
  about?: string;
  /** What else whoever signs it for a company has to read. */
  conditions?: string[];
  /** Throws if what it pays can't be paid any more. It's asked while the loan waits for another user's signature. */
  check?(): void;
  /** The start of a sample loan from before the sandbox was started. Instalments that were due since then count as paid. */
  date?: Date;
  /**
   * When the customer has signed, if the bank only pays later, for example because it waits for documents. The loan costs what was
   * signed. Defaults to the loan's `date`.
   */
  signedOn?: Date;
}

export interface Loan extends NewLoan, Ordered, Omit<Quote, 'dues' | 'grace'> {
  holder: Party;
  contract: string;
  date: Date;
  signedOn: Date;
  instalments: Instalment[];
  /** What the customer has paid early to lower all instalments. */
  prepaid?: WholeCents;
  /** `endedAs` and `endedOn` are set if the loan ended before all instalments were paid. */
  endedAs?: 'cancelled' | 'renewed';
  endedOn?: Date;
  /** Change it with `offerPayment` and `withdrawOffer`. */
  offer?: PaymentOffer;
}

/** The loan type of the sample financing, whose bills are in a separate system. */
export const FINANCING_LINE = 2200;
export const USED_VEHICLE_LINE = 2804;
/** The loan type of a rural product note. `reference` is the number of the note. */
export const RURAL_NOTE_LINE = 2301;
/** The loan type of rural credit. Each release is a loan, and `reference` is the number of the contract that it belongs to. */
export const RURAL_LINE = 2300;
/** The number of the loan that a release becomes: contract 60101 has the loans 60101001, 60101002 and so on. */
export const ruralReleaseNumber = (contract: number | string, release: number) => contract + String(release).padStart(3, '0');

/** A slip or charge with which a loan can be paid from outside the account. There is only one at a time. */
export interface PaymentOffer {
  slip?: Slip;
  withdraw(): void;
}

/** Whatever changes a loan also changes its price, so the former one can't be paid any more. */
export function withdrawOffer(loan: Loan): void {
  const { offer } = loan;
  loan.offer = undefined;
  offer?.withdraw();
}

export function offerPayment(loan: Loan, offer: PaymentOffer): void {
  withdrawOffer(loan);
  loan.offer = offer;
}

let contracts = 0;
export const newContract = () => String(880_000 + ++contracts);

/**
 * Creates the contract and schedules the instalments. The caller has to transfer the money, to the customer or whoever it's meant
 * for.
 */
export function lend(clock: Clock, terms: NewLoan): Loan {
  checkAmount(terms.amount);
  if (terms.owner.guardians.length > 0) throw refuse(422, 'O banco só empresta a maiores de 18 anos');
  if (!Number.isInteger(terms.count) || terms.count < 1) throw refuse(422, 'Quantidade de parcelas inválida');
  const { date = clock.now(), signedOn = date, contract = newContract() } = terms;
  if (!terms.date) {
    checkArrears(terms.owner, signedOn);
    checkSalary(terms, signedOn);
  }
  const { dues, grace, ...figures } = quote(terms, signedOn);
  checkAmount(figures.instalment);
  if (!terms.date && daysBetween(dues[0], date) > 0) {
    throw refuseForGood('O dia da primeira parcela já passou', { providencia: 'Faça uma nova simulação.' });
  }
  const { owner, holder = owner.mainHolder, line, amount, about = terms.reference, conditions, check } = terms;
  // The longer the money is lent, the higher the instalments.
  const order = {
    title: line.name,
    amount,
    receiver: owner.mainHolder.name,
    reference: about,
    conditions,
    check,
    lent: terms,
    isForToday: true,
  };
  checkLoan(owner, order, signedOn);
  const regular = dues.map((due) => ({ due, amount: figures.instalment }));
  const instalments = [...(grace ? [{ ...grace, isInterest: true }] : []), ...regular].map(
    (each, passed): Instalment => ({ number: passed + 1, ...each }),
  );
  const loan = { orderedIn: accountInUse(owner), ...terms, ...figures, holder, contract, date, signedOn, instalments };
  for (const instalment of instalments) {
    if (terms.date && instalment.due < clock.now())
      Object.assign(instalment, { paidOn: instalment.due, paid: instalment.amount });
    else planDebit(clock, loan, instalment);
  }
  loan.owner.loans.push(loan);
  return loan;
}

function giveInterestBack(
  clock: Clock,
  { owner, account, orderedIn, instalments, financed, contract, interestBack = 0, prepaid = 0 }: Loan,
) {
  const to = refundedAccountOf(owner, { account, orderedIn });
  const isLate = ({ due, paidOn = due }: Instalment) => daysLate(due, paidOn) > 0;
  if (instalments.some(isLate)) return;
  const interest = addUp(instalments.map(({ paid = 0 }) => paid)) + prepaid - financed;
  const amount = partOf(Math.max(0, interest), interestBack, 100);
  if (to && amount > 0)
    move(clock, { to, amount, date: clock.now(), description: 'Cashback do empréstimo', reference: contract });
}

/** A loan's insurance ends with it. If that is before its time, the rest of the premium comes back. */
function conclude(clock: Clock, loan: Loan) {
  if (isRunning(loan)) return;
  if (!loan.endedAs) giveInterestBack(clock, loan);
  // The other holder of a joint account may have paid the rest.
  ofAllHolders(loan.owner, (owner) => {
    for (const policy of runningPolicies(owner, clock.now())) {
      if (policy.protects !== loan) continue;
      cancelPolicy(clock, policy);
      policy.endsWithLoan = true;
    }
    return [];
  });
}

/** Whether the instalments are taken from a salary, and not from the fund for employees. */
const isFromSalary = ({ deduction }: Pick<Loan, 'deduction'>) => !!deduction && deduction !== FUND_DEDUCTION;

/**
 * The instalments that are kept of a salary: those that have become due since the last one, as long as something is left of it. What has
 * been paid comes first. On a joint account it's the first holder's salary.
 */
export function keptOf(
  owner: Customer,
  { salary, since, until }: { salary: WholeCents; since: Date; until: Date },
): Instalment[] {
  const due = asHolder(0, () => owner.loans)
    .filter(isFromSalary)
    .flatMap(({ endedAs, instalments }) => instalments.filter(({ paidOn, isRepaid }) => (paidOn ? !isRepaid : !endedAs)))
    .filter((instalment) => instalment.due > since && instalment.due <= until)
    .sort((one, other) => Number(!one.paidOn) - Number(!other.paidOn) || +one.due - +other.due);
  return due.filter((_, place) => sumOf(due.slice(0, place + 1)) < salary);
}

/** Loans may take this part of a salary, in per cent. */
const MARGIN = 35;

/** How much a further instalment may take from the salary every month. Undefined if the salary doesn't come to this bank. */
export function payrollMarginOf({ salary, loans }: Customer, replaced: Loan[] = []): number | undefined {
  const next = salary?.next;
  if (!next?.kept) return undefined;
  const running = loans.filter((loan) => isFromSalary(loan) && !replaced.includes(loan));
  const taken = sumOf(running.flatMap((loan) => openInstalments(loan).slice(0, 1)));
  const regular = next.amount + sumOf(next.kept()) - (next.extra ?? 0);
  return Math.max(0, partOf(regular, MARGIN, 100) - taken);
}

/** Whether the salary may pay the instalments. `lend` refuses all other loans, so ask this before the customer signs. */
export const fitsSalary = (terms: NewLoan, signedOn: Date): boolean =>
  !isFromSalary(terms) || quote(terms, signedOn).instalment <= (payrollMarginOf(terms.owner, terms.replaces) ?? Infinity);

export function checkSalary(terms: NewLoan, signedOn: Date): void {
  if (fitsSalary(terms, signedOn)) return;
  throw refuse(422, 'As parcelas não cabem na sua margem', {
    providencia: `Os empréstimos com desconto em folha podem usar até ${MARGIN}% do salário.`,
  });
}

/**
 * Whoever pays the salary keeps the instalment and pays it to the bank. If the salary isn't enough, it's overdue. An employer with an
 * account here pays from there.
 */
function planDeduction(clock: Clock, loan: Loan, instalment: Instalment) {
  const { due: date, amount } = instalment;
  const salary = isFromSalary(loan) ? loan.owner.salary : undefined;
  const isKept = () => instalment.isKept || (salary?.next?.kept?.().some((each) => each === instalment) ?? true);
  function end(isPaid: boolean) {
    instalment.debit = undefined;
    if (!isPaid) return;
    Object.assign(instalment, { paidOn: clock.now(), paid: amount });
    withdrawOffer(loan);
    conclude(clock, loan);
  }
  const from = salary?.next?.from;
  if (!from) {
    const stop = clock.at(date, () => end(isKept()));
    const cancel = () => {
      stop();
      instalment.debit = undefined;
    };
    instalment.debit = { date, amount, cancel };
    return;
  }
  instalment.debit = schedule(clock, {
    ...{ from, amount, date, isAgreed: true, owed: true },
    ...{ description: 'Consignado em folha', counterpart: 'Kovara', reference: loan.contract },
    check() {
      if (!isKept()) throw refuseForGood('O salário não chega para esta parcela');
    },
    onEnd: (ending) => end(ending === 'done'),
  });
}

/**
 * Instalments that are overdue are only debited if the customer has chosen that. The bank then tries every day, from tomorrow on, and the
 * price goes up meanwhile.
 */
function planDebit(clock: Clock, loan: Loan, instalment: Instalment) {
  const { account, deduction, debits, monthlyRate, line, contract: reference } = loan;
  const { due, number } = instalment;
  const now = clock.now();
  // What was due on a Saturday is still on time until Monday, and tried again at once.
  const isOverdue = daysLate(due, now) > 0;
  if (deduction && daysBetween(due, now) <= 0) planDeduction(clock, loan, instalment);
  if (!account || deduction || (isOverdue && !debits?.paysOverdue)) return;
  const owed = (day: Date) => priceOn(day, instalment, monthlyRate);
  const date = isOverdue ? shift(now, 1, 'd') : due;
  const debit = schedule(clock, {
    from: account,
    amount: owed(date),
    date,
    description: `${line.name} ${number}/${loan.instalments.length}`,
    reference,
    isAgreed: true,
    meaning: 'loan',
    sparesOverdraft: debits?.usesOverdraft === false,
    owed: debits?.paysOverdue ? owed : undefined,
    onEnd(ending) {
      instalment.debit = undefined;
      if (ending !== 'done') return;
      Object.assign(instalment, { paidOn: clock.now(), paid: debit.amount });
      withdrawOffer(loan);
      conclude(clock, loan);
    },
  });
  instalment.debit = debit;
}

/** Changes how the instalments are paid from now on: from this account or, if there is none, with slips. */
export function payFrom(clock: Clock, loan: Loan, account?: Account, debits?: NewLoan['debits']): void {
  const open = openInstalments(loan);
  for (const { debit } of open) debit?.cancel();
  Object.assign(loan, { account, debits });
  for (const instalment of open) planDebit(clock, loan, instalment);
}

export const overdueInstalments = (loan: Loan, day: Date) => openInstalments(loan).filter(({ due }) => daysLate(due, day) > 0);

/** In days. */
const LONGEST_DELAY = 30;

/** Customers who have owed an instalment for longer, or a card's invoices, get no new credit, whatever it's for. */
const inArrears = ({ loans, cards }: Customer, today: Date) => ({
  loans: loans.filter((loan) => overdueInstalments(loan, shift(today, -LONGEST_DELAY, 'd')).length > 0),
  cards: cards.filter((card) => isCardInArrears(card, today)),
});

export function isInArrears(customer: Customer, today: Date): boolean {
  const { loans, cards } = inArrears(customer, today);
  return loans.length + cards.length > 0;
}

/**
 * Whatever offers credit calls this, so that customers read the reason instead of finding no offers, and so does whatever grants other
 * credit than a loan.
 */
export function checkArrears(customer: Customer, today: Date): void {
  const { loans, cards } = inArrears(customer, today);
  const owed = [
    { what: 'faturas de cartão', place: 'Faturas', names: cards.map(nameOfCard) },
    { what: 'parcelas de empréstimo', place: 'Meus empréstimos', names: loans.map(({ line }) => line.name) },
  ].filter(({ names }) => names.length > 0);
  if (owed.length === 0) return;
  const where = owed.map(({ place, names }) => `em “${place}” o que venceu de: ${[...new Set(names)].join(', ')}`);
  throw refuse(422, `Você tem ${owed.map(({ what }) => what).join(' e ')} vencidas há mais de um mês`, {
    providencia: `Para ter crédito novo, pague ${where.join('; e ')}.`,
  });
}

/** The refusal of `checkArrears`, for answers that have a member for the reason. */
export function arrearsText(customer: Customer, today: Date): string | undefined {
  const refusal = refusalOf(() => checkArrears(customer, today));
  return refusal && `${refusal.message}. ${refusal.reason.providencia}`;
}

/** What a company has earned in the last three months. New ones have to show first that they can pay their debts. */
export const earnedBy = ({ accounts }: Customer, today: Date): WholeCents =>
  sumOf(
    accounts.flatMap(({ entries }) =>
      entries.filter(({ amount, date, meaning }) => amount > 0 && !meaning && date > shift(today, -3, 'M')),
    ),
  );

function pricesOf({ monthlyRate, instalments: all }: Loan, day: Date, instalments: Instalment[]): number {
  const next = all.find(({ due }) => daysBetween(day, due) >= 0)?.due;
  return addUp(instalments.map((instalment) => priceOn(day, instalment, monthlyRate, next)));
}

/**
 * What it costs to pay these instalments on that day. The default is all open ones. On the day of the signature that is what was financed,
 * less what has already been paid. Because the instalments are rounded, the last one makes up for the cents.
 */
export function debtOf(loan: Loan, day: Date, instalments = openInstalments(loan)): number {
  const { signedOn, faceValue, financed, instalments: all, prepaid = 0 } = loan;
  const isNew = daysBetween(signedOn, day) === 0 && !faceValue;
  const prices = pricesOf(loan, day, instalments);
  if (!isNew || !instalments.includes(all[all.length - 1])) return prices;
  const paid = prepaid + addUp(all.map((each) => each.paid ?? 0));
  return prices + financed - paid - pricesOf(loan, day, openInstalments(loan));
}

/** Either the numbers of the instalments to pay, or an amount by which all open instalments are reduced equally. */
export type Repaying = { loan: Loan /** Undefined if the payment was made with a slip. */; from?: Account } & (
  | { numbers: number[] }
  | { amount: number }
);

/** What is paid, and what it costs today. Refuses if it has been paid meanwhile. */
function chosenBy(paying: Repaying, today: Date) {
  const { loan } = paying;
  const open = openInstalments(loan);
  const chosen = 'numbers' in paying ? open.filter(({ number }) => paying.numbers.includes(number)) : open;
  if (!chosen.length || ('numbers' in paying && chosen.length !== paying.numbers.length)) throw refuseForGood('Parcela já paga');
  const debt = debtOf(loan, today, chosen);
  const amount = 'amount' in paying ? paying.amount : debt;
  checkAmount(amount);
  if (amount > debt) throw refuseForGood('O valor é maior que o saldo devedor');
  return { chosen, debt, amount };
}

/** Pays instalments early or late, at today's price. Returns the amount paid. */
export function repay(clock: Clock, paying: Repaying): number {
  const { loan, from } = paying;
  const today = clock.now();
  const { chosen, debt, amount } = chosenBy(paying, today);
  if (from) {
    const description = `Pagamento ${loan.line.name}`;
    const check = () => void chosenBy(paying, clock.now());
    const effect =
      'numbers' in paying ? `Parcelas pagas: ${paying.numbers.join(', ')}` : 'Diminui o valor das parcelas, com o mesmo prazo';
    // The price of instalments changes every day, and so does what a part of the debt leaves of them.
    const terms = { reference: loan.contract, meaning: 'loan' as const, isForToday: true, check, conditions: [effect] };
    move(clock, { from, amount, date: today, description, ...terms });
  }

  withdrawOffer(loan);
  if (amount < debt) loan.prepaid = (loan.prepaid ?? 0) + amount;
  for (const instalment of chosen) {
    const left = partOf(instalment.amount, debt - amount, debt);
    instalment.debit?.cancel();
    if (left === 0) Object.assign(instalment, { paidOn: today, paid: debtOf(loan, today, [instalment]), isRepaid: true });
    else {
      instalment.amount = left;
      planDebit(clock, loan, instalment);
    }
  }
  conclude(clock, loan);
  return amount;
}

/** The day on which the instalments are due. In shorter months it's an earlier one. */
const dayOf = ({ instalments }: Loan) => Math.max(...instalments.map(({ due }) => due.getDate()));

/** What an instalment would be if it were moved to the end of the loan: a month after the last one, and with interest. */
export function postponed(loan: Loan, { amount, due }: Instalment) {
  const later = onDay(shift(lastDue(loan), 1, 'M'), dayOf(loan));
  return { due: later, amount: grownUntil(later, { amount, due }, loan.monthlyRate) };
}

/** Skips an instalment: the following ones each move up, and the skipped one becomes the last. */
export function postpone(clock: Clock, loan: Loan, number: number): void {
  const moving = openInstalments(loan).filter((instalment) => instalment.number >= number);
  withdrawOffer(loan);
  const places = [...moving.slice(1).map(({ due, amount }) => ({ due, amount })), postponed(loan, moving[0])];
  moving.forEach((instalment, place) => {
    instalment.debit?.cancel();
    planDebit(clock, loan, Object.assign(instalment, places[place]));
  });
}

/** What the open instalments would be if each were due this many months later, with the interest until then. */
export const prolonged = (loan: Loan, months: number) =>
  openInstalments(loan).map((instalment) => {
    const due = onDay(shift(instalment.due, months, 'M'), dayOf(loan));
    return { due, amount: grownUntil(due, instalment, loan.monthlyRate) };
  });

/** Gives the customer more time. */
export function prolong(clock: Clock, loan: Loan, months: number): void {
  const later = prolonged(loan, months);
  withdrawOffer(loan);
  for (const [place, instalment] of openInstalments(loan).entries()) {
    instalment.debit?.cancel();
    planDebit(clock, loan, Object.assign(instalment, later[place]));
  }
}

/** Stops all debits. If money has to be paid to settle the loan, the caller has to transfer it. */
export function endLoan(clock: Clock, loan: Loan, as: NonNullable<Loan['endedAs']>): void {
  if (!isRunning(loan)) throw refuse(422, 'Este empréstimo já foi encerrado');
  for (const { debit } of loan.instalments) debit?.cancel();
  withdrawOffer(loan);
  Object.assign(loan, { endedAs: as, endedOn: clock.now() });
  conclude(clock, loan);
}
