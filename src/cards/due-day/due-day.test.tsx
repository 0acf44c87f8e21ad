/*
 * Checks the change of due day with its confirmation pressed on the page, and how accepted
 * settings are shown while the bank still sends the former ones. Both tests read the card again
 * through firstCard, so they see what the screens would get.
 */
import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { bankChanged } from '@/core/query';
import { keepSecret } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { press } from '@/journeys/flow/testing';
import { rewritten } from '@/journeys/testing';
import { invoicesOf } from '@/sandbox';
import { type Card, changeCard } from '../store';
import { requestCardData } from '../store/operations';
import { firstCard, startWithCard } from '../store/testing';
import { changeDueDay } from './changeDueDay';

vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('112233') }));
vi.mock('@/ui-kit/overlays/KovReinforcementAnimation', () => ({
  KovReinforcementAnimation: { show() {}, leave() {}, hide: (_: boolean, then: () => void) => then() },
}));

/**
 * The change is started without await, because its promise can't settle until "Alterar" is
 * pressed. Awaiting it before the press would wait forever.
 */
async function moveTo(day: number, card: Card) {
  const isMoved = changeDueDay(card, day);
  await press('Alterar');
  return isMoved;
}

it('changes the due day from the next invoice on, but not twice within thirty days', async () => {
  const { screen, bank, atBank, card } = await startWithCard();
  // The confirmation has to be on the page for press to find it, so the host is rendered before
  // the first change.
  render(<OverlayHost />);
  const days = (future: boolean) =>
    new Set(
      invoicesOf(atBank, bank.clock.now()).flatMap(({ state, due }) => ((state === 'FUTURA') === future ? due.getDate() : [])),
    );
  expect(await moveTo(25, card)).toBe(true);
  expect([days(false), days(true)]).toEqual([new Set([10]), new Set([25])]);
  expect(await moveTo(5, card)).toBe(false);
  expect(screen.saw).toContainEqual(expect.stringContaining('30 dias'));
  expect((await firstCard()).diaVencimentoConta).toBe(25);
});

it('shows the settings that the bank has accepted, although it sends the former ones until the next closing', async () => {
  const { atBank, card, gateway } = await startWithCard();
  render(<OverlayHost />);
  // From here on the bank's answers carry these two values, whatever it has accepted; other fields
  // pass through unchanged.
  const former = { diaVencimentoConta: 10, indicadorDebitoContaCorrente: 'N' };
  expect(card).toMatchObject(former);
  gateway.at(
    requestCardData,
    rewritten((name, value) => former[name as keyof typeof former] ?? value),
  );
  await moveTo(25, card);
  await changeCard(card, 'automaticDebit', true);
  expect(await firstCard()).toMatchObject({ diaVencimentoConta: 25, indicadorDebitoContaCorrente: 'S' });
  // Going back to 'N' must leave the due day at 25, so each setting is kept on its own.
  await changeCard(card, 'automaticDebit', false);
  expect(await firstCard()).toMatchObject({ diaVencimentoConta: 25, indicadorDebitoContaCorrente: 'N' });

  // Once the bank sends them, they can also change elsewhere.
  gateway.at(requestCardData);
  // First the bank sends 25, the same as the accepted day. The 5 that follows must then win over
  // the remembered 25.
  for (const day of [25, 5]) {
    atBank.dueDay = day;
    // atBank was changed directly, without a command, so the change has to be announced before the
    // next reading.
    bankChanged();
    expect((await firstCard()).diaVencimentoConta).toBe(day);
  }
});
