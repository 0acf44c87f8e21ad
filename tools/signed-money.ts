// Customers sign what a screen shows, and the bank debits what the request says. In tests, this compares the two. A difference fails
// the test, and so does money that leaves an account outside an order: after a lost answer, the customer would pay it again.
import { vi } from 'vitest';
import type { Account } from '../sandbox/bank/ledger';
import type { Cost } from '../src/journeys/movement/cost';
import type { Movement } from '../src/journeys/movement/movement';
import type { Order } from '../src/journeys/order/settle';

/** Orders that are being sent. What `sign` sends has the signed movement as title. */
const orders: { title?: Movement | string }[] = [];
let tasks = 0;

vi.mock('@/journeys/order/settle', async (original) => {
  const { settle, settleEach, ...module } = await original<typeof import('../src/journeys/order/settle')>();
  const noted = <A, P>(order: Order<A, P>): Order<A, P> => ({
    ...order,
    async send(prepared) {
      orders.push(order as object);
      try {
        return await order.send(prepared);
      } finally {
        orders.splice(orders.indexOf(order as object), 1);
      }
    },
  });
  return {
    ...module,
    settle: <A, P>(order: Order<A, P>) => settle(noted(order)),
    settleEach: <A, P>(all: Order<A, P>[]) => settleEach(all.map(noted)),
  };
});

vi.mock('@/journeys/task/run', async (original) => {
  const { run, ...module } = await original<typeof import('../src/journeys/task/run')>();
  const noted = async <T>(task: () => Promise<T>) => {
    tasks += 1;
    try {
      return await task();
    } finally {
      tasks -= 1;
    }
  };
  return { ...module, run: <T>(task: () => Promise<T>, onError?: (error: Error) => void) => run(() => noted(task), onError) };
});

vi.mock('../sandbox/bank/requests/silent-changes', async (original) => {
  const { watched, ...module } = await original<typeof import('../sandbox/bank/requests/silent-changes')>();
  const { isForLater } = await import('../src/journeys/movement/movement');
  const compared: typeof watched = (answer, visit, isQuestion) => {
    const { customer } = visit;
    if (isQuestion || !customer || orders.length + tasks === 0) return watched(answer, visit, isQuestion);
    const before = customer.accounts.map((account) => ({ account, count: account.entries.length }));
    const { title: signed } = orders.at(-1) ?? {};
    const compare = (result: unknown) => {
      const debits = before.flatMap(({ account, count }) => {
        const amounts = account.entries.slice(count).map(({ amount }) => Math.min(amount, 0));
        const amount = -amounts.reduce((sum, each) => sum + each, 0);
        return amount > 0 ? { account, amount } : [];
      });
      const isTooEarly = typeof signed === 'object' && isForLater(signed);
      const problem = debits.length > 0 && (isTooEarly ? `debits before ${signed.day}` : problemOf(debits, signed));
      if (problem) console.error(`Sandbox: ${answer.operation.path} ${problem}`);
      return result;
    };
    const result = watched(answer, visit, isQuestion);
    return result instanceof Promise ? result.then(compare) : compare(result);
  };
  return { ...module, watched: compared };
});

interface Debit {
  account: Account;
  amount: number;
}

function problemOf(debits: Debit[], signed?: Movement | string): string | undefined {
  if (orders.length === 0) return 'takes money outside an order. Use `order` or `sign`, not `run`';
  if (typeof signed !== 'object') return undefined;
  const { source, amount, isLimit } = signed;
  const isFromOther = ({ account }: Debit) =>
    !/^(saldoDisponivel|poupanca)$/.test(source?.kind ?? '') || Number(account.variation ?? 0) !== Number(source?.variation ?? 0);
  const total = debits.reduce((sum, debit) => sum + debit.amount, 0);
  const isRight = possible(amount).some((expected) => (isLimit ? total <= expected : total === expected));
  if (isRight && !(source && debits.some(isFromOther))) return undefined;
  const taken = debits.map((debit) => `${debit.amount} from ${accountOf(debit.account.variation)}`).join(' and ');
  return `debits ${taken}, but the customer has signed ${JSON.stringify(amount)} from ${source ? accountOf(source.variation) : 'anywhere'}`;
}

const accountOf = (variation?: string) => (variation ? `savings ${variation}` : 'the current account');

/** Of several payments, only the first is due immediately. */
function possible(amount: Cost): number[] {
  if (typeof amount !== 'object') return [amount ?? 0];
  if ('monthly' in amount) return [amount.monthly];
  return 'cents' in amount ? [amount.cents] : [amount[0], amount.reduce((sum: number, each) => sum + each, 0)];
}
