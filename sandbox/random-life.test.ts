/*
 * Lets users of four sample customers do random things with loans, cards, investments and other
 * contracts, straight through the bank's own functions. Every step draws a person, an account and
 * an act, runs the act in that person's name and then lets some days pass. Many acts need what
 * earlier ones left behind, such as loans, slips or sales, and do nothing when there is none; the
 * bank may also refuse an act. The problems gathered after a step must be an empty list.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { giveBack } from '@/cards/contestation/sandbox';
import { slipOf } from '@/cards/invoices/model/records/sandbox';
import { isContestable } from '@/cards/purchases/sandbox';
import { issueInstalmentSlip } from '@/credit/repayment/sandbox';
import { issueCharge, type Payment, payCharge, refund, refundable } from '@/payments/checkout/register/sandbox';
import type { PaymentType } from '@/payments/checkout/shared/codes';
import {
  type Account,
  audit,
  bonds,
  type Customer,
  consortium,
  currentAccountOf,
  freeOf,
  investing,
  invoicesOf,
  isRunning,
  openAccount,
  openDues,
  openInstalments,
  packagesFor,
  setAutomaticDebit,
  startSandbox,
  switchPackage,
  type User,
  unsignedFor,
} from '@/sandbox';
import { actFor } from './bank/asking';
import { live } from './bank/audit';
import { runningPolicies } from './bank/products/policies';
import { refusalOf } from './bank/requests/refuse';
import { dice } from './dice';

// Whatever customers do with their contracts, in any order, the bank's records never contradict one another.

const STEPS = 200;
/** The audit is slow, so it only looks after so many steps. */
const AUDITED = 8;

beforeAll(() => void vi.setSystemTime(new Date(2027, 2, 9, 12)));
afterAll(() => void vi.useRealTimers());

test.each([11])('after the random life %i, all records agree', (seed) => {
  const { bank } = startSandbox();
  const { marina, bento, teresa, aurora } = bank.customers;
  // Bento and Clara share an account, and each of them has another one.
  const [bentoAlone, claraAlone] = bento.users.map((holder) => ({ owner: bento, holder }));
  // They get the numbers 90000-1 to 90002-1, each with an overdraft of R$ 1.000,00 and a deposit
  // of R$ 5.000,00.
  for (const [place, whose] of [{ owner: marina }, bentoAlone, claraAlone].entries()) {
    const to = openAccount({ ...whose, branch: '1234-5', number: `9000${place}-1`, overdraft: 100_000 });
    bank.move({ to, amount: 500_000, description: 'Depósito' });
  }
  const { upTo, pick } = dice(seed);
  const done: string[] = [];
  const sales: Payment[] = [];
  // About one time in three the card pays, otherwise the account.
  const payerOf = ({ cards: [card] }: Customer, account: Account) => (upTo(3) === 1 ? { card } : { account });

  /** Each act gets the account in use. */
  const acts: Record<string, (customer: Customer, account: Account) => unknown> = {
    // Lending makes the contract, but the money is moved separately, with the contract as the
    // reference. The amount moved is the one that `lend` returns, not the one from the terms.
    borrow(owner, account) {
      const terms = { amount: 10_000 * upTo(200), count: upTo(14), monthlyRate: 2, isTaxed: true };
      const { amount, contract } = bank.lend({ owner, account, line: { code: 2991, name: 'Crédito' }, ...terms });
      bank.move({ to: account, amount, description: 'Empréstimo', reference: contract });
    },
    // This loan is made with a `deduction` and without an account, so `changeAccount` and
    // `protect` pass over it.
    borrowFromSalary(owner, to) {
      const terms = { deduction: 'Desconto em folha', amount: 10_000 * upTo(90), count: upTo(14), monthlyRate: 2 };
      const { amount, contract } = bank.lend({ owner, line: { code: 2882, name: 'Consignado' }, ...terms });
      bank.move({ to, amount, description: 'Empréstimo', reference: contract });
    },
    changePayer(owner, account) {
      const payments = pick(owner.dues.filter((each) => openDues(each).length > 0));
      if (payments) bank.changePayer(payments, { ...payerOf(owner, account), day: upTo(31) });
    },
    protect(owner, account) {
      const protects = pick(owner.loans.filter((loan) => isRunning(loan) && loan.account));
      const insured = { group: 'credito', product: 'Crédito protegido', plan: '', assistances: [], premiums: [900 * upTo(9)] };
      const coverages = [{ name: 'Morte', amount: 100_000 }];
      if (protects) bank.insure({ owner, ...insured, coverages, payer: payerOf(owner, account), protects });
    },
    repay({ loans }, from) {
      const loan = pick(loans.filter(isRunning));
      const numbers = loan ? openInstalments(loan).map(({ number }) => number) : [];
      // Repays the first of the open instalments: with 4, 5 and 6 open and a draw of 2, numbers 4
      // and 5.
      if (loan) bank.repay({ loan, from, numbers: numbers.slice(0, upTo(numbers.length)) });
    },
    printSlip({ loans }) {
      const loan = pick(loans.filter(isRunning));
      if (loan) issueInstalmentSlip(bank, loan, pick(openInstalments(loan)));
    },
    paySlip(_, account) {
      // Looks through the slips of the whole bank, so one customer may well pay another's
      // instalment. Slips without a contract are left out.
      const slip = pick(
        bank.slips.all.filter(({ contract, state, isCancelled }) => contract && state === 'open' && !isCancelled),
      );
      if (slip) bank.slips.pay({ slip, from: { account } });
    },
    postpone({ loans }) {
      const loan = pick(loans.filter((each) => openInstalments(each).length > 1));
      if (loan) bank.postpone(loan, openInstalments(loan)[0].number);
    },
    changeAccount({ loans }, account) {
      const loan = pick(loans.filter((each) => isRunning(each) && !each.deduction));
      const debits = { usesOverdraft: upTo(2) === 1, paysOverdue: upTo(2) === 1 };
      // Drawing `undefined` hands the bank no account for this loan, which is a case worth having
      // among the others.
      if (loan) bank.payFrom(loan, pick([account, undefined]), debits);
    },
    invest: (_, account) => bank.invest({ product: investing.findProduct('3001'), account, amount: 10_000 * upTo(200) }),
    redeem({ investments }, account) {
      const product = pick(investments.filter((each) => !each.purpose && freeOf(each) > 0));
      if (product) bank.redeem({ product, account, amount: upTo(freeOf(product)) });
    },
    pledge({ investments, loans }) {
      const [investment, loan] = [pick(investments.filter((each) => freeOf(each) > 0)), pick(loans.filter(isRunning))];
      // Written to the investment directly, not through the bank. Drawing the amount from what is
      // still free keeps the pledges within the investment.
      if (investment && loan) investment.pledges.push({ loan, amount: upTo(freeOf(investment)) });
    },
    saveInBond: (owner, account) => bank.openBond({ owner, plan: bonds.findPlan(360), payer: payerOf(owner, account) }),
    // `done` has already grown by this step, so the quota number differs each time: in the very
    // first step it would be 501.
    joinConsortium: (_, account) =>
      bank.joinConsortium({
        ...{ group: 4112, number: 500 + done.length, goods: 'MOTOCICLETA 160', kind: 'motocicleta' },
        ...{ account, instalment: 10_000 * upTo(5), months: 1 + upTo(20) },
      }),
    payQuota({ quotas }) {
      const quota = pick(quotas.filter((each) => consortium.owedOf(each) > 0 && !consortium.isSuspended(each)));
      if (quota) bank.payQuota(quota, upTo(consortium.owedOf(quota)));
    },
    buy: ({ cards: [card] }) => bank.charge({ card, amount: 100 * upTo(300), instalments: upTo(10), description: 'Loja' }),
    buyBread(owner) {
      const [{ name, document }, [account]] = [aurora.mainHolder, aurora.accounts];
      const terms = { name: 'Pão', amount: 100 * upTo(300), kinds: ['CRT', 'PTS'] satisfies PaymentType[] };
      const charge = issueCharge(bank, { receiver: { name, document, account }, ...terms });
      const byCard = { kind: 'CRT', from: { card: owner.cards[0], instalments: upTo(6) } } as const;
      payCharge(bank, { charge, ...(upTo(2) === 1 ? byCard : { kind: 'PTS', from: { pointsOf: owner } }) });
      // Not reached when the payment throws, so a refused sale can't be returned later.
      sales.push(...charge.payments);
    },
    returnBread() {
      const [from] = aurora.accounts;
      const sale = pick(sales.filter((each) => refundable(each) > 0));
      // Aurora's first user gives the refund, whoever the step belongs to.
      if (sale) bank.actAs(aurora.users[0], () => refund(bank, sale, { from, amount: upTo(refundable(sale)) }));
    },
    dispute({ cards: [card] }) {
      const purchase = pick(card.purchases.filter((each) => isContestable(each, bank.clock.now())));
      if (!purchase) return;
      // The dispute is recorded first, so `giveBack` gets a purchase that already carries it.
      purchase.contestation = { protocol: '1', date: bank.clock.now() };
      giveBack(card, purchase, bank);
    },
    payInvoice({ cards: [card] }, from) {
      const invoice = invoicesOf(card, bank.clock.now()).find(({ state, total, paid }) => state !== 'ABERTA' && total > paid);
      if (invoice) bank.payInvoice({ card, due: invoice.due, from });
    },
    scheduleInvoice({ cards: [card] }, account) {
      // Looks for a closed invoice (FECHADA), while `payInvoice` takes one in whatever state but
      // ABERTA. The payment is set for the due date and may cover just a part of the rest.
      const invoice = invoicesOf(card, bank.clock.now()).find(({ state, total, paid }) => state === 'FECHADA' && total > paid);
      if (!invoice) return;
      const { due: date, total, paid } = invoice;
      bank.slips.pay({ slip: slipOf(invoice, bank), from: { account }, date, amount: upTo(total - paid) });
    },
    debitInvoices({ cards: [card] }, debited) {
      const debits = { usesOverdraft: upTo(2) === 1, paysOverdue: upTo(2) === 1 };
      setAutomaticDebit(card, { isDebitedAutomatically: upTo(3) > 1, debited, debits }, bank.clock.now());
    },
    changePackage(owner, account) {
      // With no package to choose from, it falls back to the current one's code, and just the
      // debit day is drawn anew.
      const { code } = pick(packagesFor(owner)) ?? account.feePackage.current;
      switchPackage(bank, account, { code, debitDay: upTo(28) });
    },
    cancelPolicy(owner) {
      const policy = pick(runningPolicies(owner, bank.clock.now()));
      if (policy) bank.cancelPolicy(policy);
    },
    deposit: (_, to) => bank.move({ to, amount: 10_000 * upTo(80), description: 'Depósito' }),
    emptyAccount: (_, from) => upTo(3) === 1 && bank.move({ from, amount: from.balance, description: 'Saque' }),
  };

  // One entry per user, so a customer with two users is drawn twice as often as one with a single
  // user.
  const people = [marina, bento, teresa, aurora].flatMap((customer) => customer.users.map((user) => ({ customer, user })));
  /** What one user of the company may not do alone waits for the other one, who sometimes signs it. */
  function signAfter(user: User) {
    // Takes for granted that the company has a second user.
    const other = aurora.users.find((each) => each !== user) as User;
    const order = pick(unsignedFor(aurora, other));
    // Signs about two times in three. Otherwise the order stays as it is and can be drawn again
    // after a later step.
    if (order && upTo(3) > 1) bank.signOrder(aurora, order, other);
  }
  for (let step = 0; step < STEPS; step += 1) {
    const { customer, user } = pick(people) ?? people[0];
    const [name, act] = pick(Object.entries(acts)) ?? [];
    done.push(`${user.name}: ${name}`);
    // Chosen inside `actAs`, so that the accounts are read in this user's name.
    const chosen = bank.actAs(user, () => pick(customer.accounts));
    actFor({ user, account: chosen }, () => {
      const account = currentAccountOf(customer);
      // A refusal is caught and its result dropped, so the life goes on after it. Without an
      // account nothing is done, though the step still counts.
      if (account) bank.clock.at(bank.clock.now(), () => void refusalOf(() => act?.(customer, account)));
    });
    bank.clock.catchUp();
    if (customer === aurora) refusalOf(() => signAfter(user));
    const problems = live(bank, upTo(10));
    // As many acts as there are between two audits, so the list covers those that may have caused
    // what the audit finds.
    const latest = done.slice(-AUDITED);
    // Audits follow steps 0, 8, 16 and so on up to 192, while `live` reports after each step.
    if (step % AUDITED === 0) problems.push(...audit(bank));
    // The acts appear on both sides to be printed with a failure; the problems alone decide it.
    expect([latest, problems]).toEqual([latest, []]);
  }
});
