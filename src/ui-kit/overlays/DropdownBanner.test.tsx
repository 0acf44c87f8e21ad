/*
 * Walks one banner through its life: replaced by a question, refused, tapped, read aloud and
 * closed by its timer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { DropdownBanner } from './DropdownBanner';

afterEach(() => vi.useRealTimers());

it('belongs to its screen, waits for an answer if it asks something, and otherwise closes by itself', () => {
  vi.useFakeTimers();
  const banner = createRef<any>();
  const onRefuse = vi.fn();
  const onPress = vi.fn();
  render(
    <>
      <main>
        <DropdownBanner ref={banner} onRefuse={onRefuse} onPress={onPress} />
      </main>
      <OverlayHost />
    </>,
  );
  const wait = () => act(() => void vi.advanceTimersByTime(60_000));
  // Reads only the main element, so the banner must be drawn inside its screen and not in
  // OverlayHost.
  const onScreen = () => screen.getByRole('main').textContent;

  act(() => banner.current.alertWithType('custom', '', 'Dica'));
  // Replaces the first notice before its timer has run. The minute that follows would close this
  // one too if the old timer were still active.
  act(() => banner.current.alertWithType('custom', '', 'Oferta', 'Sim', 'Não'));
  wait();
  expect(onScreen()).toContain('Oferta');
  fireEvent.click(screen.getByText('Não'));
  expect([onScreen(), onRefuse.mock.calls.length]).toEqual(['', 1]);

  // An empty accept label gives no accept button, so only the refusal is a button and the text
  // itself can be tapped.
  act(() => banner.current.alertWithType('custom', '', 'Sem rótulo', '', 'Não'));
  fireEvent.click(screen.getByText('Não'));
  // Refusing must not also count as a tap on the text.
  expect(onPress).not.toHaveBeenCalled();
  act(() => banner.current.alertWithType('custom', '', 'Sem rótulo', '', 'Não'));
  fireEvent.click(screen.getByText('Sem rótulo'));
  expect([onScreen(), onPress.mock.calls.length]).toEqual(['', 1]);

  const say = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  Platform.OS = 'ios'; // browsers read the element itself
  act(() => banner.current.alertWithType('custom', 'Dica', '<b>Pix</b> &amp; <br>boletos'));
  Platform.OS = 'web';
  // Tags are removed, entities are decoded, and title and message are joined with a full stop.
  expect(say).toHaveBeenCalledExactlyOnceWith('Dica. Pix & boletos');
  say.mockRestore();
  wait();
  // This notice has no labels, so its 6-second timer has closed it within the minute.
  expect(onScreen()).toBe('');
});
