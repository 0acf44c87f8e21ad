/*
 * Renders the instalment highlight for one payment after another, and checks when it appears,
 * loses its hint or ends. The stored display count carries over from one render to the next, so
 * the order of the amounts matters.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { BUNDLES } from '@/core/bundles';
import { QelParametersPersistenceAS } from '@/core/storage';
import { type Cents, Money } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import { startSandbox } from '@/sandbox';
import { PersonType } from '../../shared/tables';
import { beginIn } from '../../shared/testing';
import { newPayment } from '../draft';
import { useInstalmentHighlight } from './highlight';

afterEach(() => {
  QelParametersPersistenceAS.qelParameters = {};
});

async function shownFor(amount: Cents) {
  const draft = newPayment({ name: 'Paulo', person: PersonType.NATURAL_PERSON }, 'KEY', bankDay(), { amount });
  const { result } = renderHook(() => useInstalmentHighlight(draft));
  // The count is read from storage asynchronously, so the highlight only arrives after the first
  // render.
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  const { isHighlighted, hasHint } = result.current;
  return isHighlighted ? (hasHint ? 'with hint' : 'plain') : 'none';
}

// The limit is 1. R$ 49,99 isn't counted, so the next three payments find counts of 0, 1 and 2.
// The hint is shown up to a count of 1, and the third payment is highlighted without it. In the
// second area the highlight itself ends once the count reaches 1.
test.each([
  [BUNDLES.PIX, 'marina', ['none', 'with hint', 'with hint', 'plain']],
  [BUNDLES.SEGUROS, 'bento', ['none', 'with hint', 'none', 'none']],
] as const)('in %s instalments are highlighted for larger amounts, and only those are counted', async (bundle, who, expected) => {
  beginIn(bundle);
  const { bank, logIn } = startSandbox();
  bank.customers[who].pilots.push('PIX_DESTAQUE_PARCELAS');
  await logIn(who);
  QelParametersPersistenceAS.qelParameters = { PIX_DEST_PARC_COUNT: '1' };
  const shown = [];
  for (const amount of [4999, 5000, 5000, 5000]) shown.push(await shownFor(Money.fromCents(amount)));
  expect(shown).toEqual(expected);
});
