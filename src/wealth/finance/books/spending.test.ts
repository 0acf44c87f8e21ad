/*
 * Checks how a customer's entries are sorted into categories, counted as spending and proposed for
 * the tax return. Each test starts a sandbox of its own, so that no money moved in one shows up in
 * another. The first three move or pay money and then read today's lines with linesIn, while the
 * last reads the history that the sandbox comes with. Amounts are in cents.
 */
import { expect, test } from 'vitest';
import { pixWords, startSandbox } from '@/sandbox';
import { linesIn, spentAmong } from './sandbox';
import { dayOf } from './sources/sandbox';

const WATER = '82670000000934501620123456789012345678901234';
const TAX = '81670000000512001620123456789012345678901234';

test('a large refund of one payment does not hide what the customer has spent on other things', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [from] = marina.accounts;
  const words = { counterpart: 'Amy Whitfield', description: 'Remessa ao exterior' };
  // The two payments add up to 32,000, far less than the refund of 900,000, so setting the refund
  // off against all spending would leave nothing of them.
  bank.move({ from, amount: 30_000, description: 'Apartamento na planta', counterpart: 'Construtora' });
  bank.move({ from, amount: 2_000, description: 'Pix enviado', counterpart: 'Maria' });
  const refund = { description: 'Devolução de remessa ao exterior', meaning: 'refund', refundOf: words.description } as const;
  // The later spread wins: the description is the refund's, while the counterpart still comes from
  // words.
  bank.move({ ...words, ...refund, to: from, amount: 900_000 });
  const today = dayOf(bank.clock.now());
  const lines = linesIn({ customer: marina, bank }, { dataInicio: today, dataFim: today });
  const spent = spentAmong(lines).map(({ amount }) => amount);
  // The sandbox may have other spending today, so the list only has to contain these two.
  expect(spent).toEqual(expect.arrayContaining([-30_000, -2_000]));
  expect(spent).not.toContain(900_000);
});

test('cash from a shop is a withdrawal, also if it was given back, and no spending on food', () => {
  const { bank } = startSandbox();
  const { marina, aurora } = bank.customers;
  const given = { ...pixWords({ amount: 20_000, cash: 20_000 }, false), amount: 20_000 };
  const returned = { ...pixWords({ amount: 20_000 }, true), amount: 5_000, meaning: 'refund', refundOf: 'Pix Saque' } as const;
  bank.move({ ...given, from: marina.accounts[0], to: aurora.accounts[0] });
  bank.move({ ...returned, from: aurora.accounts[0], to: marina.accounts[0] });
  const today = dayOf(bank.clock.now());
  const lines = linesIn({ customer: marina, bank }, { dataInicio: today, dataFim: today });
  // Seen from marina's account, the withdrawal is negative and the returned part positive.
  const sorted = lines.filter(({ amount }) => [-20_000, 5_000].includes(amount)).map((line) => line.sorted.nomeCategoria);
  expect(sorted).toEqual(['Saques', 'Saques']);
});

test('a utility bill belongs to the home and a tax to the taxes, even if their senders are unknown', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  for (const barCode of [WATER, TAX])
    bank.slips.pay({ slip: bank.slips.find(barCode), from: { account: marina.accounts[0] }, date: bank.clock.now() });
  const today = dayOf(bank.clock.now());
  const lines = linesIn({ customer: marina, bank }, { dataInicio: today, dataFim: today });
  const sorted = lines.filter(({ original }) => /^Pagamento de conta/.test(original)).map((line) => line.sorted.nomeCategoria);
  // Sorted, because the order of the lines doesn't matter here.
  expect(sorted.sort()).toEqual(['Contas da casa', 'Impostos']);
});

test('only contributions to a pension plan that lowers the income tax are proposed for the tax return', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const lines = linesIn({ customer: marina, bank }, { dataInicio: '2000-01-01', dataFim: dayOf(bank.clock.now()) });
  // A set merges repeated contributions into one value. It would be empty without matching lines,
  // so a set with just undefined also proves that there are some.
  const groupsOf = (name: string) =>
    new Set(lines.filter(({ original }) => original.endsWith(name)).map(({ taxGroup }) => taxGroup));
  expect([groupsOf('Rodudoz Futuro'), groupsOf('Rodudoz Júnior')]).toEqual([new Set(['1']), new Set([undefined])]);
});
