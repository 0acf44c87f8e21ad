import { expect, test, vi } from 'vitest';
import { CONNECTION_ERROR_MESSAGE, customerText } from '@/core/errors';
import { whenOnline } from './when-online';

test('without a connection, customers read that a screen is missing because of that', async () => {
  const load = vi.fn(async () => 'screen');
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  expect(await whenOnline(load).catch(customerText)).toBe(CONNECTION_ERROR_MESSAGE);
  expect(load).not.toHaveBeenCalled();
  onLine.mockRestore();
  expect(await whenOnline(load)).toBe('screen');
});

test.each([
  'Failed to fetch dynamically imported module: https://kov/pix.js',
  'error loading dynamically imported module: https://kov/pix.js',
  'Importing a module script failed.',
])('the same if the browser believes to be online, and says “%s”', async (words) => {
  expect(await whenOnline(() => Promise.reject(new TypeError(words))).catch(customerText)).toBe(CONNECTION_ERROR_MESSAGE);
});
