import { actAs, actor, askingUser, forAsker, sender } from './asking';
import { type Clock, createClock } from './clock';
import { type Customer, type Party, partyOf, type User } from './customers';
import type { Account, Move } from './ledger';
import { move } from './paying';
import { type Bond, type BondTerms, openBond } from './products/bonds';
import { type Levy, levy, type Purchase, type Reversal, reverse } from './products/cards';
import { changeAmounts, changePayer, type Dues, type Payer, resumeDues } from './products/dues';
import type { HoldingMovement, Investment } from './products/holdings';
import { cancelMovement, type Investing, invest, redeem } from './products/investments';
import { creditInvoice, type Paying, payInvoice } from './products/invoices';
import { type Loan, lend, type NewLoan, payFrom, postpone, prolong, type Repaying, repay } from './products/loans';
import { type HeldPlan, openPlan, type PlanTerms } from './products/pensions';
import { beginCover, cancelPolicy, endPolicy, insure, type Policy, type PolicyTerms } from './products/policies';
import { type Charge, charge } from './products/purchases';
import { type Bid, joinConsortium, payBid, payQuota, type Quota, type QuotaTerms } from './products/quotas';
import { type Plan, type Scheduled, schedule } from './schedule';
import { actLater, type GivenOrder, giveOrder, signOrder, type Undoing, type Unsigned } from './signatures';
import { remember } from './undo';

/**
 * Everything that can be done with money. It all uses the same clock. If the bank refuses something, it throws and nothing has
 * changed.
 */
export interface World extends Undoing {
  clock: Clock;
  /** Everything that an undo has to reach, besides the clock. */
  contents: object[];
  /** Carries out what this user has asked for. Money that is sent meanwhile comes from them. */
  actAs<T>(user: User | undefined, act: () => T): T;
  /** Carries out what a second user of the company has signed too. */
  signedByTwo<T>(act: () => T): T;
  /**
   * Carries out an order, or leaves it to another user of the company if two have to sign it. In that case it returns the waiting
   * order, and `carryOut` runs later. So put everything into `carryOut` that has to be true on that day, such as limits.
   */
  giveOrder(customer: Customer, order: GivenOrder, carryOut: () => unknown): Unsigned | undefined;
  /** Adds this user's signature to an order that waits. If it was the last one, the order is carried out. */
  signOrder(customer: Customer, order: Unsigned, user: User): unknown;
  actor(): User | undefined;
  /** Who signs for this customer: the user who is asking or, if it's somebody else or nobody, the main holder. */
  signerOf(customer: Customer): Party;
  move(move: Move): void;
  schedule(plan: Plan): Scheduled;
  charge(charge: Charge): Purchase;
  levy(levy: Levy): Purchase;
  reverse(reversal: Reversal): void;
  payInvoice(paying: Paying): void;
  creditInvoice(payment: Parameters<typeof creditInvoice>[1]): void;
  lend(loan: NewLoan): Loan;
  repay(paying: Repaying): number;
  postpone(loan: Loan, number: number): void;
  prolong(loan: Loan, months: number): void;
  payFrom(loan: Loan, account?: Account, debits?: Loan['debits']): void;
  invest(investing: Investing): Investment;
  redeem(investing: Investing): HoldingMovement;
  cancelMovement(movement: HoldingMovement): void;
  insure(terms: PolicyTerms): Policy;
  beginCover(policy: Policy): void;
  endPolicy(policy: Policy): void;
  cancelPolicy(policy: Policy, to?: Account): number;
  openBond(terms: BondTerms): Bond;
  openPlan(terms: PlanTerms): HeldPlan;
  changePayer(dues: Dues, payer: Payer): void;
  changeAmounts(dues: Dues, amounts: number[]): void;
  resumeDues(dues: Dues): void;
  joinConsortium(terms: QuotaTerms): Quota;
  payBid(quota: Quota, bid: Bid): void;
  /** Pays instalments of the quota early. */
  payQuota(quota: Quota, amount: number): void;
}

export function createWorld(): World {
  const clock = createClock();
  const { at } = clock;
  // What somebody has asked for is still theirs if the bank only does it later.
  clock.at = (moment, job) =>
    at(
      moment,
      forAsker(() => actLater(world, job)),
    );
  function signerOf(customer: Customer): Party {
    const user = askingUser(customer);
    return user ? partyOf(customer, user) : customer.mainHolder;
  }
  const world: World = {
    clock,
    contents: [],
    rememberAll: (...more) => remember(clock, ...world.contents, ...more),
    actAs: (user, act) => actAs(user, act),
    signedByTwo: (act) => actAs(actor(), act, true),
    giveOrder: (customer, order, carryOut) => giveOrder(world, customer, order, carryOut),
    signOrder: (customer, order, user) => signOrder(world, customer, order, user),
    actor,
    signerOf,
    move: (order) => move(clock, { ...sender(), ...order, date: clock.now() }),
    schedule: (plan) => schedule(clock, { ...sender(), ...plan }),
    charge: (bought) => charge(clock, bought),
    levy: (asked) => levy(clock, asked),
    reverse: (reversal) => reverse(clock, reversal),
    payInvoice: (paying) => payInvoice(clock, paying),
    creditInvoice: (payment) => creditInvoice(clock, payment),
    lend: (loan) => lend(clock, { holder: signerOf(loan.owner), ...loan }),
    repay: (paying) => repay(clock, paying),
    postpone: (loan, number) => postpone(clock, loan, number),
    prolong: (loan, months) => prolong(clock, loan, months),
    payFrom: (loan, account, debits) => payFrom(clock, loan, account, debits),
    invest: (investing) => invest(clock, investing),
    redeem: (investing) => redeem(clock, investing),
    cancelMovement: (movement) => cancelMovement(clock, movement),
    insure: (terms) => insure(clock, { holder: signerOf(terms.owner), ...terms }),
    beginCover: (policy) => beginCover(clock, policy),
    endPolicy: (policy) => endPolicy(clock, policy),
    cancelPolicy: (policy, to) => cancelPolicy(clock, policy, to),
    openBond: (terms) => openBond(clock, terms),
    openPlan: (terms) => openPlan(clock, terms),
    changePayer: (dues, payer) => changePayer(clock, dues, payer),
    changeAmounts: (dues, amounts) => changeAmounts(clock, dues, amounts),
    resumeDues: (dues) => resumeDues(clock, dues),
    joinConsortium: (terms) => joinConsortium(clock, terms),
    payBid: (quota, bid) => payBid(clock, quota, bid),
    payQuota: (quota, amount) => payQuota(clock, quota, amount),
  };
  return world;
}
