import { ofAllHolders } from '../asking';
import type { Customer } from '../customers';
import type { WholeCents } from '../money';
import { isRunning } from './instalments';
import type { Product } from './investment-products';
import type { Loan } from './loans';

export interface HoldingMovement {
  /** Numbered across all investments of the account's holders. */
  number: number;
  kind: 'application' | 'redemption' | 'yield';
  date: Date;
  /** Negative for redemptions and losses. */
  amount: WholeCents;
  /** The date on which redeemed money reaches the account. */
  due?: Date;
  /** The income tax that the bank has kept of what was redeemed. */
  tax?: WholeCents;
  isCancelled?: boolean;
  /** Cancels the movement and returns the money. Only possible until the given time. */
  undo?: { until: Date; run(): void };
}

/** A customer's money in one product. All amounts are in cents. */
export interface Investment extends Product {
  /** What the money is saved for, such as a goal. It's a separate investment, which can only be redeemed through the goal. */
  purpose?: string;
  /** Oldest first. */
  movements: HoldingMovement[];
  readonly balance: number;
  /** The income tax that the bank keeps if this amount is redeemed now. */
  taxOn(amount: WholeCents): WholeCents;
  /** Parts that serve as security for a loan until it has been repaid. */
  pledges: { loan: Loan; amount: number }[];
}

export const holdingOf = ({ investments }: Customer, { code }: Pick<Product, 'code'>, purpose?: string) =>
  investments.find((each) => each.code === code && each.purpose === purpose);

export const sumOf = (movements: Pick<HoldingMovement, 'amount' | 'isCancelled'>[]) =>
  movements.reduce((sum, { amount, isCancelled }) => (isCancelled ? sum : sum + amount), 0);

export const yieldOf = ({ movements }: Investment) => sumOf(movements.filter(({ kind }) => kind === 'yield'));

/** The amount that can be redeemed or used as security. */
export const freeOf = ({ balance, pledges }: Investment) =>
  pledges.reduce((free, { loan, amount }) => (isRunning(loan) ? free - amount : free), balance);

/** What reaches the account if everything that is free is redeemed now. */
export const payoutOf = (investment: Investment): WholeCents => freeOf(investment) - investment.taxOn(freeOf(investment));

/** How much has to be redeemed now for this amount to reach the account. */
export function grossFor(investment: Investment, wanted: WholeCents): WholeCents {
  const missingOf = (redeemed: WholeCents) => wanted - (redeemed - investment.taxOn(redeemed));
  let gross = wanted;
  for (let missing = missingOf(gross); missing > 0; missing = missingOf(gross)) gross += missing;
  return gross;
}

/**
 * The investments that the bank redeems when the account runs short, in this order: first the one that collects unused money
 * every day, then those that the customer has chosen.
 */
export const reservesOf = ({ investments, redemptionOrder }: Customer) =>
  [SWEEP, ...redemptionOrder.filter((code) => code !== SWEEP)].flatMap((code) =>
    investments.filter(({ redemptionCode }) => redemptionCode === code),
  );
const SWEEP = '105';

export const isCancellable = ({ undo, isCancelled }: HoldingMovement, now: Date) => !isCancelled && !!undo && now < undo.until;

export function enter(owner: Customer, investment: Investment, movement: Omit<HoldingMovement, 'number'>): HoldingMovement {
  const all = ofAllHolders(owner, ({ investments }) => investments);
  const entered = { ...movement, number: 7001 + all.reduce((count, { movements }) => count + movements.length, 0) };
  investment.movements.push(entered);
  return entered;
}
