/*
 * Follows openCardOption through a password-protected option, first with success and then with a
 * failing load.
 */
import { expect, it, vi } from 'vitest';
import { keepSecret } from '@/core/user';
import { hasCardPassword } from '../credential';
import { startWithCard } from '../store/testing';
import { defineCardOption, openCardOption } from '.';

// Answers the password question at once, so that the test needs no input.
vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('112233') }));

it("opens an option without the card's number or password in the route, and shows if loading fails", async () => {
  const { card, stack, navigation } = await startWithCard();
  const option = defineCardOption({ id: 'x', label: '', iconName: 'lock', place: 'more', password: true, target: 'CardInfo' });
  await openCardOption(option, card, navigation);
  // Compares the whole list of calls, so an additional parameter in the route would fail the test.
  expect(stack.navigate.mock.calls).toEqual([['CardInfo', { cardId: card.id, cardAccountNumber: card.numeroContaCartao }]]);
  expect(hasCardPassword(card)).toBe(true);

  await openCardOption({ ...option, loadFirst: () => Promise.reject(new Error('Fora do ar')) }, card, navigation);
  await vi.waitFor(() => expect(stack.push).toHaveBeenCalledWith('FeedbackFlow', expect.anything()));
  // Still the one call from the first opening: after a failed load the target stays closed, and
  // the password is forgotten.
  expect(stack.navigate).toHaveBeenCalledOnce();
  expect(hasCardPassword(card)).toBe(false);
});
