/*
 * Tests which expiry dates the field accepts, and that reading and writing one gives the same
 * text.
 */
import { expect, test, vi } from 'vitest';
import { cardExpiryError, readExpiry, writeExpiry } from './ExpiryField';

test('a card is valid until the last day of its month', () => {
  // An hour before June, so "05/26" is still valid while "04/26" ended with April.
  vi.setSystemTime(new Date(2026, 4, 31, 23));
  expect(cardExpiryError('05/26')).toBe('');
  expect(cardExpiryError('04/26')).toBe('Cartão vencido');
  for (const text of ['13/30', '00/30', '05/3', '']) expect(cardExpiryError(text)).toMatch(/^Digite/);
  expect(writeExpiry(readExpiry('05/26'))).toBe('05/26');
});
