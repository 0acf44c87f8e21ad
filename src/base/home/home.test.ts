/*
 * Checks the parts of the home that work without its screens: the next step for paid
 * notifications, a company's bill schedule, the chat badge and the saving of a nickname. The tests
 * log in to a sandbox, call the function or hook directly, and then look at its result, the
 * navigation or the account.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts, KovAccountType } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovUser } from '@/core/user';
import { membershipOf } from '@/payments/dda/shared/sandbox';
import { startSandbox } from '@/sandbox';
import { findBillSchedule } from './company/operations';
import { nextScreen } from './notification-plans';
import { useChatBadgeCount } from './screen/chat';

// The number of phones decides the screen: one leads straight to activation, two to personalising
// and three to a choice among them.
test.each([
  [3, 'ChoosePhones', { phoneNumber: [{}, {}, {}] }],
  [2, 'PersonalizeNotifications', { params: {} }],
  [1, 'ActivateNotifications', { params: { haveMoreThanOnePhoneNumber: false }, screen: 'HomeTabContainer' }],
])('with %i known phone numbers, the paid notifications continue with %s', async (count, screen, params) => {
  await startSandbox().logIn('marina');
  const { AuthorizedBundleNavigation } = await import('@/core/authorisation');
  const navigate = vi.spyOn(AuthorizedBundleNavigation, 'navigateBundle').mockResolvedValue(true);
  await nextScreen(vi.fn() as never, 2, Array(count).fill({}));
  expect(navigate).toHaveBeenCalledWith(expect.anything(), screen, { params }, expect.anything());
  navigate.mockRestore();
});

test('a slip that was issued today and is due today counts among those due today', async () => {
  const { bank, logIn } = startSandbox();
  const aurora = await logIn('aurora');
  membershipOf(bank, aurora).contract = '1';
  // Issued and due at the same moment, which is the earliest case of a slip due today. The amount
  // is in cents, so 5_000 is read back as 50.
  bank.slips.issue({ issuer: { name: 'Kovara' }, payer: aurora, amount: 5_000, due: bank.clock.now() });
  expect((await findBillSchedule())?.listaBoletos?.[0]).toMatchObject({ titulo: 'Vencem hoje', valor: 50 });
});

test('the number of unread chat messages is there at once when the home starts again, but not for the next customer', async () => {
  await startSandbox().logIn('marina');
  const first = renderHook(useChatBadgeCount);
  act(() => EventBus.publish(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, 2));
  first.unmount();
  // The count outlives the unmounted hook and is there on the first render, without another event.
  // Clearing the user resets it to 0.
  expect(renderHook(useChatBadgeCount).result.current).toBe(2);
  act(() => KovUser.clear());
  expect(renderHook(useChatBadgeCount).result.current).toBe(0);
});

test('a new nickname is saved with the account', async () => {
  const { updateClientProfileInfo } = await import('./profile-info');
  const { loginRecords } = await import('@/sandbox');
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const { marina } = bank.customers;
  await updateClientProfileInfo({ ...loginRecords.PF(marina, marina.users[0]), nomeCliente: 'Mari' });
  expect(KovUser.account).toMatchObject({ nickname: 'Mari', accountType: KovAccountType.PADRAO });
  // The change must reach both the current account and the saved copy.
  expect(KovUser.account && accounts.getSavedAccount(KovUser.account)?.nickname).toBe('Mari');
});
