/*
 * Checks when the tracking helpers report an event and what they send. The analytics methods are
 * replaced by spies that do nothing.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { registerCCKEvent, TrackerContext, useCCKTracking } from './tracking';

test('a press is only reported if the context wants it, with a name of at most fifty characters', () => {
  const sent = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent').mockImplementation(() => {});
  const handler = vi.fn();
  // Without a provider the default context has `track: false`, so the very same handler comes back
  // unwrapped.
  expect(renderHook(() => useCCKTracking('Tela')).result.current('Pix', 'PAYMENT_KIND', handler)).toBe(handler);

  const { result } = renderHook(() => useCCKTracking(' Tela'), {
    wrapper: ({ children }) => <TrackerContext value={{ track: true, context: 'Loja' }}>{children}</TrackerContext>,
  });
  result.current('x'.repeat(60), 'PAYMENT_KIND', handler)?.(7);
  // The leading space is trimmed before the cut, so `Tela||` takes six of the fifty characters and
  // leaves 44.
  expect(sent.mock.calls).toEqual([['Loja', 'Forma de pagamento', `Tela||${'x'.repeat(44)}`]]);
  expect(handler).toHaveBeenCalledWith(7);
});

test("an event with more than ten parameters isn't sent", () => {
  const sent = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEventWithParameters').mockImplementation(() => {});
  // Spreading an array gives one key per element, so ten parameters pass and eleven don't.
  for (const length of [10, 11]) registerCCKEvent('PAYMENT_PIX', 'COPY_CODE', { ...Array.from({ length }, () => 1) });
  expect(sent).toHaveBeenCalledOnce();
});
