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
  /** Counted over all of the customer's investments. */
  number: number;
  kind: 'application' | 'redemption' | 'yield';
  date: Date;
  /** Below zero what was redeemed or lost. */
  amount: number;
  /** When a redemption reaches the account. */
  due?: Date;
  isCancelled?: boolean;
  /** Takes the money back to where it came from, until that moment. */
  undo?: { until: Date; run(): void };
}

/** What a customer has in one product. All amounts are whole cents. */
export interface Investment extends Product {
  /** What it is set aside for, such as a goal. That is a holding of its own, which only its purpose redeems. */
  purpose?: string;
  /** From the oldest to the newest. */
  movements: Movement[];
  readonly balance: number;
  /** What guarantees a loan, for as long as that runs. */
  pledges: { loan: Loan; amount: number }[];
}

export interface Investing {
  product: Product;
  /** Pays, or is paid. */
  account: Account;
  amount: number;
  purpose?: string;
}

export const holdingOf = ({ investments }: Customer, { code }: Pick<Product, 'code'>, purpose?: string) =>
  investments.find((each) => each.code === code && each.purpose === purpose);

export const sumOf = (movements: Pick<Movement, 'amount' | 'isCancelled'>[]) =>
  movements.reduce((sum, { amount, isCancelled }) => (isCancelled ? sum : sum + amount), 0);

export const yieldOf = ({ movements }: Investment) => sumOf(movements.filter(({ kind }) => kind === 'yield'));

/** What may be redeemed or pledged. */
export const freeOf = ({ balance, pledges }: Investment) =>
  pledges.reduce((free, { loan, amount }) => (isRunning(loan) ? free - amount : free), balance);

export const isCancellable = ({ undo, isCancelled }: Movement, now: Date) => !isCancelled && !!undo && now < undo.until;

function enter(owner: Customer, investment: Investment, movement: Omit<Movement, 'number'>): Movement {
  const entered = { ...movement, number: 7001 + owner.investments.reduce((count, { movements }) => count + movements.length, 0) };
  investment.movements.push(entered);
  return entered;
}

/** Once a month, on the day on which it began, what has lain there all the month earns the month's rate. */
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

/** The last movement of what it gives is the application. It can be cancelled on its day. */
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

/** The money leaves the investment now, and reaches the account after the product's days. Until then it can be cancelled. */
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

/** Gives a whole holding another purpose, or none. No money moves, and what it has earned goes with it. */
export function setAside(owner: Customer, investment: Investment, purpose: string | undefined): void {
  // An application is cancelled against the holding that it was made in.
  for (const movement of investment.movements) if (movement.kind === 'application') movement.undo = undefined;
  const twin = holdingOf(owner, investment, purpose);
  if (twin) {
    twin.movements.push(...investment.movements.splice(0));
    twin.movements.sort((one, other) => one.date.getTime() - other.date.getTime());
    owner.investments.splice(owner.investments.indexOf(investment), 1);
  } else
    Object.assign(investment, { purpose, redemptionCode: purpose ? undefined : findProduct(investment.code).redemptionCode });
}
