/*
 * Checks which terms are highlighted for long, short, unsorted and empty lists.
 */
import { expect, test } from 'vitest';
import { filterFeaturedInstallments } from './featured';

/**
 * Both ends are included, so range(2, 6) gives five terms.
 */
const range = (least: number, most: number) => Array.from({ length: most - least + 1 }, (_, more) => least + more);

// Terms 1 to 12 count as a long list, but 12 is the only whole year, so the five longest are
// expected instead.
test.each([
  [range(1, 30), [24, 12]],
  [range(1, 10), [10, 9, 8, 7, 6]],
  [range(2, 6), [6, 5, 4, 3]],
  [
    [3, 1, 2],
    [3, 2],
  ],
  [range(1, 12), [12, 11, 10, 9, 8]],
  [[4], [4]],
  [[], []],
])('for the terms %j, a purchase highlights %j', (terms, featured) => {
  const options = terms.map((quantidadeParcela) => ({ quantidadeParcela }));
  expect(filterFeaturedInstallments(options).map(({ quantidadeParcela }) => quantidadeParcela)).toEqual(featured);
});
