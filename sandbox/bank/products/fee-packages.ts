import type { Account } from '../ledger';
import { nextDebit, onDay, type Plan, type Repeated, repeat } from '../schedule';
import type { World } from '../world';
import { type FeeGroup, type FeePackage, packagesFor } from './fee-list';

interface Contract {
  code: number;
  debitDay: number;
}

/** An account's package, and the one that replaces it next month. */
export interface FeeContract {
  current: Contract;
  charge?: Repeated;
  /** When the latest fee is due, also if the customer has cancelled the package since. No month is paid for twice. */
  latest?: { date: Date };
  next?: Contract & { start: Date; joined: Date; callOff(): void };
  /** How often each group of services was used in the latest month. */
  used?: { month: string; times: Partial<Record<FeeGroup, number>> };
}

const packageOf = ({ owner }: Account, { code }: Contract) =>
  packagesFor(owner).find((each) => each.code === code) ?? packagesFor(owner)[0];

/** The first fee after this moment is that of the package that will be in force on its day. */
function nextFee(account: Account, now: Date): (FeePackage & { date: Date }) | undefined {
  const { current, next, latest } = account.feePackage;
  const date = nextDebit(now, current.debitDay, latest);
  const isReplaced = next && date >= next.start;
  const inForce = packageOf(account, current);
  if (inForce.price > 0 && !isReplaced) return { ...inForce, date };
  if (!next) return undefined;
  const coming = packageOf(account, next);
  const first = onDay(next.start, next.debitDay);
  return coming.price > 0 ? { ...coming, date: first > now ? first : nextDebit(now, next.debitDay) } : undefined;
}

export function planFee({ clock, schedule }: Pick<World, 'clock' | 'schedule'>, account: Account): void {
  const contract = account.feePackage;
  contract.charge?.cancel();
  const scheduleFee = (fee: Plan) => {
    contract.latest = fee;
    return schedule(fee);
  };
  contract.charge = repeat(scheduleFee, (last) => {
    const fee = nextFee(account, last?.date ?? clock.now());
    return (
      fee && { from: account, isAgreed: true, owed: true, amount: fee.price, date: fee.date, description: `Tarifa ${fee.name}` }
    );
  });
}

/** The package starts next month, and replaces one that may already be scheduled. Returns the day on which it starts. */
export function switchPackage(world: Pick<World, 'clock' | 'schedule'>, account: Account, chosen: Contract): Date {
  const { feePackage } = account;
  const joined = world.clock.now();
  const start = new Date(joined.getFullYear(), joined.getMonth() + 1, 1);
  feePackage.next?.callOff();
  const callOff = world.clock.at(start, () => {
    const { code, debitDay } = feePackage.next ?? chosen;
    Object.assign(feePackage, { current: { code, debitDay }, next: undefined });
  });
  feePackage.next = { ...chosen, start, joined, callOff };
  planFee(world, account);
  return start;
}

/** The scheduled package doesn't start. */
export function keepPackage(world: Pick<World, 'clock' | 'schedule'>, account: Account): void {
  account.feePackage.next?.callOff();
  account.feePackage.next = undefined;
  planFee(world, account);
}

export function beginPackage(world: Pick<World, 'clock' | 'schedule'>, account: Account, chosen: Partial<Contract>): void {
  Object.assign(account.feePackage.current, chosen);
  planFee(world, account);
}

/** Counts that the customer uses a service that has a fee. Returns whether the package already pays for it. */
export function countUse(account: Account, group: FeeGroup, now: Date): boolean {
  const { feePackage } = account;
  const month = `${now.getFullYear()}-${now.getMonth()}`;
  if (feePackage.used?.month !== month) feePackage.used = { month, times: {} };
  const { times } = feePackage.used;
  times[group] = (times[group] ?? 0) + 1;
  return times[group] <= (packageOf(account, feePackage.current).includes[group] ?? 0);
}
