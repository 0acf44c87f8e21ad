/*
 * Exercises opening and closing of sheets, toasts, tooltips and anchored panels. The drag tests
 * call the gesture functions directly with an `Animated.Value` and a mock, so they need no
 * rendered component. The others mostly render an `OverlayHost`, open something through the kit's
 * functions and look at the resulting DOM, with `act` making sure the host has redrawn before the
 * next query. Both sheet tests use the id "a" and close it at the end, because `openModal` refuses
 * an id that is already open.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AccessibilityInfo, Animated, Keyboard, Platform, Text } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { AccessibilityUtil } from '@/core/device';
import { OverlayHost } from '../../overlay';
import { CONSTS } from '../../theme';
import { AbsoluteView, closeBottomSheet, openBottomSheet, showToast, Tooltip } from '.';
import { panResponderEndPosition } from './SheetPanel';
import { swipeToastOutOfScreen } from './Toast';

describe('releasing a drag', () => {
  // The limit itself counts: of 300, a drag of 100 closes the sheet and 99 doesn't.
  it.each([
    ['a third of the sheet', { dy: 100 }, true],
    ['less than a third', { dy: 99 }, false],
    ['no gesture', undefined, false],
  ])('after %s closes the sheet: %s', (_, gesture, closes) => {
    const close = vi.fn();
    panResponderEndPosition(300, new Animated.Value(0), close, gesture);
    // `Number` turns true into 1 and false into 0, so one assertion serves every row.
    expect(close).toHaveBeenCalledTimes(Number(closes));
  });

  // A fixed threshold keeps the rows independent of the theme: a drag of 80 is above it, 26 is
  // below.
  CONSTS.VERTICAL_SWIPE_THRESHOLD = 40;
  // The flick moves only 5, so its speed alone has to be enough. Without a gesture a toast leaves,
  // whereas a sheet stays.
  it.each([
    ['a fast flick', { vy: -0.6, dy: -5 }, true],
    ['a long, slow drag', { vy: 0.1, dy: 80 }, true],
    ['a short, slow drag', { vy: 0.1, dy: 26 }, false],
    ['no gesture', undefined, true],
  ])('after %s closes the toast: %s', (_, gesture, leaves) => {
    const start = vi.fn();
    swipeToastOutOfScreen(new Animated.Value(0), () => {}, start, gesture, 'top');
    expect(start).toHaveBeenCalledTimes(Number(leaves));
  });
});

it('a toast closes when its link is pressed, even if that shows the next toast', () => {
  render(<OverlayHost />);
  // The next toast opens while the press on the old one is still being handled. With a shared id,
  // closing the old one would remove both.
  const undo = vi.fn(() => showToast({ message: 'De volta' }));
  act(() => showToast({ message: 'Removido', link: { label: 'Desfazer', onPress: undo } }));
  act(() => screen.getByText('Desfazer').click());
  expect(undo).toHaveBeenCalledTimes(1);
  // `expect.anything()` matches whatever isn't null or undefined, so the new toast has to be
  // there.
  expect([screen.queryByText('Removido'), screen.queryByText('De volta')]).toEqual([null, expect.anything()]);
});

it.each([
  ['android', 'bottom', 1],
  ['android', 'top', 0],
  ['web', 'bottom', 0],
] as const)("on %s, a toast at the %s isn't hidden by the keyboard", (system, position, times) => {
  const dismiss = vi.spyOn(Keyboard, 'dismiss');
  const { OS } = Platform;
  Platform.OS = system;
  // `showToast` reads the system before it returns, so the real value can be put back before the
  // assertion.
  showToast({ message: 'Altere pelo menos um limite', position });
  Platform.OS = OS;
  expect(dismiss).toHaveBeenCalledTimes(times);
  dismiss.mockRestore();
});

it('a sheet has one close button, also with a screen reader', () => {
  // With a reader on, `openModal` adds its own close button unless `hasCloseButton` is set, as it
  // is for sheets.
  const reader = vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  render(<OverlayHost />);
  act(() => openBottomSheet({ bottomSheetId: 'a', title: 'Título' }));
  expect(screen.getAllByLabelText('Fechar')).toHaveLength(1);
  act(() => closeBottomSheet('a'));
  reader.mockRestore();
});

it('a long text of the bank is no heading, so it scrolls and leaves the buttons of a sheet visible', () => {
  render(<OverlayHost />);
  // 29 characters plus 9 times 18 make 191.
  const reason = `O sistema está em manutenção.${' Tente mais tarde.'.repeat(9)}`;
  act(() => openBottomSheet({ bottomSheetId: 'a', title: reason, paragraph: 'Ligue para nós.' }));
  expect(screen.queryByRole('heading')).toBeNull();
  expect(screen.getByText(/^O sistema/).textContent).toBe(`${reason}\n\nLigue para nós.`);
  act(() => closeBottomSheet('a'));
});

it('a tooltip closes when the customer taps its text', async () => {
  render(
    <>
      <Tooltip text="Atrás do cartão">
        <Text>Ajuda</Text>
      </Tooltip>
      <OverlayHost />
    </>,
  );
  const say = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  act(() => screen.getByText('Ajuda').click());
  // Waits for the text, since it need not be drawn as soon as the press is handled.
  const text = await screen.findByText('Atrás do cartão');
  expect(say, 'phones would read it twice').not.toHaveBeenCalled();
  say.mockRestore();
  act(() => text.click());
  expect(screen.queryByText('Atrás do cartão')).toBeNull();
});

it('AbsoluteView updates its panel, and reports when the customer closes it', async () => {
  const hidden = vi.fn();
  const draw = (visible: boolean, text: string) => (
    <>
      <AbsoluteView visible={visible} onHide={hidden} absoluteComponent={<Text>{text}</Text>}>
        <Text>âncora</Text>
      </AbsoluteView>
      <OverlayHost />
    </>
  );
  const { rerender } = render(draw(false, 'um'));
  expect(screen.queryByText('um')).toBeNull();
  rerender(draw(true, 'um'));
  expect(await screen.findByText('um')).toBeTruthy();
  rerender(draw(true, 'dois'));
  // Checked without waiting: an open panel has to show its new content right after the render.
  expect([screen.queryByText('um'), screen.queryByText('dois')]).toEqual([null, expect.anything()]);
  // `void` drops the boolean from `fireEvent`, so that `act` gets a callback without a result.
  act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
  expect(screen.queryByText('dois')).toBeNull();
  // The count also shows that neither the hidden first render nor the change of text reported a
  // close.
  expect(hidden).toHaveBeenCalledTimes(1);
});
