import { expect, test } from 'vitest';
import { refuseDuplicates } from './routes.mjs';

const homeIn = (module) => ({ routes: [{ screen: 'Home', module }] });

test('a name may recur in modules, but has one owner', () => {
  const apart = { cards: homeIn('cards'), insurance: homeIn('life'), credit: homeIn('life') };
  expect(() => refuseDuplicates(apart)).not.toThrow();
  expect(() => refuseDuplicates({ ...apart, pix: homeIn('pix') })).toThrow('Home belongs to cards and to pix.');
});
