import type { Customer } from '../customers';
import type { Account } from '../ledger';
import { nextDebit, onDay, type Plan, type Repeated, repeat } from '../schedule';
import type { World } from '../world';

/** The groups of services that have fees, by number. */
const groups = ['Saques', 'Transferências', 'Boletos', 'Extratos impressos', 'Cheques', 'Folha de pagamento'] as const;
export type FeeGroup = (typeof groups)[number];

export interface FeePackage {
  code: number;
  name: string;
  /** Monthly, in cents. */
  price: number;
  /** The number of free uses per month. */
  includes: Partial<Record<FeeGroup, number>>;
}

export const WITHOUT_LIMIT = 9999;

/** The first package of each list is free. Customers who haven't chosen another one have it. */
export const feePackages: Record<'PF' | 'PJ', FeePackage[]> = {
  PF: [
    { code: 0, name: 'Serviços essenciais', price: 0, includes: { Saques: 4, Transferências: 2, 'Extratos impressos': 2 } },
    { code: 101, name: 'Pacote Simples', price: 1490, includes: { Saques: 6, Transferências: 8, Boletos: 10, Cheques: 5 } },
    {
      code: 102,
      name: 'Pacote Completo',
      price: 3290,
      includes: { Saques: 12, Transferências: 30, Boletos: WITHOUT_LIMIT, 'Extratos impressos': 4, Cheques: 10 },
    },
    {
      code: 103,
      name: 'Pacote Total',
      price: 5490,
      includes: {
        Saques: WITHOUT_LIMIT,
        Transferências: WITHOUT_LIMIT,
        Boletos: WITHOUT_LIMIT,
        'Extratos impressos': 8,
        Cheques: 20,
      },
    },
  ],
  PJ: [
    { code: 1000, name: 'Sem pacote', price: 0, includes: { Transferências: 0, Boletos: 0, 'Extratos impressos': 1 } },
    { code: 1001, name: 'Essencial', price: 2990, includes: { Transferências: 5, Boletos: 10 } },
    {
      code: 1002,
      name: 'Completo',
      price: 7990,
      includes: { Transferências: 20, Boletos: 50, 'Folha de pagamento': WITHOUT_LIMIT },
    },
  ],
};

export const feeGroups = groups.map((name, index) => ({ number: index + 1, name }));

/** What the services of the package would cost separately, in cents. */
export const priceWithout = ({ price }: FeePackage) => Math.round(price / 40) * 100;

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

export const packagesFor = ({ mode }: Pick<Customer, 'mode'>) => feePackages[mode === 'PJ' ? 'PJ' : 'PF'];

export const withoutFee = (customer: Pick<Customer, 'mode'>): FeeContract => ({
  current: { code: packagesFor(customer)[0].code, debitDay: 5 },
});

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

/** Schedules the fee of each month. */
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

/** The account has this package from today on. */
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
