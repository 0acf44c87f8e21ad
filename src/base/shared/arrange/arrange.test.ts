/*
 * Checks how items are selected and sorted, and how the resulting order becomes the list that the
 * bank receives. The last test covers the way in, from the customer's balances to the entries of
 * the editor.
 */
import { expect, test } from 'vitest';
import { buildAllItens, getFinalOrderArray } from '@/base/home/balance/redemption-order';
import { Money } from '@/core/text';
import { moveUp, orderOf, toggle } from './arrange';

const item = (identifier: string, selected = true) => ({ identifier, desc: identifier, selected });
/**
 * Writes a list as one line with the unselected items in brackets, so "b (a)" means that b is
 * selected and a isn't.
 */
const written = (items: ReturnType<typeof item>[]) =>
  items.map(({ identifier, selected }) => (selected ? identifier : `(${identifier})`)).join(' ');
/**
 * All rows below start from this one array, which works because toggle and moveUp return new
 * arrays.
 */
const items = [item('a'), item('b'), item('c', false), item('d', false)];

// A toggled item lands between the two groups. Removing a therefore makes it the first of the
// others, and adding d makes it the last of the selected ones.
test.each([
  ['a removed item leaves the order', toggle(items, 'a'), 'b (a) (c) (d)'],
  ['a selected item is added at the end', toggle(items, 'd'), 'a b d (c)'],
  ['an item moves up', moveUp(items, 'b'), 'b a (c) (d)'],
  ["the first item can't move up", moveUp(items, 'a'), 'a b (c) (d)'],
  ['an unknown item changes nothing', toggle(items, 'x'), 'a b (c) (d)'],
])('%s', (_, arranged, expected) => expect(written(arranged)).toBe(expected));

const zeros = (count: number): string[] => Array(count).fill('0');

// Two chosen items leave eight places for "0", and ten leave none. With nothing chosen the first
// place holds "99", or the fixed entry if there is one.
test.each([
  ['the chosen ones, then empty places', [item('301'), item('302'), item('9', false)], ['301', '302', ...zeros(8)]],
  ['nothing to redeem', [item('301', false)], ['99', ...zeros(9)]],
  ['what is always redeemed, although nothing is chosen', [item('301', false)], ['105', ...zeros(9)], ['105']],
  ['all places taken', Array.from({ length: 10 }, (_, at) => item(`${at + 1}`)), '1 2 3 4 5 6 7 8 9 10'.split(' ')],
])('the bank receives ten places: %s', (_, entries, ruler, always?: string[]) =>
  expect(getFinalOrderArray(entries, always)).toEqual(ruler),
);

test('the editor starts with the current order', () => {
  const balance = (identifierResgate: string) => ({
    identifierResgate,
    codigoTipo: 5,
    nomeItem: 'CDB',
    valor: Money.cents(1234.56),
    isShowOnHome: false,
  });
  // Active balances come first and are the selected ones, so item 2 stands before item 1 and alone
  // makes up the order.
  const entries = buildAllItens({ editData: { activeData: [balance('2')], inactiveData: [balance('1')] } });
  expect(entries.map(({ identifier }) => identifier)).toEqual(['2', '1']);
  expect(entries[0].description).toBe('R$ 1.234,56');
  expect(orderOf(entries)).toEqual(['2']);
});
