/*
 * Checks the letters taken from names, including emojis, brackets and a restricted pair cut to its
 * first letter.
 */
import { expect, it } from 'vitest';
import { initials } from './Avatar';

it.each([
  ['Ana Maria de Souza', 'AS'],
  ['ana', 'A'],
  ['Carlos Uchoa', 'C'],
  ['João 😀', 'J'],
  ['❤️ Bia (trabalho)', 'BT'],
  ['😀', ''],
  [undefined, ''],
])('the initials of %s are "%s"', (name, letters) => {
  expect(initials(name)).toBe(letters);
});
