/*
 * Checks that refuseDuplicates counts a screen only where its module has the bundle's own name.
 */
import { expect, test } from 'vitest';
import { refuseDuplicates } from './routes.mjs';

const homeIn = (module) => ({ routes: [{ screen: 'Home', module }] });

test('names may be repeated in modules, but otherwise belong to one bundle', () => {
  // Only cards owns Home here, because "life" is neither bundle's name.
  const apart = { cards: homeIn('cards'), insurance: homeIn('life'), credit: homeIn('life') };
  expect(() => refuseDuplicates(apart)).not.toThrow();
  expect(() => refuseDuplicates({ ...apart, pix: homeIn('pix') })).toThrow('Home belongs to cards and to pix.');
});
