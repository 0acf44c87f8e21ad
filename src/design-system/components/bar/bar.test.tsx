/*
 * Checks how buttons are divided between bar and menu, which finger movements count as a swipe
 * back, and how the headers behave when drawn. The first two groups call the pure functions
 * directly. The others render the components and send them clicks or touches, then look at the
 * calls, the texts on the screen or the log.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { ConfigProvider } from '../../config';
import { setLogCallback } from '../../log';
import { OverlayHost } from '../../overlay';
import { NavbarHeader, NavbarHeaderAnimated } from '.';
import { NavbarGestureChecks } from './edge-swipe';
import { splitRightIconButtons } from './right-buttons';

const buttons = (...names: string[]) =>
  names.map((name) => ({ iconProps: { name }, accessibilityLabel: name, onPress: vi.fn() }));
const press = (label: string) => act(() => screen.getByLabelText(label).click());

describe('places at the right', () => {
  // The bar has three places. "abcd" alone needs four, so two stay and the menu's button takes the
  // third. "ab" beside two others leaves no place once the menu's button is counted, so both go
  // into the menu.
  it.each([
    ['abc', 0, 'abc', ''],
    ['abcd', 0, 'ab', 'cd'],
    ['ab', 1, 'ab', ''],
    ['abc', 1, 'a', 'bc'],
    ['a', 2, 'a', ''],
    ['ab', 2, '', 'ab'],
  ])('%s next to %i others: "%s" in the bar, "%s" in the menu', (all, fixed, kept, inMenu) => {
    // The empty entries must not take up places: if they counted, "abc" would already overflow.
    const { rightIconButtonsArray, overflowedButtons } = splitRightIconButtons([...buttons(...all), null, false], fixed);
    const names = [rightIconButtonsArray, overflowedButtons].map((list) =>
      list.map((button) => button.accessibilityLabel).join(''),
    );
    expect(names).toEqual([kept, inMenu]);
  });
});

// The first gesture meets every condition, and each of the others breaks one: the start, the
// direction, the vertical drift or the speed.
it.each([
  [{ x0: 10, dx: 80, dy: 5, vx: 1 }, true],
  [{ x0: 200, dx: 80, dy: 5, vx: 1 }, false],
  [{ x0: 10, dx: -80, dy: 5, vx: -1 }, false],
  [{ x0: 10, dx: 80, dy: 200, vx: 1 }, false],
  [{ x0: 10, dx: 80, dy: 5, vx: 0.01 }, false],
])('a swipe %o goes back: %s', (gesture, leadsBack) => {
  expect(NavbarGestureChecks.isValidLeftSwipe(gesture)).toBe(leadsBack);
});

// Movements below 20 points both ways are still a tap. The 30 points in the second row are more
// than that, but start too far from the left edge.
it.each([
  ['slips down on a button', { from: 360, across: 0, down: 12 }, 'presses it'],
  ['slides to the right on a button', { from: 360, across: 30, down: 0 }, 'presses it'],
  ['slips on a button at the left edge', { from: 30, across: 12, down: 3 }, 'presses it'],
  ['swipes from the left edge', { from: 30, across: 120, down: 10 }, 'goes back'],
])('a finger that %s %o %s', async (_what, { from, across, down }, does) => {
  const done: string[] = [];
  // On a phone, this is when a button is pressed. It isn't called if the bar has taken the touch over.
  const button = { ...buttons('Ajuda')[0], onPressOut: () => done.push('presses it') };
  render(<NavbarHeader onGoBack={() => done.push('goes back')} rightIconButtons={button} />);
  await act(async () => {}); // until then, touches aren't noticed
  const target = screen.getByLabelText('Ajuda');
  // `touches` lists the fingers still on the screen, so it is empty at the end, while
  // `changedTouches` names the one that was lifted.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', way: number) => {
    const finger = { identifier: 0, target, pageX: from + across * way, pageY: 30 + down * way };
    fireEvent[type](target, { touches: type === 'touchEnd' ? [] : [finger], changedTouches: [finger] });
  };
  touch('touchStart', 0);
  // The finger moves in steps, as a real one does. In the last row it passes 90 and 138 and stops
  // at 150.
  for (const way of [0.5, 0.9, 1]) touch('touchMove', way);
  touch('touchEnd', 1);
  expect(done.at(-1)).toBe(does);
});

describe('NavbarHeader', () => {
  const log = vi.fn();
  setLogCallback(log);
  // Some tests count the reports or read the first one, so none may carry over from the test
  // before.
  afterEach(() => log.mockClear());

  it('goes back as the screen defines it, otherwise as the app does', () => {
    const ways = { screen: vi.fn(), application: vi.fn() };
    // The key changes with the handler, so the second press meets a newly mounted button and not
    // one still ignoring quick repeats.
    const draw = (onGoBack?: () => void) => (
      <ConfigProvider config={{ globalNavbarHeaderGoBack: ways.application }}>
        <NavbarHeader key={String(onGoBack)} onGoBack={onGoBack} />
      </ConfigProvider>
    );
    const { rerender } = render(draw(ways.screen));
    press('Voltar');
    rerender(draw());
    press('Voltar');
    expect([ways.screen.mock.calls.length, ways.application.mock.calls.length]).toEqual([1, 1]);
  });

  it('goes back through the steps of a screen at every press, except a double tap', () => {
    vi.useFakeTimers();
    const goBack = vi.fn();
    render(<NavbarHeader onGoBack={goBack} />);
    // The presses come at 0, 200 and 600 ms. With a debounce time of 500, the second is dropped
    // and the third counts, so a dropped press must not restart the wait.
    for (const pause of [0, 200, 400]) {
      vi.advanceTimersByTime(pause);
      press('Voltar');
    }
    vi.useRealTimers();
    expect(goBack).toHaveBeenCalledTimes(2);
  });

  it("moves buttons that don't fit to a menu, which stays open after a press and closes with the bar", () => {
    const [first, ...rest] = buttons('a', 'b', 'c', 'd');
    // The close button leaves room for "a" and the menu's button only. "a" therefore needs no menu
    // text, and the log stays empty.
    const all = [first, ...rest.map((button) => ({ ...button, overflowMenuLabel: `menu ${button.accessibilityLabel}` }))];
    const draw = (bar: boolean) => (
      <>
        {bar && <NavbarHeader onClose={() => {}} rightIconButtons={all} />}
        <OverlayHost />
      </>
    );
    const { rerender } = render(draw(true));
    press('Mais opções');
    act(() => screen.getByText('menu c').click());
    expect(all[2].onPress).toHaveBeenCalledTimes(1);
    expect(screen.getByText('menu b')).toBeTruthy();
    // The overlay host stays mounted, so the menu can only disappear because the bar closed it
    // while unmounting.
    rerender(draw(false));
    expect(screen.queryByText('menu b')).toBeNull();
    expect(log).not.toHaveBeenCalled();
  });

  it('reports a button for the menu without a name once', () => {
    const all = buttons('a', 'b', 'c', 'd');
    render(<NavbarHeader rightIconButtons={all} />);
    vi.useFakeTimers();
    press('Mais opções');
    // Waits well past the debounce time of the menu's button, so that the second press really
    // opens the menu again with the same button objects.
    vi.advanceTimersByTime(3000);
    press('Mais opções');
    vi.useRealTimers();
    const reports = log.mock.calls.filter(([{ type }]) => type === 'error');
    expect(reports).toHaveLength(2); // for the buttons "c" and "d"
  });

  it("also works above something that it can't collapse with, and reports that", () => {
    render(
      <NavbarHeaderAnimated title="Meus Pix">
        <Text>texto</Text>
      </NavbarHeaderAnimated>,
    );
    expect([screen.getByText('Meus Pix'), screen.getByText('texto')]).toHaveLength(2);
    expect(log.mock.calls[0][0].description).toContain('only accept ScrollView, FlatList or SectionList as children');
  });
});
