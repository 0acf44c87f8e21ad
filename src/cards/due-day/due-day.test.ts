/*
 * Runs changeDueDay against the sandbox bank and compares invoices before and after the next
 * closing. The password prompt and the animation are replaced, so neither holds up the flow.
 */
import { expect, it, vi } from 'vitest';
import { keepSecret } from '@/core/user';
import { invoicesOf } from '@/sandbox';
import { firstCard, startWithCard } from '../store/testing';
import { changeDueDay } from './changeDueDay';

vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('112233') }));
// hide must call its callback, since what follows the animation would otherwise not run.
vi.mock('@/ui-kit/overlays/KovReinforcementAnimation', () => ({
  KovReinforcementAnimation: { show() {}, leave() {}, hide: (_: boolean, then: () => void) => then() },
}));

it('changes the due day from the next invoice on, but not twice within thirty days', async () => {
  const { screen, bank, atBank, card } = await startWithCard();
  // Collects the distinct due days of either the future invoices or all others.
  const days = (future: boolean) =>
    new Set(
      invoicesOf(atBank, bank.clock.now()).flatMap(({ state, due }) => ((state === 'FUTURA') === future ? due.getDate() : [])),
    );
  expect(await changeDueDay(card, 25)).toBe(true);
  expect([days(false), days(true)]).toEqual([new Set([10]), new Set([25])]);
  // The sandbox clock is still within thirty days of the first change.
  expect(await changeDueDay(card, 5)).toBe(false);
  expect(screen.saw).toContainEqual(expect.stringContaining('30 dias'));
  expect((await firstCard()).diaVencimentoConta).toBe(25);
});
