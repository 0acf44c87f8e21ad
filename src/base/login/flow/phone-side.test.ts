/*
 * Checks how the login treats the phone: which context call the shell receives, when a new
 * identifier is allowed, and in which order bank and phone take it over. The tables set the
 * switches directly on the shared parameters object and pick the platform through the sandbox.
 */
import { expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { startSandbox } from '@/sandbox';
import { replaceDeviceId } from '../operations';
import { canChangeIdAto, changeContextHM, changeIdAto } from './phone-side';

// The name splits at the slash and hyphens don't count on either side, so 12-3/45-6 matches 123
// and 456. With conta 457, Android clears the context while iOS makes no call. Missing numbers
// count as a mismatch, but without a named account nothing is called.
test.each([
  ['android', '12-3/45-6', { agencia: '123', conta: '456' }, 'forceChangeContextHM'],
  ['ios', '12-3/45-6', { agencia: '12-3', conta: '45-6' }, 'forceChangeContextHM'],
  ['android', '12-3/45-6', { agencia: '123', conta: '457' }, 'clearContextHM'],
  ['ios', '12-3/45-6', { agencia: '123', conta: '457' }, undefined],
  ['android', '12-3/45-6', {}, 'clearContextHM'],
  ['android', undefined, { agencia: '123', conta: '456' }, undefined],
] as const)("the app stores' test account, on %s with %s", (platform, named, account, expected) => {
  parameters.qelParameters = { LOJA_APPLE_ANDROID: named };
  const { phone } = startSandbox({ platform });
  const called: string[] = [];
  phone.KovRNUtils.forceChangeContextHM = () => void called.push('forceChangeContextHM');
  phone.KovRNUtils.clearContextHM = () => void called.push('clearContextHM');
  changeContextHM(account);
  expect(called).toEqual(expected ? [expected] : []);
});

// On Android a second customer is enough for a no, and the pilot can't outweigh the disabling
// switch. On iOS the number of customers doesn't count, and the pilot does outweigh the switch,
// under either property name.
test.each([
  ['android', {}, 1, [], true],
  ['android', {}, 2, [], false],
  ['android', { VSK_DISABLE_ANDROID: 'true' }, 1, ['TROCA_SEMENTE_IOS'], false],
  ['ios', {}, 2, [], true],
  ['ios', { VSK_DISABLE_IOS: 'true' }, 1, [], false],
  ['ios', { VSK_DISABLE_IOS: 'true' }, 1, [{ pilotoApp: 'TROCA_SEMENTE_IOS' }], true],
  ['ios', { VSK_DISABLE_IOS: 'true' }, 1, [{ nomeAplicativo: 'TROCA_SEMENTE_IOS' }], true],
] as const)(
  'the phone may get a new identifier on %s with %j and %i customers, pilots %j: %s',
  (platform, features, customers, pilots, expected) => {
    parameters.qelParameters = features;
    startSandbox({ platform });
    vi.spyOn(accounts, 'getAllClient').mockReturnValue(Array(customers).fill({}));
    expect(canChangeIdAto([...pilots], { newDeviceID: 'B' })).toBe(expected);
    // Without a new identifier, even the rows that expect true must give false.
    expect(canChangeIdAto([...pilots], {})).toBe(false);
  },
);

test("the bank doesn't learn a new identifier from a phone that can't use it", () => {
  const { phone } = startSandbox({ platform: 'ios' });
  const mayChange = () => canChangeIdAto(['TROCA_SEMENTE_IOS'], { newDeviceID: 'B' });
  expect(mayChange()).toBe(true);
  Object.assign(phone.KovRNLoginManager, { adoptNewId: undefined });
  expect(mayChange()).toBe(false);
});

test.each([true, false])('the phone only uses its new identifier after the bank has accepted it: %s', async (isTaken) => {
  const { bank, phone } = startSandbox();
  if (!isTaken) bank.misbehave(replaceDeviceId, 'fail');
  const adopt = vi.spyOn(phone.KovRNLoginManager, 'adoptNewId');
  expect(await changeIdAto({ deviceId: 'A', newDeviceID: 'B' })).toBe(isTaken);
  // Expects 1 or 0 calls: a failing bank request jumps to the `catch` before `adoptNewId` is
  // reached.
  expect(adopt).toHaveBeenCalledTimes(Number(isTaken));
});
