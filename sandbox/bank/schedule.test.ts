/*
 * Moves the clock of a sandbox bank and compares what is debited, tried again or refused with what
 * was scheduled or foretold. Where weekdays or the length of months matter, the system time is set
 * before `startSandbox`, because the bank's clock starts from it. Tests that need a bank start
 * their own, so no balance or plan carries over. Amounts are in cents.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { shift } from '@/core/date/shift';
import { futureEntriesOf, startSandbox } from '@/sandbox';
import { nextDebit, type Repeated, repeat } from './schedule';

// Otherwise a date set by one test would also hold for the next ones that don't set any.
afterEach(() => void vi.useRealTimers());

test('a monthly debit returns to the 31st after shorter months', () => {
  vi.setSystemTime(new Date(2031, 0, 30, 12));
  const { bank } = startSandbox();
  const [account] = bank.customers.marina.accounts;
  bank.clock.advance(1);
  const daysOf = (description: string) =>
    account.entries.filter((entry) => entry.description === description).map(({ date }) => date.toLocaleDateString('pt-BR'));
  // Leaves out the fees up to 31 January, so that the comparison begins with February.
  const feesBefore = daysOf('Avisos por SMS').length;
  // Ends on 11 May, before the next debit on the 31st. In February, `onDay` takes min(31, 28) =
  // 28. March returns to 31 because the wanted day is used again, and not the 28th of the previous
  // debit.
  bank.clock.advance(100);
  expect(daysOf('Condomínio').slice(-4)).toEqual(['31/01/2031', '28/02/2031', '31/03/2031', '30/04/2031']);
  expect(daysOf('Avisos por SMS').slice(feesBefore)).toEqual(['28/02/2031', '30/03/2031', '30/04/2031']);
});

test('the next two months contain everything that is paid monthly as often as it will be debited', () => {
  vi.setSystemTime(new Date(2031, 0, 8, 12));
  const { bank } = startSandbox();
  const [account] = bank.customers.marina.accounts;
  const kinds = ['Crédito para reforma', 'Previdência', 'Apartamento na planta', 'Tarifa Pacote Simples', 'Internet', 'Salário'];
  // Compares days without hours: a plan for midnight is only debited at 6. Each row starts with
  // its kind, followed by the days.
  const daysOf = (list: { description: string; date: Date }[]) =>
    kinds.map((kind) => [
      kind,
      ...list.filter(({ description }) => description.startsWith(kind)).map(({ date }) => date.toDateString()),
    ]);
  const known = futureEntriesOf(account, bank.clock.now());
  expect(new Set(known.map(({ id }) => id)).size).toBe(known.length);
  const past = account.entries.length;
  bank.clock.advance(62);
  expect(daysOf(account.entries.slice(past))).toEqual(daysOf(known));
  // Two empty lists would be equal too, so the lengths are checked as well. They include the name:
  // 3 means two payments, 5 means four.
  expect(daysOf(known).map((days) => days.length)).toEqual([3, 5, 3, 3, 3, 3]);
});

test("what another bank's customer will send is unknown until it arrives", () => {
  const { bank } = startSandbox();
  const [account] = bank.customers.marina.accounts;
  const fromPaulo = <T extends { amount: number; counterpart?: string }>(list: T[]) =>
    list.filter(({ amount, counterpart }) => amount === 25_000 && counterpart === 'Paulo Menezes').length;
  expect([fromPaulo(account.scheduled), bank.pastPix.filter(({ amount }) => amount === 25_000).length]).toEqual([0, 0]);
  bank.clock.advance(4);
  expect(fromPaulo(account.entries)).toBe(1);
});

test('a salary pays what is due on the day on which it arrives', () => {
  vi.setSystemTime(new Date(2031, 1, 3, 12));
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  marina.investments.length = 0;
  const { date = bank.clock.now() } = marina.salary?.next ?? {};
  // Midnight is the hard case, because the salary arrives later that day. `schedule` moves a debit
  // planned before 5 to 6, when the salary is there.
  const due = new Date(date.getFullYear(), date.getMonth(), date.getDate());
  bank.schedule({ from: account, amount: 700_000, description: 'Aluguel', date: due, isAgreed: true });
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  bank.clock.advance(3);
  expect(account.refused).toEqual([]);
  expect(account.entries.findLast(({ description }) => description === 'Aluguel')?.amount).toBe(-700_000);
});

test('on a Sunday without enough money, what is due is debited on Monday, but nothing that customers send', () => {
  vi.setSystemTime(new Date(2031, 1, 7, 12));
  const { bank } = startSandbox();
  const [, from] = bank.customers.marina.accounts;
  bank.move({ from, amount: from.balance, description: 'Saque' });
  // A Sunday. The clock starts on the Friday before it.
  const date = new Date(2031, 1, 9);
  const slip = bank.slips.issue({ issuer: { name: 'Escola' }, amount: 100, due: date, fine: 2 });
  bank.slips.pay({ slip, from: { account: from }, date });
  bank.schedule({ from, amount: 200, description: 'Aluguel', date, isAgreed: true });
  bank.schedule({ from, amount: 400, description: 'Pix enviado', date, isSent: true });
  bank.clock.advance(2);
  // The rent has failed too, but without a message, since Monday is still on time for it.
  expect(from.refused.map(({ description }) => description)).toEqual(['Pix enviado']);
  bank.move({ to: from, amount: 250, description: 'Depósito' });
  bank.clock.advance(1);
  // The slip gets the money first, and without its fine: 250 - 100 = 150. That's too little for
  // the rent of 200, which is refused now because Tuesday would be late.
  expect([from.balance, slip.state]).toEqual([150, 'paid']);
  expect(from.refused.map(({ description }) => description)).toEqual(['Pix enviado', 'Aluguel']);
});

test('a fee for which there is no money is debited once there is, and the customer only reads once that it was missing', () => {
  const { bank } = startSandbox();
  const [, savings] = bank.customers.marina.accounts;
  const date = shift(bank.clock.now(), 1, 'd');
  // An empty account earns no interest meanwhile.
  bank.move({ from: savings, amount: savings.balance, description: 'Saque' });
  bank.schedule({ from: savings, amount: 1_000, description: 'Tarifa', date, owed: true });
  // Enough days for any weekday: if the fee is due on a Saturday, the attempts until Sunday fail
  // silently, and the customer reads about Monday's.
  bank.clock.advance(5);
  // Later attempts add no refusal, because `tell` is silent once the plan is late.
  expect([savings.refused.length, savings.scheduled.map(({ isLate }) => isLate)]).toEqual([1, [true]]);
  bank.move({ to: savings, amount: 1_500, description: 'Depósito' });
  bank.clock.advance(3);
  expect([savings.balance, savings.scheduled]).toEqual([500, []]);
});

test('a monthly fee for which there is no money is owed once for each month, also if the next one is planned by its day', () => {
  vi.setSystemTime(new Date(2031, 0, 8, 12));
  const { bank } = startSandbox();
  const [, from] = bank.customers.marina.accounts;
  bank.move({ from, amount: from.balance, description: 'Saque' });
  const fee = { from, amount: 1_000, description: 'Clube', owed: true } as const;
  // `repeat` asks for the first date before it returns, when `charge` is still unset. Hence the
  // object and the `?.`.
  const club: { charge?: Repeated } = {};
  // When the fee fails on 10 January, `repeat` clears `next` before it asks again, so this returns
  // 10 February. With the late debit still there, now dated 11 January, `nextDebit` would stay in
  // January and charge that month twice.
  club.charge = repeat(bank.schedule, () => ({ ...fee, date: nextDebit(bank.clock.now(), 10, club.charge?.next) }));
  // Ends on 28 January, so the next attempt of the late fee is still in month 0.
  bank.clock.advance(20);
  expect(from.scheduled.map(({ date, isLate }) => [date.getMonth(), isLate])).toEqual([
    [0, true],
    [1, undefined],
  ]);
});

test('whoever moves the day of a monthly debit pays once in each month', () => {
  const day = (of: number, month = 0) => new Date(2031, month, of);
  expect(nextDebit(day(3), 20, { date: day(5) })).toEqual(day(20));
  // 2 January has passed, so the debit of the 5th stays, and the new day only counts from
  // February.
  expect(nextDebit(day(3), 2, { date: day(5) })).toEqual(day(5));
  // The former debit is already February's, so January has been paid. 20 January would be a second
  // payment.
  expect(nextDebit(day(6), 20, { date: day(5, 1) })).toEqual(day(20, 1));
});

test('a transfer every month only lowers the future balance as far ahead as income is known', () => {
  const { bank } = startSandbox();
  const [from] = bank.customers.aurora.accounts;
  const now = bank.clock.now();
  const known = futureEntriesOf(from, now);
  const transfer = { from, amount: 600_000, description: 'Transferência', isCancellable: true };
  for (let month = 1; month <= 12; month += 1)
    bank.schedule({ ...transfer, date: shift(now, month, 'M'), repeats: 'monthly', continues: month > 1 });
  bank.schedule({ ...transfer, date: shift(now, 5, 'M') });
  // Compares ids and not days, so that other entries on the same day don't matter.
  const days = futureEntriesOf(from, now).flatMap(({ id, date }) => (known.some((each) => each.id === id) ? [] : date));
  // Of the twelve monthly transfers only the first two count. Month 5 appears once, for the single
  // transfer, although the series has a payment on that day too.
  expect(days).toEqual([1, 2, 5].map((months) => shift(now, months, 'M')));
});
