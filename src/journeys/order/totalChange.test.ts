import { expect, test } from 'vitest';
import { totalChange } from './totalChange';

test.each([
  ['the investment', 5000, 8000, { total: 8000 }],
  ['another one', 5000, 7000, undefined],
  ['a first one whose total nobody knew before', undefined, 3000, undefined],
])('after a lost answer, %s is in the total', async (_, before, after, found) => {
  const totals = [before, after];
  const readTotal = async () => totals.shift() ?? Promise.reject(new Error('No total'));
  const { prepare, lookUp } = totalChange(readTotal, 3000, {});
  expect(await lookUp(await prepare())).toEqual(found);
});
