import { act, render, screen } from '@testing-library/react';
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
  it.each([
    ['abc', 0, 'abc', ''],
    ['abcd', 0, 'ab', 'cd'],
    ['ab', 1, 'ab', ''],
    ['abc', 1, 'a', 'bc'],
    ['a', 2, 'a', ''],
    ['ab', 2, '', 'ab'],
  ])('%s next to %i others: "%s" in the bar, "%s" in the menu', (all, fixed, kept, inMenu) => {
    const { rightIconButtonsArray, overflowedButtons } = splitRightIconButtons([...buttons(...all), null, false], fixed);
    const names = [rightIconButtonsArray, overflowedButtons].map((list) =>
      list.map((button) => button.accessibilityLabel).join(''),
    );
    expect(names).toEqual([kept, inMenu]);
  });
});

it.each([
  [{ x0: 10, dx: 80, dy: 5, vx: 1 }, true],
  [{ x0: 200, dx: 80, dy: 5, vx: 1 }, false],
  [{ x0: 10, dx: -80, dy: 5, vx: -1 }, false],
  [{ x0: 10, dx: 80, dy: 200, vx: 1 }, false],
  [{ x0: 10, dx: 80, dy: 5, vx: 0.01 }, false],
])('a swipe %o goes back: %s', (gesture, leadsBack) => {
  expect(NavbarGestureChecks.isValidLeftSwipe(gesture)).toBe(leadsBack);
});

describe('NavbarHeader', () => {
  const log = vi.fn();
  setLogCallback(log);
  afterEach(() => log.mockClear());

  it('goes back as the screen defines it, otherwise as the app does', () => {
    const ways = { screen: vi.fn(), application: vi.fn() };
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
    for (const pause of [0, 200, 400]) {
      vi.advanceTimersByTime(pause);
      press('Voltar');
    }
    vi.useRealTimers();
    expect(goBack).toHaveBeenCalledTimes(2);
  });

  it("moves buttons that don't fit to a menu, which stays open after a press and closes with the bar", () => {
    const [first, ...rest] = buttons('a', 'b', 'c', 'd');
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
    rerender(draw(false));
    expect(screen.queryByText('menu b')).toBeNull();
    expect(log).not.toHaveBeenCalled();
  });

  it('reports a button for the menu without a name once', () => {
    const all = buttons('a', 'b', 'c', 'd');
    render(<NavbarHeader rightIconButtons={all} />);
    vi.useFakeTimers();
    press('Mais opções');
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
