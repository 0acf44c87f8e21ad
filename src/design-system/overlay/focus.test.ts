/*
 * Checks how the focus moves on phones, where it waits for a timer, with a fake clock and
 * `document` removed.
 */
import { expect, it, vi } from 'vitest';

it('on phones, a new overlay is read from its title, unless a field in it is being typed into', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', undefined);
  // `focus.ts` looks for `document` once, while it loads, so it has to be loaded afresh after the
  // stub.
  vi.resetModules();
  const { AccessibilityInfo, TextInput } = await import('react-native');
  const { focusInside, returnFocus } = await import('./focus');
  const focus = vi.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReturnValue();
  const typedInto = vi.fn();
  Object.assign(TextInput.State, { currentlyFocusedInput: typedInto }); // browsers don't have it
  const title = { tagName: 'RN:Paragraph' };
  const overlay = {
    tagName: 'RN:View',
    children: [
      { tagName: 'RN:View', children: [] },
      { tagName: 'RN:View', children: [title] },
    ],
  };

  focusInside(overlay)?.(); // it has closed at once
  focusInside(overlay);
  expect(focus).not.toHaveBeenCalled(); // it isn't drawn yet
  vi.runAllTimers();
  expect(focus).toHaveBeenCalledExactlyOnceWith(title, 'focus');

  const button = { isConnected: true };
  focusInside(overlay); // another one above it closes, which the customer had opened with this button
  // Returning the focus cancels the timer that the previous call started, so the title isn't
  // focused a second time.
  returnFocus([button]);
  vi.runAllTimers();
  expect(focus.mock.calls.slice(1)).toEqual([[button, 'focus']]);

  typedInto.mockReturnValue({});
  focusInside(overlay);
  vi.runAllTimers();
  // Still 2, for the title and the button: the field being typed into keeps the focus.
  expect(focus).toHaveBeenCalledTimes(2);
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
