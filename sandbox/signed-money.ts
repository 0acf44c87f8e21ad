// Customers sign what a screen shows, and the bank moves what the request says. In tests, this compares the two. A difference fails
// the test, and so does money that leaves an account outside an order: after a lost answer, the customer would pay it again.
import { vi } from 'vitest';
import type { Movement } from '../src/journeys/movement/movement';
import type { Order } from '../src/journeys/order/order';
import type { PaymentSource } from '../src/journeys/source';
import type { Customer } from './bank/customers';
import type { Account } from './bank/ledger';
import type { Card, Purchase } from './bank/products/cards';
import type { Answer } from './bank/requests/answer';
import { Refusal } from './bank/requests/refuse';

interface Sent extends Pick<Order<unknown>, 'title'> {
  customer?: Customer;
  hasMoved?: boolean;
}

const orders: Sent[] = [];
let tasks = 0;

vi.mock('@/journeys/order/settle', async (original) => {
  const { settle, ...module } = await original<typeof import('../src/journeys/order/settle')>();
  const noted = <A, P>(order: Order<A, P>): Order<A, P> => ({
    ...order,
    async send(prepared) {
      const sent: Sent = { title: order.title };
      orders.push(sent);
      try {
        const answer = await order.send(prepared);
        if (isUnpaid(sent)) console.error(`Sandbox: nothing was bought by card for ${JSON.stringify(sent.title)}`);
        return answer;
      } finally {
        orders.splice(orders.indexOf(sent), 1);
      }
    },
  });
  return { ...module, settle: <A, P>(order: Order<A, P>) => settle(noted(order)) };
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

vi.mock('./bank/bank', async (original) => {
  const { createBank, ...module } = await original<typeof import('./bank/bank')>();
  const { isForLater, isIncoming } = await import('../src/journeys/movement/movement');
  const compared = (answer: Answer): Answer => ({
    ...answer,
    give(visit) {
      const { customer } = visit;
      if (!customer || orders.length + tasks === 0) return answer.give(visit);
      const changesSince = changesOf(customer);
      const signed = orders.at(-1)?.title;
      const compare = (result: unknown) => {
        const changes = changesSince();
        for (const order of orders) Object.assign(order, { customer, hasMoved: order.hasMoved || changes.length > 0 });
        const movement = typeof signed === 'object' ? signed : undefined;
        const isTooEarly = movement && isForLater(movement) && changes.some(({ amount }) => amount < 0);
        const isDescribed = signed && !movement && DESCRIBED.test(answer.operation.path);
        const problem = isTooEarly
          ? `takes money before ${movement.day}`
          : !isDescribed && problemOf(changes, visit.session.account, movement, movement !== undefined && isIncoming(movement));
        if (problem) console.error(`Sandbox: ${answer.operation.path} ${problem}`);
        return result;
      };
      // Whoever reads a refusal must not have paid anything.
      const checkRefusal = (problem: unknown): never => {
        if (problem instanceof Refusal && changesSince().length > 0)
          console.error(`Sandbox: ${answer.operation.path} refused with "${problem.message}" after it had moved money`);
        throw problem;
      };
      try {
        const result = answer.give(visit);
        return result instanceof Promise ? result.then(compare, checkRefusal) : compare(result);
      } catch (problem) {
        return checkRefusal(problem);
      }
    },
  });
  const create: typeof createBank = (findAnswers, ...rest) =>
    createBank(async (method, path) => (await findAnswers(method, path)).map(compared), ...rest);
  return { ...module, createBank: create };
});

/** The titles of these orders are only texts: from the server that describes the journey, or in the language of customers abroad. */
const DESCRIBED = /^\/(ostrel|aai)\//;

/** A purchase by one of the bank's own cards appears there at once. */
function isUnpaid({ title, customer, hasMoved }: Sent): boolean {
  if (hasMoved || typeof title !== 'object' || title.source?.kind !== 'cartaoCredito') return false;
  const plastics = customer?.cards.flatMap((card) => [card, ...card.extras]) ?? [];
  return plastics.some(({ ending }) => ending === title.source?.card?.ending);
}

type Bought = Purchase & { card: Card };

/** An entry of an account, or a purchase by card. Money that the customer loses is negative. */
interface Change {
  amount: number;
  account?: Account;
  bought?: Bought;
}

/** Returns a function that finds what has changed in the meantime. */
function changesOf({ accounts, cards }: Customer) {
  const entries = new Map(accounts.map((account) => [account, account.entries.length]));
  const purchases = new Map(cards.map((card) => [card, card.purchases.length]));
  return (): Change[] => [
    ...accounts.flatMap((account) => account.entries.slice(entries.get(account)).map(({ amount }) => ({ amount, account }))),
    ...cards.flatMap((card) =>
      card.purchases.slice(purchases.get(card)).map((each) => ({ amount: -each.amount, bought: { ...each, card } })),
    ),
  ];
}

/** Money that comes in is only compared if the customer has signed its amount, so not the refund of a cancelled insurance. */
function problemOf(
  changes: Change[],
  inUse: Account | undefined,
  signed: Movement | undefined,
  isIncoming: boolean,
): string | undefined {
  const losses = changes.filter(({ amount }) => amount < 0);
  if (losses.length > 0 && orders.length === 0) return 'takes money outside an order. Use `order` or `sign`, not `run`';
  if (!signed) {
    return losses.length > 0 ? "takes money, but the order doesn't say how much. Pass a `Movement` as its `title`" : undefined;
  }
  const moved = isIncoming ? changes.filter(({ account }) => account) : losses;
  if (moved.length === 0) return undefined;
  const total = moved.reduce((sum, { amount }) => sum + amount, 0) * (isIncoming ? 1 : -1);
  const isRight = possible(signed, moved[0].bought).some((expected) => (signed.isLimit ? total <= expected : total === expected));
  if (isRight && moved.every((change) => isAt(signed.source, change, inUse))) return undefined;
  const { does, amount, received, plan, source } = signed;
  const places = moved.map(({ amount: cents, account, bought }) =>
    bought
      ? `${cents} in ${bought.instalments}x, card ${endingOf(bought)}`
      : `${cents}, account ${account?.number} ${account?.variation ?? ''}`,
  );
  return `moves ${places.join(' and ')}. The customer has signed ${JSON.stringify({ does, amount, received, plan, source })}`;
}

const endingOf = ({ plastic, card }: Bought) => (plastic ?? card).ending;

/** Without a variation, the source is the account in use, because its balance is what the customer has read. */
function isAt(source: PaymentSource | undefined, { account, bought }: Change, inUse?: Account): boolean {
  if (!source) return true;
  if (bought) return source.kind === 'cartaoCredito' && (source.card?.ending ?? endingOf(bought)) === endingOf(bought);
  if (source.kind === 'saldoDisponivel' && !source.variation) return account === inUse;
  return /^(saldoDisponivel|poupanca)$/.test(source.kind) && Number(account?.variation ?? 0) === Number(source.variation ?? 0);
}

/** Of several payments from an account, only the first is due immediately. By card, they are one purchase in instalments. */
function possible({ amount, received, plan }: Movement, bought?: Bought): number[] {
  const { instalments = 1 } = bought ?? {};
  if (received !== undefined) return [received];
  if (typeof amount === 'object' && 'monthly' in amount) return [amount.monthly * instalments];
  const single = typeof amount === 'object' && 'cents' in amount ? amount.cents : amount;
  const payments: readonly number[] = typeof single === 'object' ? single : [plan?.total ?? single ?? 0];
  const all = payments.reduce((sum, each) => sum + each, 0);
  if (!bought) return [payments[0], all];
  return instalments === (plan?.count ?? payments.length) ? [all] : [];
}
