// Between what customers read and what they sign, something can change: a day passes, or somebody pays with a second phone. The bank then
// has to do what they have read, or refuse. With `KOV_MEANWHILE`, it first tries each order of a test as it is, and then after such changes,
// and undoes that. If an amount that was on a screen becomes another one without a refusal, this reports it.
import { afterAll, expect, vi } from 'vitest';
import type { CustomerVisit } from '../sandbox/bank/requests/answer';
import { amountsIn, reader, seen, watchScreens } from './seen-amounts';

type Visit = CustomerVisit<unknown>;

/** `asBank` is for what the bank does by itself. */
const CHANGES: Record<string, (visit: Visit, asBank: <T>(act: () => T) => T) => unknown> = {
  'a day later': ({ bank }, asBank) => asBank(() => bank.clock.advance(1)),
  'a month later': ({ bank }, asBank) => asBank(() => bank.clock.advance(31)),
  'after a payment': ({ bank, customer }) => {
    for (const loan of customer.loans.filter(({ endedAs }) => !endedAs))
      bank.repay({ loan, amount: Math.round(loan.instalment / 3) });
  },
};

const found = new Set<string>();

function look() {
  for (const amount of amountsIn(document.body.innerHTML)) seen.add(amount);
}
const wasSeen = (figure: number) => seen.has(figure) || seen.has(Math.round(figure * 100));

/** All figures in something, by their names. */
type Figures = Map<string, number[]>;

function collect(figures: Figures, name: string, value: unknown, known = new Set<unknown>()): void {
  const own = typeof value === 'number' ? [Math.abs(value)] : typeof value === 'string' ? amountsIn(value) : [];
  if (own.length > 0) figures.set(name, [...(figures.get(name) ?? []), ...own]);
  if (typeof value !== 'object' || value === null || value instanceof Date || known.has(value)) return;
  known.add(value);
  // Customers and accounts exist without the order.
  if ('mainHolder' in value || 'entries' in value) return;
  const isList = Array.isArray(value) || value instanceof Map || value instanceof Set;
  for (const [key, part] of isList ? [...value.values()].map((each) => [name, each] as const) : Object.entries(value))
    collect(figures, key, part, known);
}

vi.mock('../sandbox/bank/bank', async (original) => {
  const module = await original<typeof import('../sandbox/bank/bank')>();
  const { actUndoably, asBank } = await import('../sandbox/bank/asking');

  /** All figures in the answer, and in what the order changes. Undefined if it's refused. */
  function tryOut(order: () => unknown, visit: Visit, change?: (typeof CHANGES)[string]): Figures | undefined {
    const before = visit.bank.rememberAll(visit.session);
    try {
      actUndoably(() => change?.(visit, asBank));
      const since = visit.bank.rememberAll(visit.session);
      const answer = actUndoably(order);
      const figures: Figures = new Map();
      if (answer instanceof Promise) answer.catch(() => {});
      else collect(figures, 'answer', answer);
      for (const [part, copy] of since.changed()) {
        const isList = Array.isArray(part) || part instanceof Map || part instanceof Set;
        const former = new Set(isList ? (copy as typeof part).values() : []);
        if (isList) for (const each of part.values()) former.has(each) || collect(figures, 'new', each);
        else
          for (const [name, value] of Object.entries(part))
            if (value !== (copy as typeof part)[name] && name !== 'balance') collect(figures, name, value);
      }
      return figures;
    } catch {
      return undefined;
    } finally {
      before.undo();
    }
  }

  function compare(path: string, order: () => unknown, visit: Visit) {
    const usual = tryOut(order, visit);
    for (const [when, change] of Object.entries(usual ? CHANGES : {})) {
      const later = tryOut(order, visit, change);
      for (const [name, figures] of (later && usual) ?? []) {
        const others = later?.get(name) ?? [];
        const [lost, instead] = [
          figures.filter((each) => !others.includes(each) && wasSeen(each)),
          others.filter((each) => !figures.includes(each)),
        ];
        if (lost.length > 0 && instead.length > 0)
          found.add(`${expect.getState().currentTestName}: ${path}, ${when}: ${name} is ${instead} instead of ${lost}`);
      }
    }
  }

  const createBank: typeof module.createBank = (findAnswers, ...rest) =>
    module.createBank(
      async (method, path) =>
        (await findAnswers(method, path)).map((answer) => ({
          ...answer,
          give(visit) {
            const order = () => answer.give(visit);
            look();
            if (answer.operation.changes && visit.customer && reader.hasPressed) compare(answer.operation.path, order, visit);
            return order();
          },
        })),
      ...rest,
    );
  return { ...module, createBank };
});

watchScreens(look);

afterAll(() => expect([...found]).toEqual([]));
