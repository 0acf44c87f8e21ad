/*
 * Checks the helpers behind the cards with plain values, mostly at their edges.
 */
import { expect, test } from 'vitest';
import { categoryIconName, extractIdFromUrl, parseTitle } from './cards';

test('a shop and its category', () => {
  expect([parseTitle(5), parseTitle(2.5), parseTitle(0), parseTitle()]).toEqual(['5% de cashback', '2,5% de cashback', '', '']);
  expect([categoryIconName(7), categoryIconName(22)]).toEqual(['ui-pet', 'solid-user']);
  // An address that ends with a slash gives an empty id.
  expect([extractIdFromUrl('https://a.b/loja/502'), extractIdFromUrl('https://a.b/')]).toEqual(['502', '']);
});
