import { shift } from '@/core/date/shift';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import { afterBankingDays, firstOfMonth, nextMidnight } from '../days';
import { type Account, move } from '../ledger';
import type { WholeCents } from '../money';
import { refuse } from '../requests/refuse';
import { schedule } from '../schedule';
import { checkDebit, noteDebit } from '../signatures';
import { enter, freeOf, type HoldingMovement, holdingOf, type Investment, isCancellable, sumOf } from './holdings';
import { taxOn } from './income-tax';
import { partOf } from './interest';
import { findProduct, type Product, rateIn } from './investment-products';

export interface Investing {
  product: Product;
  /** The account that the money comes from or goes to. */
  account: Account;
  amount: WholeCents;
  purpose?: string;
  /** The money has just arrived for this from another bank, so it's invested even if the account is overdrawn. */
  isPaidElsewhere?: boolean;
}

/**
 * Adds the yield once a month, on the day of the month on which the investment was made. Only money that was invested for the
 * whole month counts. The price of a share is the same for everybody, so it changes on the first of the month for all of them.
 */
function keepYielding(clock: Clock, owner: Customer, investment: Investment, began: Date, months = 1) {
  const from = shift(began, months - 1, 'M');
  clock.at(shift(began, months, 'M'), () => {
    const date = clock.now();
    const lain =
      investment.kind === 'stocks'
        ? investment.balance
        : Math.min(sumOf(investment.movements.filter((each) => each.date < nextMidnight(from))), investment.balance);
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
    taxOn(amount) {
      return taxOn(this, this.movements, amount, clock.now());
    },
  };
  owner.investments.push(investment);
  keepYielding(clock, owner, investment, product.kind === 'stocks' ? firstOfMonth(date) : date);
  return investment;
}

/** Returns the investment. Its last movement is the new one, which can be cancelled until midnight. */
export function invest(clock: Clock, investing: Investing): Investment {
  const { product, account, amount, purpose, isPaidElsewhere } = investing;
  const date = clock.now();
  const words = { amount, counterpart: product.name, meaning: 'saved' as const };
  const debit = { ...words, from: account, description: 'Aplicação', isAgreed: isPaidElsewhere };
  checkDebit(debit, date);
  move({ ...debit, sparesOverdraft: !isPaidElsewhere, date });
  noteDebit(debit, date);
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

/** When money that is redeemed on this date reaches the account. */
export const paidOutOn = ({ days }: Product, date: Date): Date => afterBankingDays(date, days);

/**
 * The money leaves the investment immediately, and reaches the account some days later, without the income tax on what it has earned.
 * Until then the redemption can be cancelled.
 */
export function redeem(clock: Clock, investing: Investing): HoldingMovement {
  const { product, account, amount } = investing;
  const investment = checkRedemption(investing);
  const date = clock.now();
  const tax = investment.taxOn(amount);
  const payment = {
    to: account,
    amount: amount - tax,
    description: 'Resgate',
    counterpart: product.name,
    meaning: 'saved' as const,
  };
  const movement = { kind: 'redemption', date, amount: -amount, tax, due: paidOutOn(product, date) } as const;
  if (product.days === 0) {
    move({ ...payment, date });
    return enter(account.owner, investment, movement);
  }
  const planned = schedule(clock, { ...payment, date: movement.due });
  return enter(account.owner, investment, { ...movement, undo: { until: planned.date, run: () => planned.cancel() } });
}

export function cancelMovement(clock: Clock, movement: HoldingMovement): void {
  if (!isCancellable(movement, clock.now())) throw refuse(422, 'Esta movimentação não pode mais ser cancelada');
  movement.undo?.run();
  movement.isCancelled = true;
}

/** Changes or removes the purpose of an entire investment. No money is transferred, and past yields remain part of it. */
export function setAside(owner: Customer, investment: Investment, purpose: string | undefined): void {
  // Applications can no longer be cancelled, because that would look for the money under the old purpose.
  for (const movement of investment.movements) if (movement.kind === 'application') movement.undo = undefined;
  const twin = holdingOf(owner, investment, purpose);
  if (twin) {
    twin.movements.push(...investment.movements.splice(0));
    twin.movements.sort((one, other) => one.date.getTime() - other.date.getTime());
    owner.investments.splice(owner.investments.indexOf(investment), 1);
  } else
    Object.assign(investment, { purpose, redemptionCode: purpose ? undefined : findProduct(investment.code).redemptionCode });
}
