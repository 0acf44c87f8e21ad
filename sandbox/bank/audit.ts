import { daysLate } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { ofAllHolders } from './asking';
import type { Bank } from './bank';
import { type Customer, partyOf } from './customers';
import { type Account, accountName, type Entry, seenFrom, usersOf } from './ledger';
import { addUp, sumOf, writeMoney } from './money';
import { type Dues, isStopped, openDues, paidDues } from './products/dues';
import { packagesFor } from './products/fee-list';
import { freeOf } from './products/holdings';
import { isRunning, openInstalments } from './products/instalments';
import { priceOn } from './products/interest';
import { invoiceDebits, invoicesOf } from './products/invoices';
import { debtOf, type Instalment, type Loan } from './products/loans';
import { bidDebits } from './products/quotas';
import { isAccepted } from './products/slips';
import type { Scheduled } from './schedule';

// What must hold between the bank's records at any moment, whatever customers have done. Tests that let time pass check it with `audit`
// and `live`. Each line that these return is a contradiction.

interface Books {
  bank: Bank;
  now: Date;
  accounts: Account[];
  /** What has left an account or will leave it, by reference. */
  debits: Map<string | undefined, Entry[]>;
  plans: Map<string | undefined, Scheduled[]>;
}

function groupBy<T, Key>(list: T[], keyOf: (each: T) => Key): Map<Key, T[]> {
  const groups = new Map<Key, T[]>();
  for (const each of list) {
    const key = keyOf(each);
    const group = groups.get(key);
    if (group) group.push(each);
    else groups.set(key, [each]);
  }
  return groups;
}

function open(bank: Bank): Books {
  bank.clock.catchUp();
  const accounts = Object.values(bank.customers).flatMap((customer) => [
    ...customer.accounts,
    ...ofAllHolders(customer, ({ otherAccounts }) => otherAccounts),
  ]);
  const debits = accounts.flatMap(({ entries }) => entries.filter(({ amount }) => amount < 0));
  const plans = accounts.flatMap((account) => account.scheduled.filter(({ from }) => from === account));
  const byReference = <T extends { reference?: string }>(list: T[]) => groupBy(list, ({ reference }) => reference);
  return { bank, now: bank.clock.now(), accounts, debits: byReference(debits), plans: byReference(plans) };
}

const nameOf = (account: Account) => `${account.owner.mainHolder.name} ${accountName(account)}`;
const wordsOf = ({ description, amount, date }: Pick<Entry, 'description' | 'amount' | 'date'>) =>
  `“${description}”, ${writeMoney(amount)} on ${date.toDateString()}`;
/** The sum of these debits, without a minus. */
const paidBy = (debits: Entry[] = []) => -sumOf(debits);
/** The clock goes on while an order is carried out. */
const isAtOnce = (one: Date, other: Date) => Math.abs(+one - +other) < 1000;
const same = (one: string[], other: string[]) => String(one.toSorted()) === String(other.toSorted());

/** Every balance is the sum of its entries. */
function* auditAccount(account: Account, now: Date): Iterable<string> {
  let balance = 0;
  let last: Entry | undefined;
  for (const entry of account.entries) {
    balance += entry.amount;
    if (entry.balance !== balance) yield `the balance after ${wordsOf(entry)} isn't the sum of the entries`;
    if (last && entry.date < last.date) yield `${wordsOf(entry)} comes after a later entry`;
    last = entry;
  }
  if (balance < -account.overdraft) yield `${writeMoney(balance)} is more than the overdraft`;
  for (const plan of account.scheduled) if (plan.date < now) yield `${wordsOf(plan)} is still scheduled`;
}

/** What left an account for a customer of the bank has arrived at one of their accounts, and nobody gets back more than they have paid. */
function* auditMovements({ accounts, debits }: Books): Iterable<string> {
  const sides = groupBy(
    accounts.flatMap((account) => account.entries.map((entry) => ({ account, entry }))),
    ({ entry }) => entry.id,
  );
  // Other currencies are exchanged, so they arrive as another amount.
  const inCurrency = (holder: string, { currency }: Account) => `${holder} ${currency}`.toLowerCase();
  const holders = new Set(
    accounts.flatMap((account) => usersOf(account).map((user) => inCurrency(partyOf(account.owner, user).name, account))),
  );
  const returned = new Map<string, number>();
  for (const [{ account, entry }, other] of sides.values()) {
    const { amount, counterpart = '', meaning, reference, isElsewhere } = entry;
    if (other && amount !== -other.entry.amount)
      yield `${nameOf(account)}: ${wordsOf(entry)} isn't what ${nameOf(other.account)} got`;
    if (!other && !isElsewhere && holders.has(inCurrency(counterpart, account)) && amount < 0 && meaning !== 'refund')
      yield `${nameOf(account)}: ${wordsOf(entry)} never reached ${counterpart}`;
    if (reference && meaning === 'refund' && amount > 0) returned.set(reference, (returned.get(reference) ?? 0) + amount);
  }
  for (const [reference, back] of returned) {
    const paid = paidBy(debits.get(reference)?.filter(({ meaning }) => meaning !== 'refund'));
    if (paid > 0 && back > paid) yield `${reference}: ${writeMoney(back)} came back, but only ${writeMoney(paid)} was paid`;
  }
}

/** What was paid for a contract is what left the accounts, and the next payments are among the future entries. */
function* auditDues({ now, debits, plans }: Books, dues: Dues): Iterable<string> {
  const { payer, reference, description, list, awaitsFirst, isFirstPaid } = dues;
  if (awaitsFirst || payer.elsewhere) return;
  const coming = isStopped(dues) ? [] : openDues(dues);
  for (const { date } of coming) if (date < now) yield `the payment of ${date.toDateString()} was neither made nor refused`;

  const isForThis = (each: { description: string }) => each.description === description;
  const late = list.filter(({ isMissed, callOff }) => isMissed && callOff);
  const wanted = payer.account && !payer.card ? [...late, ...coming.slice(0, 1)] : [];
  const planned = plans.get(reference)?.filter(isForThis) ?? [];
  if (
    !same(
      wanted.map(({ amount }) => String(amount)),
      planned.map(({ amount }) => String(amount)),
    )
  ) {
    yield `${planned.length} debits are planned instead of ${wanted.length}, or others`;
  }

  const debited = paidBy(debits.get(reference)?.filter(isForThis));
  const paid = sumOf(paidDues(dues).filter(({ purchase }) => !purchase));
  // The first payment may have been made in another way.
  if (debited !== paid && !(isFirstPaid && debited === paid - list[0].amount)) {
    yield `${writeMoney(debited)} was debited, but ${writeMoney(paid)} counts as paid`;
  }
}

function* auditContracts(books: Books, customer: Customer): Iterable<string> {
  const { dues, policies, bonds, pensionPlans, quotas, homes, investments } = customer;
  for (const each of dues)
    for (const problem of auditDues(books, each)) yield `${each.description} ${each.reference}: ${problem}`;
  const owned = new Set([...policies, ...bonds, ...pensionPlans, ...quotas, ...homes].map(({ payments }) => payments));
  for (const each of dues) if (!owned.has(each)) yield `${each.description} ${each.reference}: nobody has this contract`;

  for (const { product, id, payments, ends, awaits, coverages } of policies) {
    if (!awaits && ends <= books.now && openDues(payments).length > 0) yield `${product} ${id} has ended, but has to be paid`;
    if (coverages.some(({ amount, paidOut = 0 }) => paidOut > amount)) yield `${product} ${id} has paid more than it insures`;
  }
  for (const { id, ended, saved, payments } of bonds) {
    if (saved < 0 || (ended && (saved > 0 || openDues(payments).length > 0))) yield `bond ${id} has ended, but isn't empty`;
  }
  for (const investment of investments) {
    if (investment.balance < 0 || freeOf(investment) < 0) yield `${investment.name}: more was redeemed or pledged than invested`;
  }
}

/** What was borrowed is repaid with interest: neither more nor less, and only while something is owed. */
function* auditLoan({ bank, now, debits, plans }: Books, loan: Loan): Iterable<string> {
  const { contract, account, deduction, instalments, debits: agreed, monthlyRate, signedOn, financed, prepaid = 0 } = loan;
  const planned = plans.get(contract)?.filter(({ meaning }) => meaning === 'loan') ?? [];
  const isDebited = account !== undefined && !deduction;
  // What was due on a Saturday can still be paid on Monday.
  const tomorrow = shift(now, 1, 'd');
  const isTried = ({ due }: Instalment) => daysLate(due, tomorrow) <= 0 || agreed?.paysOverdue;
  const wanted = isDebited ? openInstalments(loan).filter(isTried) : [];
  const known = new Set<unknown>(planned);
  // What is overdue is tried again tomorrow.
  const isPlanned = ({ debit, due }: Instalment) => debit && known.has(debit) && (due < now || +debit.date === +due);
  if (planned.length !== wanted.length || !wanted.every(isPlanned)) {
    yield `${planned.length} debits are planned instead of ${wanted.length}, or on other days`;
  }
  if (!isRunning(loan) && instalments.some(({ debit }) => debit)) yield 'it has ended, but will still be debited';

  const slips = bank.slips.all.filter((slip) => slip.contract === contract);
  for (const slip of slips) {
    const isPayable = slip.state !== 'paid' && isAccepted(slip, now);
    if (isPayable && bank.slips.priceOn(slip).total > (isRunning(loan) ? debtOf(loan, now) : 0))
      yield 'somebody can pay more by slip than is owed';
  }

  const made = debits.get(contract) ?? [];
  const moved =
    paidBy(made) + addUp(slips.flatMap(({ payments }) => payments.flatMap((each) => (each.isScheduled ? [] : each.amount))));
  const counted = prepaid + addUp(instalments.map(({ paid = 0 }) => paid));
  if (!loan.endedAs && moved > counted) yield `${writeMoney(moved)} was paid, but only ${writeMoney(counted)} counts`;
  for (const { number, paidOn, paid = 0, isRepaid } of instalments) {
    if (!isDebited || isRepaid || !paidOn || paidOn < bank.startedOn) continue;
    if (!made.some((entry) => isAtOnce(entry.date, paidOn) && entry.amount === -paid))
      yield `nobody has paid instalment ${number}`;
  }

  // Fines and early payments aside, all instalments together are worth on the first day what was borrowed.
  if (loan.endedAs || loan.faceValue || prepaid > 0) return;
  const worth = addUp(
    instalments.map(({ due, amount, paid, paidOn = due }) =>
      priceOn(signedOn, paid !== undefined && paidOn < due ? { due: paidOn, amount: paid } : { due, amount }, monthlyRate),
    ),
  );
  if (Math.abs(worth - financed) > financed / 200 + instalments.length) {
    yield `${writeMoney(financed)} was borrowed, but ${writeMoney(worth)} is repaid`;
  }
}

/** The invoices contain what the limit lacks, every payment has reached them, and nobody gets back more than they have bought. */
function* auditCards({ now, debits }: Books, { cards }: Customer): Iterable<string> {
  for (const card of cards) {
    for (const [reference, purchases] of groupBy(card.purchases, (purchase) => purchase.reference)) {
      // The bank's own charges and discounts have the card's number.
      if (reference && reference !== card.id && sumOf(purchases) < 0)
        yield `${card.name}: more was refunded of ${reference} than bought`;
    }
    if (!card.limit && card.available !== 0)
      yield `${card.name}: it has no invoices, but there is a balance of ${writeMoney(card.available)}`;
    if (!card.limit) continue;
    const owed = addUp(invoicesOf(card, now).map(({ total, paid, carriedOn }) => (carriedOn ? 0 : total - paid)));
    const used = card.limit - card.available;
    if (owed !== used)
      yield `${card.name}: the invoices contain ${writeMoney(owed)}, but ${writeMoney(used)} of the limit is used`;
    for (const { date, amount, meaning } of debits.get(card.id) ?? []) {
      const isCounted = card.payments.some((payment) => isAtOnce(payment.date, date) && payment.amount === -amount);
      if (meaning === 'invoice' && !isCounted) yield `${card.name}: ${writeMoney(amount)} hasn't reached the invoice`;
    }
  }
}

/** One fee a month for the package that the account has. */
function* auditFees(_: Books, customer: Customer): Iterable<string> {
  const packages = packagesFor(customer);
  const isFee = ({ description, isLate }: Scheduled) => !isLate && packages.some(({ name }) => description === `Tarifa ${name}`);
  for (const { feePackage, scheduled, number } of customer.accounts) {
    const { length } = scheduled.filter(isFee);
    const price = packages.find(({ code }) => code === feePackage.current.code)?.price ?? 0;
    if (length > 1 || (price > 0 && !feePackage.next && length === 0)) yield `${number}: ${length} fees are planned`;
  }
  if (customer.points < 0) yield 'less than no points';
}

/** Slips are paid once, and the money reaches whoever has issued them. */
function* auditSlips({ bank }: Books): Iterable<string> {
  for (const { payments, isCancelled, issuer, barCode, amount } of bank.slips.all) {
    const name = `slip of ${issuer.name} about ${writeMoney(amount)}`;
    const made = payments.filter(({ isScheduled }) => !isScheduled);
    if (isCancelled && made.length < payments.length) yield `${name}: it was cancelled, but will be paid`;
    const got = issuer.account?.entries.filter((entry) => entry.reference === barCode && entry.amount > 0);
    if (got && sumOf(got) !== sumOf(made))
      yield `${name}: ${writeMoney(sumOf(made))} was paid, but ${writeMoney(sumOf(got))} arrived`;
  }
}

/** Payments only say which contract they are for by its number. */
function* auditNumbers({ bank }: Books): Iterable<string> {
  const contracts = Object.values(bank.customers).flatMap((customer) => ofAllHolders(customer, ({ dues }) => dues));
  for (const [number, found] of groupBy(contracts, ({ reference }) => reference))
    if (found.length > 1) yield `${found.length} contracts have the number ${number}`;
}

export function audit(bank: Bank): string[] {
  const books = open(bank);
  const ofOne = (customer: Customer) =>
    [
      ...auditContracts(books, customer),
      ...customer.loans.flatMap((loan) =>
        [...auditLoan(books, loan)].map((problem) => `${loan.line.name} ${loan.contract}: ${problem}`),
      ),
      ...auditCards(books, customer),
      ...auditFees(books, customer),
    ].map((problem) => `${customer.mainHolder.name}, ${problem}`);
  return [
    ...books.accounts.flatMap((account) =>
      [...auditAccount(account, books.now)].map((problem) => `${nameOf(account)}: ${problem}`),
    ),
    ...auditMovements(books),
    ...auditSlips(books),
    ...auditNumbers(books),
    ...Object.values(bank.customers).flatMap((customer) => ofAllHolders(customer, ofOne)),
  ];
}

/** What the bank itself only knows on the day, and what a dispute takes back, which was blocked before. */
const isSudden = ({ description, meaning }: Entry) => meaning === 'refund' || description.endsWith('cheque especial');

const keyOf = ({ description, amount, reference }: Pick<Entry, 'description' | 'amount' | 'reference'>) =>
  [description, Math.abs(amount), reference].join(' ');

/**
 * If a part of an invoice that the customer has scheduled isn't paid, the automatic debit takes it too. Together, no more leaves the
 * account than was announced for that day.
 */
const invoicesInFull = <T extends Pick<Entry, 'amount' | 'reference'>>(planned: T[], refused: Scheduled[]) =>
  planned.map((debit) => {
    const parts = refused.filter(({ invoice }) => invoice?.startsWith(`${debit.reference}-`));
    return { ...debit, amount: debit.amount - sumOf(parts) };
  });

/**
 * Lets days pass in which nobody uses the bank. Returns the debits that customers couldn't see among their future entries on the day
 * before, and the future entries, also of money that arrives, that were neither made as announced nor refused.
 */
export function live(bank: Bank, days: number): string[] {
  const problems: string[] = [];
  for (let day = 0; day < days; day += 1) {
    const before = Object.values(bank.customers)
      .flatMap(({ accounts }) => accounts)
      .map((account) => ({
        account,
        made: account.entries.length,
        refused: account.refused.length,
        bids: bidDebits(account),
        planned: [
          ...account.scheduled.map((plan) => ({ ...plan, ...seenFrom(account, plan) })),
          ...invoiceDebits(account, bank.clock.now()).map((debit) => ({ ...debit, amount: -debit.amount })),
        ],
      }));
    bank.clock.advance(1);
    const now = bank.clock.now();
    for (const { account, made, refused, bids, planned } of before) {
      const entries = account.entries.slice(made);
      const due = invoicesInFull(planned, account.refused.slice(refused));
      const known = new Set([...due, ...bids].map(keyOf));
      const ended = new Set([...entries, ...account.refused.slice(refused)].map(keyOf));
      for (const entry of entries) {
        if (entry.amount < 0 && !isSudden(entry) && !known.has(keyOf(entry)))
          problems.push(`${nameOf(account)}: nobody could expect ${wordsOf(entry)}`);
      }
      for (const plan of due) {
        const isTriedAgain = [...account.scheduled, ...invoiceDebits(account, now)].some(({ id }) => id === plan.id);
        // Customers only learn about the first refusal. After the last one, the next invoice contains what is left.
        const isLeft = plan.isLate && plan.meaning === 'invoice' && account.balance + plan.amount < 0;
        // A transfer between two accounts of a customer is refused on the one that pays.
        const isRefused = plan.from?.refused.some(({ id }) => id === plan.id);
        if (plan.date <= now && !isTriedAgain && !isLeft && !isRefused && !ended.has(keyOf(plan)))
          problems.push(`${nameOf(account)}: ${wordsOf(plan)} was neither made nor refused`);
      }
    }
  }
  return problems;
}
