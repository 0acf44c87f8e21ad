/*
 * Checks which variables `hiddenStateOf` reports because functions change them where the sandbox
 * bank can't find them. The texts are only parsed and never run, so names such as `clock` or
 * `soon` need no declaration.
 */
import { expect, test } from 'vitest';
import { hiddenStateOf } from './hidden-state.mjs';

/**
 * The variable's name comes first in each message, before `withState`, so the first match is the
 * right one.
 */
const found = (text) => hiddenStateOf('sandbox/bank/visits.ts', text).map((problem) => problem.match(/`(\w+)`/)[1]);

test.each([
  [
    'a variable of the function that builds it',
    'export function createVisits() { let count = 0; return { add: () => { count += 1; } }; }',
  ],
  [
    'a list that only functions know',
    'const createVisits = () => { const count = []; return { add: (one) => count.push(one), all: () => count }; };',
  ],
  [
    'an object that only functions know',
    'function plan(clock) { const count = { left: 3 }; clock.at(soon, () => { count.left -= 1; }); }',
  ],
  [
    'several members at once',
    'function plan(clock) { const count = {}; clock.at(soon, () => Object.assign(count, { left: 1 })); }',
  ],
  ['a variable of the file', 'let count = 0; export function visit() { count += 1; return count > 3; }'],
  ['a list of the file', 'const count = new Set(); export const visit = (one: Visit) => count.add(one);'],
])('the bank may not keep what it changes in %s', (_, text) => {
  expect(found(text)).toEqual(['count']);
});

// Each row leaves `isHidden` by another way. `count` and `bond` are handed over in the function
// that creates them. `++last` passes as a counter because it's a prefix, while `last += 1`
// wouldn't. The callback of `map` counts as part of `sum`, so `left` isn't changed from elsewhere.
test.each([
  [
    'an object with a name for `undo`',
    'function create() { const count = { left: 3 }; return withState(() => { count.left -= 1; }, count); }',
  ],
  ['a list that somebody gets', 'function create() { const all = []; return { all, add: (one) => all.push(one) }; }'],
  ['a contract', 'function open(owner) { const bond = {}; owner.bonds.push(bond); owner.at(() => { bond.isOver = true; }); }'],
  ['a number that nobody has had before', 'let last = 0; export const open = () => ({ id: ++last });'],
  [
    'a sum that is added up at once',
    'function sum(all) { let left = 3; return all.map((one) => { left -= one; return left; }); }',
  ],
  [
    'another variable of the same name',
    'let count = 0; function sum(all) { let count = 0; for (const one of all) count += one; return count; }',
  ],
])('it may change %s', (_, text) => {
  expect(found(text)).toEqual([]);
});
