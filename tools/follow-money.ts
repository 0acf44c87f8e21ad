// Customers have to see every amount before they order something, and what the app says afterwards has to happen. With
// `KOV_FOLLOW_MONEY`, the bank lives on for some months before each order of a test and again after it, and both are undone. What differs
// is what the order costs or brings, now or later.
import { afterAll, beforeEach, expect, vi } from 'vitest';
import type { Bank } from '../sandbox/bank/bank';
import type { Customer } from '../sandbox/bank/customers';
import { amountsIn, reader, seen, watchScreens } from './seen-amounts';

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
  /** One instalment of a purchase by card. */
  part?: number;
}

interface Future {
  movements: Movement[];
  /** Debits that weren't among the future entries on the day before, and future entries that never came. */
  surprises: string[];
  /** What the bank writes to customers, apart from messages about their entries. */
  messages: string[];
}

/** Each with the first day of what is repeated. */
const found = new Map<string, string>();
function report(order: string, problem: string, day = '') {
  const name = `${expect.getState().currentTestName}: ${order} ${problem}`;
  if (!found.has(name)) found.set(name, day);
}

/** What the customer of this test has seen. */
const texts = new Set<string>();
/** The order that has led to this screen, and all amounts that have moved or will move after it. */
let last: { order: string; moves: Set<number> } | undefined;

/** Amounts that don't move. */
const STANDS = /saldo|limite|disponível|\dx de|total de/i;

/** Returns whether the customer sees any amount. */
function look(): boolean {
  const page = document.body.innerHTML.replaceAll('&nbsp;', ' ');
  const lines = page.split(/<\/?div[^>]*>/).map((line) => line.replace(/<[^>]*>/g, ''));
  const filled = lines.filter(Boolean);
  for (const [place, text] of filled.entries()) {
    if (texts.has(text) || amountsIn(text).length === 0) continue;
    texts.add(text);
    // An amount alone has its name before it.
    const line = /[a-z]{3}/i.test(text) ? text : `${filled[place - 1]} ${text}`;
    const isMoving = amountsIn(text).some((amount) => last?.moves.has(amount));
    if (last && !isMoving && !STANDS.test(line)) report(last.order, `is followed by "${line}", which never moves`);
  }
  // Also what screen readers say, and what was typed.
  const amounts = amountsIn(page);
  for (const amount of amounts) seen.add(amount);
  return amounts.length > 0;
}

/** Everything that will have happened by then if nobody uses the bank any more. */
async function future(bank: Bank): Promise<Future> {
  const [{ ofAllHolders }, { live }, { noted }, { remember }, { everyExport }] = await Promise.all([
    import('../sandbox/bank/asking'),
    import('../sandbox/bank/audit'),
    import('../sandbox/bank/messages'),
    import('../sandbox/bank/undo'),
    import('../sandbox/answers'),
  ]);
  const tellings = [noted, ...(await everyExport('notices'))];
  const { customers, records, slips, pastPix, pastRemittances, clock } = bank;
  const now = remember(customers, records, slips, pastPix, pastRemittances, clock);
  const surprises = live(bank, DAYS);
  const messages = tellings.flatMap((tell) => tell(bank).map(({ titulo, mensagem }) => `${titulo}: ${mensagem}`));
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
      purchases.map(({ date, description, amount, instalments }) => ({
        owner,
        name: `${description}, card`,
        day: date.toDateString(),
        cents: -amount,
        part: Math.round(amount / instalments),
      })),
    ),
  ]);
  now.undo();
  return { surprises, messages, movements: movements.filter(({ name }) => !INTEREST.test(name)) };
}

const newIn = (before: string[], after: string[]) => after.filter((each) => !before.includes(each));

/** What is only in the second list. `former` is the amount without the order. Whatever has only become cheaper is left out. */
function changes(before: Movement[], after: Movement[]): (Movement & { former: number })[] {
  const rest = new Map<string, number[]>();
  const keyOf = ({ name, day }: Movement) => `${name} ${day}`;
  for (const each of before) rest.set(keyOf(each), [...(rest.get(keyOf(each)) ?? []), each.cents]);
  const isNew = (each: Movement) => {
    const known = rest.get(keyOf(each)) ?? [];
    const place = known.indexOf(each.cents);
    if (place >= 0) known.splice(place, 1);
    return place < 0;
  };
  return after
    .filter(isNew)
    .map((each) => ({ ...each, former: rest.get(keyOf(each))?.shift() ?? 0 }))
    .filter(({ cents, former }) => !former || cents < former);
}

/** Reports what is wrong with an order of this customer. */
function compare(order: string, asker: Customer | undefined, hasAmounts: boolean, before: Future, after: Future) {
  const isOwn = ({ owner }: Movement) => owner === asker;
  const caused = changes(before.movements, after.movements).filter(isOwn);
  for (const { name, day, cents, former, part = 0 } of caused) {
    // Customers may only have seen the sum of several payments.
    const together = caused
      .filter((other) => other.name === name && other.day === day)
      .reduce((sum, other) => sum + other.cents, 0);
    const isKnown = [cents, cents - former, part, together].some((amount) => seen.has(Math.abs(amount)));
    if (!isKnown) report(order, `causes ${((cents - former) / 100).toFixed(2)}, ${name}`, day);
  }
  for (const surprise of newIn(before.surprises, after.surprises)) report(order, `causes a surprise: ${surprise}`);

  const moves = new Set(after.movements.filter(isOwn).flatMap(({ cents, part = 0 }) => [Math.abs(cents), Math.abs(part)]));
  for (const message of newIn(before.messages, after.messages)) {
    if (amountsIn(message).some((amount) => !moves.has(amount)))
      report(order, `causes a message about what never moves: ${message}`);
  }
  const isWithout = caused.length === 0 && changes(after.movements, before.movements).length === 0;
  if (isWithout && hasAmounts && /cancel|desist/i.test(order)) report(order, 'changes nothing');
  last = isWithout ? undefined : { order, moves };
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
      if (!reader.hasPressed || !answers.some(({ operation }) => operation.changes)) return handle(letter);
      const hasAmounts = look();
      last = undefined;
      const before = await future(bank);
      const reply = await handle(letter);
      if (reply.status < 300) compare(pathname, asker, hasAmounts, before, await future(bank));
      return reply;
    };
    return bank;
  };
  return { ...module, createBank };
});

watchScreens(look);

beforeEach(() => {
  texts.clear();
  last = undefined;
  const press = () => {
    reader.hasPressed = true;
    look();
    last = undefined;
  };
  const events = ['click', 'change', 'keydown'];
  for (const event of events) window.addEventListener(event, press, true);
  return () => {
    for (const event of events) window.removeEventListener(event, press, true);
  };
});

afterAll(() => expect([...found].map(([problem, day]) => `${problem} ${day}`)).toEqual([]));
