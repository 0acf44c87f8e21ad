// Customers have to see every amount before they order something. With `KOV_FOLLOW_MONEY`, the bank lives on for some months before
// each order of a test and again after it, and both is undone. What differs is what the order costs or brings, now or later.
import { afterAll, beforeEach, expect, vi } from 'vitest';
import type { Bank } from '../sandbox/bank/bank';
import type { Customer } from '../sandbox/bank/customers';

const DAYS = 95;

/** What depends on the balance, or on an unpaid invoice. Nobody can know it before. */
const INTEREST = /cheque especial|^Encargos da fatura|^Rendimento/;

/** What happens on an account or a card. */
interface Movement {
  owner: Customer;
  /** "Tarifa Pacote Completo, account 45678-9" */
  name: string;
  day: string;
  cents: number;
}

/** Each with the first day of what is repeated. */
const found = new Map<string, string>();
/** All amounts that the customer has seen in this test, in cents. */
const seen = new Set<number>();
/** What tests order before that is only their preparation. */
let hasPressed = false;

/** Texts, what screen readers say, and what was typed. */
function look() {
  hasPressed = true;
  for (const [amount] of document.body.innerHTML.matchAll(/\d[\d.]*,\d\d(?!\d)/g)) seen.add(Number(amount.replace(/\D/g, '')));
}

/** Everything that will have happened by then if nobody uses the bank any more. */
async function future(bank: Bank): Promise<Movement[]> {
  const [{ ofAllHolders }, { remember }] = await Promise.all([import('../sandbox/bank/asking'), import('../sandbox/bank/undo')]);
  const { customers, records, slips, pastPix, pastRemittances, clock } = bank;
  const now = remember(customers, records, slips, pastPix, pastRemittances, clock);
  clock.advance(DAYS);
  const movements = Object.values(customers).flatMap((owner) => [
    ...owner.accounts.flatMap(({ number, entries }) =>
      entries.map(({ date, description, amount }) => ({
        owner,
        name: `${description}, account ${number}`,
        day: date.toDateString(),
        cents: amount,
      })),
    ),
    ...ofAllHolders(owner, ({ cards }) => cards).flatMap(({ purchases }) =>
      purchases.map(({ date, description, amount }) => ({
        owner,
        name: `${description}, card`,
        day: date.toDateString(),
        cents: -amount,
      })),
    ),
  ]);
  now.undo();
  return movements.filter(({ name }) => !INTEREST.test(name));
}

/** What is only in the second list. If a debit has become higher, only the difference. */
function changes(before: Movement[], after: Movement[]): Movement[] {
  const rest = new Map<string, number[]>();
  const keyOf = ({ name, day }: Movement) => `${name} ${day}`;
  for (const each of before) rest.set(keyOf(each), [...(rest.get(keyOf(each)) ?? []), each.cents]);
  const isNew = (each: Movement) => {
    const known = rest.get(keyOf(each)) ?? [];
    const place = known.indexOf(each.cents);
    if (place >= 0) known.splice(place, 1);
    return place < 0;
  };
  return after.filter(isNew).flatMap((each) => {
    const former = rest.get(keyOf(each))?.shift() ?? 0;
    return former && each.cents > former ? [] : { ...each, cents: each.cents - former };
  });
}

vi.mock('../sandbox/bank/bank', async (original) => {
  const module = await original<typeof import('../sandbox/bank/bank')>();
  const createBank: typeof module.createBank = (findAnswers, ...rest) => {
    let asker: Customer | undefined;
    const bank = module.createBank(
      async (method, path) => {
        const answers = await findAnswers(method, path);
        return answers.map((answer) => ({
          ...answer,
          give(visit) {
            asker = visit.customer;
            return answer.give(visit);
          },
        }));
      },
      ...rest,
    );
    const { handle } = bank;
    bank.handle = async (letter) => {
      const { pathname } = new URL(letter.url);
      const answers = await findAnswers(letter.method, pathname);
      if (!hasPressed || !answers.some(({ operation }) => operation.changes)) return handle(letter);
      look();
      const before = await future(bank);
      const reply = await handle(letter);
      for (const { owner, name, day, cents } of changes(before, await future(bank))) {
        if (owner !== asker || seen.has(Math.abs(cents))) continue;
        const problem = `${expect.getState().currentTestName}: ${pathname} causes ${(cents / 100).toFixed(2)}, ${name}`;
        if (!found.has(problem)) found.set(problem, day);
      }
      return reply;
    };
    return bank;
  };
  return { ...module, createBank };
});

beforeEach(() => {
  seen.clear();
  hasPressed = false;
  const events = ['click', 'change', 'keydown'];
  for (const event of events) window.addEventListener(event, look, true);
  return () => {
    for (const event of events) window.removeEventListener(event, look, true);
  };
});

afterAll(() => expect([...found].map(([problem, day]) => `${problem}, ${day}`)).toEqual([]));
