import { afterEach, expect, test, vi } from 'vitest';
import { audit, openAccount, replacePlastic, startSandbox, sumOf } from '@/sandbox';
import { beginDues, changeAmounts } from './dues';
import { invoicesOf } from './invoices';

afterEach(() => void vi.useRealTimers());

test('a missed premium is charged by itself when a card pays instead, and the others on their days', () => {
  const { bank } = startSandbox();
  const { marina: owner } = bank.customers;
  const account = openAccount({ owner, branch: '1234-5', number: '90002-1' });
  const [card] = owner.cards;
  card.isDebitedAutomatically = true;
  bank.move({ to: account, amount: 5_000, description: 'Depósito' });
  const policy = bank.insure({
    owner,
    payer: { account },
    product: 'Seguro',
    group: 'vida',
    plan: 'Básico',
    coverages: [],
    assistances: [],
    premiums: Array(4).fill(5_000),
  });
  const { payments } = policy;
  bank.clock.advance(32);
  expect(payments.list.map(({ isMissed }) => isMissed)).toEqual([undefined, true, undefined, undefined]);

  const charged = () => card.purchases.filter(({ reference }) => reference === String(policy.id)).map(({ amount }) => amount);
  bank.changePayer(payments, { card });
  bank.clock.advance(2);
  expect(charged()).toEqual([5_000]);
  bank.clock.advance(40);
  expect(charged()).toEqual([5_000, 10_000]);
  expect(policy.lapsedOn).toBeUndefined();
});

test('whoever cancels a policy that a card pays in instalments gets the rest back now, and not with the last instalment', () => {
  vi.setSystemTime(new Date(2027, 0, 11, 12));
  const { bank } = startSandbox();
  const { marina: owner } = bank.customers;
  const [card] = owner.cards;
  Object.assign(card, { annuity: undefined, isDebitedAutomatically: true, purchases: [], payments: [], credits: [] });
  const terms = { product: 'Seguro', group: 'vida', plan: 'Básico', coverages: [], assistances: [] };
  const policy = bank.insure({ owner, payer: { card }, ...terms, premiums: Array(10).fill(30_000) });
  bank.clock.advance(65);
  const openTotal = () => invoicesOf(card, bank.clock.now()).find(({ state }) => state === 'ABERTA')?.total ?? 0;
  bank.charge({ card, amount: 50_000, description: 'Padaria' });
  const before = openTotal();
  const back = bank.cancelPolicy(policy);
  expect([back > 0, before - openTotal()]).toEqual([true, back]);
});

test('with another day, no payment is put off until after the contract has ended', () => {
  vi.setSystemTime(new Date(2027, 0, 11, 12));
  const { bank } = startSandbox();
  const { marina: owner } = bank.customers;
  const payer = { account: owner.accounts[0], day: 28 };
  const terms = { reference: '1', description: 'Seguro', counterpart: 'Tervida', amounts: Array(3).fill(100) };
  const payments = beginDues(bank.clock, { owner, payer, ...terms });
  for (const day of [20, 5]) {
    bank.clock.advance(14);
    bank.changePayer(payments, { ...payer, day });
  }
  expect(payments.list.map(({ date }) => date.toDateString())).toEqual(['Mon Jan 11 2027', 'Sat Feb 20 2027', 'Fri Mar 05 2027']);
});

test.each([
  ['a card pays from now on', 'card', undefined, ['Feb 15', 'Mar 15']],
  ['the new day has already passed this month', 'account', 5, ['Feb 15', 'Mar 05']],
] as const)('other amounts begin on the day of the next payment if %s', (_, by, day, expected) => {
  vi.setSystemTime(new Date(2027, 0, 29, 12));
  const { bank } = startSandbox();
  const { marina: owner } = bank.customers;
  const [card, account] = [owner.cards[0], owner.accounts[0]];
  const terms = { reference: '1', description: 'Seguro', counterpart: 'Tervida', amounts: Array(4).fill(100) };
  const payments = beginDues(bank.clock, { owner, payer: { account, day: 15 }, ...terms });
  bank.clock.advance(12);
  bank.changePayer(payments, by === 'card' ? { card } : { account, day });
  changeAmounts(bank.clock, payments, [150, 150]);
  expect(payments.list.slice(1).map(({ date }) => date.toDateString().slice(4, 10))).toEqual(expected);
});

test('monthly payments go on while the bank replaces a card, and until the new one is released; new purchases wait', () => {
  const { bank } = startSandbox();
  const { marina: owner } = bank.customers;
  const [card] = owner.cards;
  card.isDebitedAutomatically = true;
  const terms = { reference: '1', description: 'Capitalização', counterpart: 'Tallir' };
  const payments = beginDues(bank.clock, { owner, payer: { card }, ...terms, amounts: Array(6).fill(5_000) });
  const paid = () => payments.list.filter(({ purchase }) => purchase).length;
  Object.assign(card, { isBlocked: true, isCompromised: true });
  bank.clock.advance(32);
  expect(paid()).toBe(2);
  replacePlastic(bank, { card, address: 'Rua das Flores, 1' });
  bank.clock.advance(31);
  expect(paid()).toBe(3);
  expect(() => bank.charge({ card, amount: 100, description: 'Padaria' })).toThrow('ainda não foi liberado');

  // The customer's own block stops everything.
  Object.assign(card, { isBlocked: true });
  bank.clock.advance(31);
  expect(paid()).toBe(3);
});

test.each([
  ['nothing yet', 1],
  ['the rest', 40],
])('if the first premium was debited and a card has paid %s, each gets back what it has paid', (_, days) => {
  vi.setSystemTime(new Date(2027, 0, 11, 12));
  const { bank } = startSandbox();
  const { marina: owner } = bank.customers;
  const {
    accounts: [account],
    cards: [card],
  } = owner;
  const terms = {
    product: 'Seguro',
    group: 'vida',
    plan: 'Básico',
    coverages: [],
    assistances: [],
    premiums: [90_000, 100, 100],
  };
  const policy = bank.insure({ owner, payer: { account }, ...terms });
  bank.changePayer(policy.payments, { card });
  bank.clock.advance(days);
  const back = bank.cancelPolicy(policy);
  expect(back).toBeGreaterThan(0);
  const returned = account.entries.filter(({ description }) => description === 'Devolução Seguro');
  const bought = card.purchases.filter(({ reference }) => reference === String(policy.id));
  expect([returned.length, sumOf(bought) >= 0, audit(bank)]).toEqual([1, true, []]);
});
