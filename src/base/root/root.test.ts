/*
 * Covers what the root does around the login: choosing the theme, telling the native app about it,
 * and resetting the login when the bank asks for it. Themes and parameters outlive a single test,
 * so the hooks empty the parameters before each test and return to the default theme after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { KovUser } from '@/core/user';
import { activeTheme } from '@/design-system/theme';
import { startSandbox } from '@/sandbox';
import { changeTheme, followCustomer, getInitialTheme } from '../shared/theme';
import { startUp } from './start-up';

beforeEach(() => parameters.persistParameters({}));
afterEach(() => changeTheme());

test("the app has the theme of the current customer's segment, and starts with the last one's", async () => {
  const { bank, phone, logIn } = startSandbox();
  const tell = vi.spyOn(phone.KovRNSettings, 'setStyle');
  const stop = followCustomer();
  const { sebastiao } = bank.customers;
  await logIn('sebastiao');
  const [client] = accounts.getAllClient();
  const [account] = client.accounts;
  expect(getInitialTheme({})).toBe('velmar');
  // These parameters name another account, so the remembered theme isn't used for it.
  expect(getInitialTheme({ branch: '1', number: '1', holder: '1' })).toBeUndefined();

  // Logging out and in with the same segment must not tell the native app again: 'velmar' is
  // reported once in total.
  KovUser.clear();
  KovUser.update(client, account);
  expect(activeTheme().id).toBe('velmar');
  expect(tell.mock.calls).toEqual([['velmar']]);

  sebastiao.segment = undefined;
  KovUser.clear();
  await logIn('sebastiao');
  expect(activeTheme().id).toBe('vedadu_branco');
  stop();
});

// The first '' changes nothing and the second 'branco' is a repetition, so four calls lead to two
// reports. The last '' is reported under the default theme's full name.
test('the native app is told about each change of theme once, even if the kit uses its default for it', () => {
  const tell = vi.spyOn(startSandbox().phone.KovRNSettings, 'setStyle');
  for (const id of ['', 'branco', 'branco', '']) changeTheme(id);
  expect(tell.mock.calls).toEqual([['branco'], ['vedadu_branco']]);
});

// Even the matching version is reset at the first start only, because startUp stores the version
// before it resets.
test.each([
  [undefined, [0, 0]],
  ['another version', [0, 0]],
  ['this version', [1, 0]],
])('the bank asks %s to reset: resets at the first and the second start %o', async (wanted, resets) => {
  const { phone } = startSandbox();
  const reset = vi.fn();
  Object.assign(phone.KovRNSettings, { getAppVersion: async () => 'this version' });
  Object.assign(phone.NativeShell, { resetLogin: reset });
  if (wanted) await parameters.persistParameters({ RESET_BUNDLE_LOGIN: wanted });
  for (const expected of resets) {
    // Cleared before each start, so that the numbers in the table count one start and not the sum.
    reset.mockClear();
    await startUp();
    expect(reset).toHaveBeenCalledTimes(expected);
  }
});
