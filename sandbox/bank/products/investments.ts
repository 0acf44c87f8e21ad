import { shift } from '@/core/date/shift';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import { type Account, move } from '../ledger';
import { refuse } from '../requests/refuse';
import { schedule } from '../schedule';
import { partOf } from './interest';
import { findProduct, type Product, rateIn } from './investment-products';
import { isRunning, type Loan } from './loans';

export interface Movement {
  /** Numbered across all of the customer's investments. */
  number: number;
  kind: 'application' | 'redemption' | 'yield';
  date: Date;
  /** Negative for redemptions and losses. */
  amount: number;
  /** The date on which redeemed money reaches the account. */
  due?: Date;
  isCancelled?: boolean;
  /** Cancels the movement and returns the money. Only possible until the given time. */
  undo?: { until: Date; run(): void };
}

/** A customer's money in one product. All amounts are in cents. */
export interface Investment extends Product {
  /** What the money is saved for, such as a goal. It's a separate investment, which can only be redeemed through the goal. */
  purpose?: string;
  /** Oldest first. */
  movements: Movement[];
  readonly balance: number;
  /** Parts that serve as security for a loan until it has been repaid. */
  pledges: { loan: Loan; amount: number }[];
}

export interface Investing {
  product: Product;
  /** The account that the money comes from or goes to. */
  account: Account;
  amount: number;
  purpose?: string;
}

export const holdingOf = ({ investments }: Customer, { code }: Pick<Product, 'code'>, purpose?: string) =>
  investments.find((each) => each.code === code && each.purpose === purpose);

export const sumOf = (movements: Pick<Movement, 'amount' | 'isCancelled'>[]) =>
  movements.reduce((sum, { amount, isCancelled }) => (isCancelled ? sum : sum + amount), 0);

export const yieldOf = ({ movements }: Investment) => sumOf(movements.filter(({ kind }) => kind === 'yield'));

/** The amount that can be redeemed or used as security. */
export const freeOf = ({ balance, pledges }: Investment) =>
  pledges.reduce((free, { loan, amount }) => (isRunning(loan) ? free - amount : free), balance);

export const isCancellable = ({ undo, isCancelled }: Movement, now: Date) => !isCancelled && !!undo && now < undo.until;

function enter(owner: Customer, investment: Investment, movement: Omit<Movement, 'number'>): Movement {
  const entered = { ...movement, number: 7001 + owner.investments.reduce((count, { movements }) => count + movements.length, 0) };
  investment.movements.push(entered);
  return entered;
}

/**
 * Adds the yield once a month, on the day of the month on which the investment was made. Only money that was invested for the
 * whole month counts.
 */
function keepYielding(clock: Clock, owner: Customer, investment: Investment, began: Date, months = 1) {
  const from = shift(began, months - 1, 'M');
  clock.at(shift(began, months, 'M'), () => {
    const date = clock.now();
    const lain = Math.min(sumOf(investment.movements.filter((each) => each.date <= from)), investment.balance);
    const amount = partOf(lain, rateIn(investment, date), 100);
    if (amount !== 0) enter(owner, investment, { kind: 'yield', date, amount });
    keepYielding(clock, owner, investment, began, months + 1);
  });
}

function begin(clock: Clock, { product, account: { owner }, purpose }: Investing, date: Date): Investment {
  const investment: Investment = {
    ...product,
    ...(purpose && { purpose, redemptionCode: undefined }),
    movements: [],
    pledges: [],
    get balance() {
      return sumOf(this.movements);
    },
  };
  owner.investments.push(investment);
  keepYielding(clock, owner, investment, date);
  return investment;
}

const nextMidnight = (date: Date) => new Date(new Date(date).setHours(24, 0, 0, 0));

/** Returns the investment. Its last movement is the new one, which can be cancelled until midnight. */
export function invest(clock: Clock, investing: Investing): Investment {
  const { product, account, amount, purpose } = investing;
  const date = clock.now();
  const words = { amount, counterpart: product.name };
  move({ ...words, from: account, description: 'Aplicação', sparesOverdraft: true, date });
  const investment = holdingOf(account.owner, product, purpose) ?? begin(clock, investing, date);
  function run() {
    checkRedemption(investing);
    move({ ...words, to: account, description: 'Aplicação cancelada', date: clock.now() });
  }
  enter(account.owner, investment, { kind: 'application', date, amount, undo: { until: nextMidnight(date), run } });
  return investment;
}

export function checkRedemption({ product, account, amount, purpose }: Investing): Investment {
  const investment = holdingOf(account.owner, product, purpose);
  if (!(amount > 0)) throw refuse(422, 'Valor inválido');
  if (!investment || investment.balance < amount) throw refuse(422, 'Valor acima do que está aplicado');
  if (freeOf(investment) < amount) throw refuse(422, 'Este valor é garantia de um empréstimo');
  return investment;
}

/**
 * The money leaves the investment immediately and reaches the account after the number of days set by the product. Until then the
 * redemption can be cancelled.
 */
export function redeem(clock: Clock, investing: Investing): Movement {
  const { product, account, amount } = investing;
  const investment = checkRedemption(investing);
  const date = clock.now();
  const payment = { to: account, amount, description: 'Resgate', counterpart: product.name };
  const movement = { kind: 'redemption', date, amount: -amount, due: shift(date, product.days, 'd') } as const;
  if (product.days === 0) {
    move({ ...payment, date });
    return enter(account.owner, investment, movement);
  }
  const planned = schedule(clock, { ...payment, date: movement.due });
  return enter(account.owner, investment, { ...movement, undo: { until: planned.date, run: () => planned.cancel() } });
}

export function cancelMovement(clock: Clock, movement: Movement): void {
  if (!isCancellable(movement, clock.now())) throw refuse(422, 'Esta movimentação não pode mais ser cancelada');
  movement.undo?.run();
  movement.isCancelled = true;
}

/** Changes or removes the purpose of an entire investment. No money is transferred, and past yields remain part of it. */
export function setAside(owner: Customer, investment: Investment, purpose: string | undefined): void {
  // These can no longer be cancelled, because that would look for the money under the old purpose.
  for (const movement of investment.movements) if (movement.kind === 'application') movement.undo = undefined;
  const twin = holdingOf(owner, investment, purpose);
  if (twin) {
    twin.movements.push(...investment.movements.splice(0));
    twin.movements.sort((one, other) => one.date.getTime() - other.date.getTime());
    owner.investments.splice(owner.investments.indexOf(investment), 1);
  } else
    Object.assign(investment, { purpose, redemptionCode: purpose ? undefined : findProduct(investment.code).redemptionCode });
}
