/*
 * Checks which ids remain after a press, for single and multiple choice.
 */
import { describe, expect, it } from 'vitest';
import { toggleChoice } from '.';

describe('choose', () => {
  // At the limit of 2, pressing "c" changes nothing, but "b" can still be deselected.
  it.each([
    [['a'], 'b', {}, ['b']],
    [['a'], 'a', {}, ['a']],
    [['a'], 'b', { multiple: true }, ['a', 'b']],
    [['a', 'b'], 'a', { multiple: true }, ['b']],
    [['a', 'b'], 'c', { multiple: true, max: 2 }, ['a', 'b']],
    [['a', 'b'], 'b', { multiple: true, max: 2 }, ['a']],
  ])('of %o, %s with %o leaves %o', (chosen, id, rules, left) => {
    expect([...toggleChoice(new Set(chosen), id, rules)]).toEqual(left);
  });
});
