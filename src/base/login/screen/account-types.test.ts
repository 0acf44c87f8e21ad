/*
 * Checks that accounts without stored numbers get an empty description, and that a check digit of
 * 0 isn't mistaken for a missing one.
 */
import { expect, test } from 'vitest';
import type { AccountRecord } from '@/core/accounts';
import { accountTypes } from './account-types';

const stored = (accountPF = {}) => ({ accountPF, accountPJ: {}, accountNC: {} }) as AccountRecord;

test('the description of a stored account only includes the numbers that it has', () => {
  expect(accountTypes.map((type) => type.describe(stored()))).toEqual(['', '', '', '']);
  const described = accountTypes[0].describe(stored({ branch: 1234, number: 45678, number_digit: 0 }));
  expect(described.replace(/\u2060/g, '').replace(/\s/g, ' ')).toBe('Agência 1234 · Conta 45678-0');
});
