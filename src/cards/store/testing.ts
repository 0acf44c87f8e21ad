/*
 * Starts tests of the card store without screens: it logs a sandbox customer in and returns their
 * first card twice, as the bank holds it and as the app loads it.
 */
import { vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { loadCards } from '.';

export const firstCard = async () => (await loadCards()).cards[0];

/** Logs in without rendering screens. `screen.saw` records messages to the customer, `stack` records navigation. */
export async function startWithCard(who: 'marina' | 'otavio' | 'aurora' = 'marina') {
  const screen = pretendKit();
  const { bank, logIn } = startSandbox();
  const [atBank] = (await logIn(who)).cards;
  const stack = { navigate: vi.fn(), push: vi.fn(), replace: vi.fn() };
  // Only three methods are mocked, hence the cast.
  const navigation = stack as unknown as Navigation;
  const card = await firstCard();
  return { screen, bank, logIn, atBank, card, stack, navigation, gateway: standBefore(bank) };
}
