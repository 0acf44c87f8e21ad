/*
 * Checks formatCapMoney with numbers, numeric text and zero, which gives empty text.
 */
import { expect, test } from 'vitest';
import { formatCapMoney } from './texts';

test.each([
  [1500.5, 'R$ 1.500,50'],
  ['99.90', 'R$ 99,90'],
  ['50', 'R$ 50,00'],
  [0, ''],
])('%s is formatted as "%s"', (value, text) => expect(formatCapMoney(value)).toBe(text));
