/*
 * Checks what a debit can draw on and how much a customer may send in a day. Each test starts a
 * sandbox of its own, but within a test the steps build on each other: earlier payments use up the
 * balance, the investments or the day's limit. The user or phone that is acting decides whose
 * investments and whose limit apply.
 */
import { expect, test } from 'vitest';
import { allowanceOf, payoutOf, releasePhone, startSandbox, usableOf } from '@/sandbox';
import { actFor } from './asking';
import { findProduct } from './products/investment-products';

const rent = { amount: 60_000, description: 'Pix enviado', isSent: true };

test("missing money comes from investments that don't secure a loan, and from the overdraft last", () => {
  const { bank } = startSandbox();
  const { accounts, investments, loans } = bank.customers.marina;
  const [account] = accounts;
  const [sweep, fund] = investments;
  // Pledges all but 5,000 of the fund to a loan, so no more than that part can be redeemed.
  fund.pledges.push({ loan: loans[0], amount: fund.balance - 5_000 });
  const reserves = payoutOf(sweep) + payoutOf(fund);
  expect(payoutOf(fund)).toBeLessThan(5_000); // because of the income tax
  expect(usableOf(account)).toBe(account.balance + reserves + account.overdraft);

  bank.move({ ...rent, from: account, amount: account.balance + 1_000 });
  expect([account.balance, payoutOf(sweep) + payoutOf(fund)]).toEqual([0, reserves - 1_000]);
  // The redemption is entered before the payment that needs it, which makes it the last entry but
  // one.
  expect(account.entries.at(-2)).toMatchObject({ amount: 1_000, description: 'Resgate automático' });
  // The balance is 0 and the reserves are down by 1,000, so this payment exceeds them by 10,000,
  // which the overdraft covers.
  bank.move({ ...rent, from: account, amount: reserves + 9_000 });
  expect([account.balance, payoutOf(sweep) + payoutOf(fund)]).toEqual([-10_000, 0]);
});

test('if a joint account runs short, only a payment that nobody has ordered uses the investments of both holders', () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [account] = bento.accounts;
  const [products, amount] = [['3001', '3002'].map(findProduct), 100_000];
  for (const [place, user] of bento.users.entries()) {
    const { redemptionCode = '' } = products[place];
    bank.actAs(user, () => {
      bank.invest({ product: products[place], account, amount });
      bento.redemptionOrder = [redemptionCode];
    });
  }
  // Empties the account, so that the next debit has to come from investments.
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  const debit = () => bank.move({ from: account, amount: 150_000, description: 'Condomínio' });
  // The second holder's own 100,000 doesn't reach 150,000, even with the overdraft.
  expect(() => bank.actAs(bento.users[1], debit)).toThrow('Saldo insuficiente');
  // Nobody is acting now, so the holders' investments are used in turn: 100,000 from the first and
  // 50,000 from the second.
  debit();
  const left = bento.users.map((user) => bank.actAs(user, () => bento.investments[0].balance));
  expect(left).toEqual([0, 50_000]);
});

test('a phone that was only recently released can send R$ 1.000,00 a day in total', () => {
  const { bank } = startSandbox();
  const { bento, marina } = bank.customers;
  const [from, savings] = bento.accounts;
  const [to] = marina.accounts;
  const slip = bank.slips.issue({ issuer: { name: 'Escola Sol' }, amount: 60_000 });
  bank.move({ ...rent, from, to });
  // The Pix has used 60,000 of the 100,000, so only 40,000 is left for a bill of 60,000.
  expect(() => bank.slips.pay({ slip, from: { account: from } })).toThrow('Em carência');
  // The limit adds up what all accounts of the customer have sent, so changing to the savings
  // account doesn't help.
  expect(() => bank.move({ ...rent, from: savings, to })).toThrow('Em carência');
  // There is no limit between the customer's own accounts, or for the bank's own debits.
  bank.move({ ...rent, from, to: savings });
  bank.move({ from, amount: 60_000, description: 'Parcela' });

  const tomorrow = new Date(bank.clock.now().getTime() + 24 * 3_600_000);
  const left = allowanceOf(bento, tomorrow);
  bank.schedule({ ...rent, from, to, date: tomorrow });
  expect(allowanceOf(bento, tomorrow)).toBe(left - 60_000);
  const before = to.entries.length;
  bank.clock.advance(2);
  // If the plan still counted as waiting while it is being paid, only 40,000 would be left and the
  // payment would be refused.
  expect(to.entries.slice(before).filter(({ amount }) => amount === 60_000)).toHaveLength(1);
  // After three days the restriction ends by itself.
  bank.clock.advance(1);
  bank.slips.pay({ slip, from: { account: from } });
});

test('money from a joint account comes from the holder who sent it', () => {
  const { bank } = startSandbox();
  const { marina, bento } = bank.customers;
  const [joint] = bento.accounts;
  const [to] = marina.accounts;
  // Without isSent, the daily limit doesn't apply to these payments.
  const order = { amount: 100, description: 'Pix enviado' };
  bank.actAs(bento.users[1], () => bank.move({ ...order, from: joint, to }));
  expect(to.entries.at(-1)?.counterpart).toBe('Clara Siqueira Lima');
  bank.move({ ...order, from: to, to: joint });
  expect(to.entries.at(-1)?.counterpart).toBe('Bento Siqueira Lima e Clara Siqueira Lima');
});

test("a company's employees have phones of their own: the limit of a new one isn't for the others, and doesn't count what they send", () => {
  const { bank } = startSandbox();
  const { aurora, marina } = bank.customers;
  const [tiago, camila] = aurora.users;
  const pay = { from: aurora.accounts[0], to: marina.accounts[0], description: 'Pix enviado', isSent: true };
  bank.actAs(tiago, () => releasePhone(bank.clock, aurora));
  bank.actAs(camila, () => bank.move({ ...pay, amount: 300_000 }));
  // Fits only because the colleague's 300,000 isn't counted. The next 60,000 would make 120,000.
  bank.actAs(tiago, () => bank.move({ ...pay, amount: 60_000 }));
  expect(() => bank.actAs(tiago, () => bank.move({ ...pay, amount: 60_000 }))).toThrow('R$ 1.000,00 por dia');
  bank.clock.advance(4);
  bank.actAs(tiago, () => bank.move({ ...pay, amount: 300_000 }));
});

test("the limit of a person's new phone ends after three days, and neither limits their other phone nor counts what that one sends", () => {
  const { bank } = startSandbox();
  const { marina, bento } = bank.customers;
  const [user] = marina.users;
  // Returns a function, so that a payment can be made at once or handed to expect, which has to
  // call it to catch the refusal.
  const send = (phone: string, amount: number) => () =>
    actFor({ user, phone }, () => bank.move({ ...rent, amount, from: marina.accounts[0], to: bento.accounts[0] }));
  actFor({ user, phone: 'new' }, () => releasePhone(bank.clock, marina));
  // The old phone sends more than 100,000, and the new one can still send its 60,000 afterwards.
  send('old', 110_000)();
  send('new', 60_000)();
  expect(send('new', 60_000)).toThrow('R$ 1.000,00 por dia');
  bank.clock.advance(4);
  send('new', 110_000)();
});
