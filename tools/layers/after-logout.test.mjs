/*
 * Checks `leftBehindOf` on short pieces of source passed to it as strings. Both tables pair a
 * label for the test's title with such a text: the first expects one message about `last`, the
 * second none. Stores and values read from `KovUser` have their own tests at the end.
 */
import { expect, test } from 'vitest';
import { leftBehindOf } from './after-logout.mjs';

/**
 * A message without a word in backquotes makes `match` return null, so the test throws instead of
 * passing.
 */
const found = (text) => leftBehindOf('src/pix/last.ts', text).map((problem) => problem.match(/`(\w+)`/)[1]);

test.each([
  ['a variable', 'let last: Payee | undefined; export const remember = (payee: Payee) => { last = payee; };'],
  ['a list', 'export const last: Payee[] = []; export const remember = (payee: Payee) => last.push(payee);'],
  ['a map', 'const last = new Map<string, Payee>(); export const remember = (payee: Payee) => last.set(payee.key, payee);'],
  ['an object', 'const last = { payee: undefined }; export const remember = (payee: Payee) => { last.payee = payee; };'],
  ['an amount', 'let last = 0; export const remember = (amount: Cents) => { last = amount; };'],
])("%s that functions change may contain a customer's data after the logout", (_, text) => {
  // Comparing the whole list also rules out a second message, for example about `remember`.
  expect(found(text)).toEqual(['last']);
});

// In the last row, `sum` assigns to its own `last`. The outer one stays 0, so going by the name
// alone would report it wrongly.
test.each([
  [
    'is cleared',
    'let last: Payee; export const remember = (payee) => { last = payee; }; onLoginEnd(() => { last = undefined; });',
  ],
  [
    'is explained',
    '/** The theme. It survives\n * the logout. */\nexport let last = ""; export const remember = (id) => { last = id; };',
  ],
  ['counts', 'let last = 0; export function idOf() { last += 1; return last; }'],
  ['is a switch', 'let last = false; export const begin = () => { last = true; };'],
  [
    'disappears with its object',
    'const last = new WeakMap<Flow, Payee>(); export const remember = (flow, payee) => last.set(flow, payee);',
  ],
  ['is filled by the file itself', 'const last = []; for (const each of KEYS) last.push(each);'],
  [
    'belongs to a function',
    'let last = 0; export const sum = (all) => { let last = 0; for (const each of all) last = each; return last; };',
  ],
])('a variable that %s may stay', (_, text) => {
  expect(found(text)).toEqual([]);
});

test('only `scopedStore` creates stores, because it empties them', () => {
  const [problem] = leftBehindOf(
    'src/pix/last.ts',
    "import { create } from 'zustand';\nexport const useLast = create(() => ({}));",
  );
  expect(problem).toContain('scopedStore');
});

test('nothing about the customer is read only once', () => {
  // This line reads the account once, when the file loads. The function below reads it again at
  // each call.
  expect(found('const account = KovUser.account;')).toEqual(['account']);
  expect(found('const accountOf = () => KovUser.account;')).toEqual([]);
});
