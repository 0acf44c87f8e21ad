/*
 * Checks the classic headers as a customer meets them: which buttons appear, where the arrow
 * leads, which colours are chosen, where the screen reader starts and how a name is shortened.
 * Going back is replaced by a mock, and buttons are found by their spoken label. The colours are
 * tested directly on the function, without drawing.
 */
import { act, render, screen } from '@testing-library/react';
import { ScrollView } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { AccessibilityUtil } from '@/core/device';
import { VedaduTheme } from '@/design-system/theme';
import { KovColors } from '../theme/KovColors';
import { KovCollapsibleHeaderList, KovNavigationHeader } from '.';
import { type HeaderLook, headerColours } from './header-colours';

/**
 * `vi.mock` is moved above the other statements, so the function it uses has to be hoisted too.
 */
const back = vi.hoisted(() => vi.fn());
vi.mock('@/core/navigation', () => ({ pressBack: back }));

const press = (label: string) => act(() => screen.getByLabelText(label).click());

describe('KovNavigationHeader', () => {
  it('goes back as its screen or a custom navigation object defines it', () => {
    const goBack = vi.fn();
    // `false` for the left side still gives the arrow, which calls `pressBack` because there is no
    // `navigation`.
    const { rerender } = render(<KovNavigationHeader title="Extrato" leftButtons={false} />);
    press('Voltar');
    expect(back).toHaveBeenCalledTimes(1);
    // The new key makes React mount a fresh header. Its `navigation` has `goBack` but no
    // `dispatch`, so it is used directly.
    rerender(<KovNavigationHeader key="sheet" title="Extrato" navigation={{ goBack }} />);
    press('Voltar');
    // The count of `pressBack` stays at 1: the second press must not run both ways of going back.
    expect([back.mock.calls.length, goBack.mock.calls.length]).toEqual([1, 1]);
  });

  it('can have an empty subtitle, such as that of the home after logging out', () => {
    render(<KovNavigationHeader title="Olá" subtitle="" />);
    screen.getByText('Olá');
  });

  it("shows a list starting with a text as that text, and otherwise the list's icons", () => {
    const icon = { imageName: 'close', accessibilityLabel: 'Fechar' };
    const label = { labelName: 'AJUSTAR' };
    const buttons = () => screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'));
    // The left list starts with a text, so its icon is dropped. The right one starts with an icon,
    // so the text, which has no `imageName`, is dropped.
    const { rerender } = render(<KovNavigationHeader leftButtons={[label, icon]} rightButtons={[icon, label]} />);
    expect(buttons()).toEqual(['AJUSTAR', 'Fechar']);
    // A text given alone, not in a list, is shown on either side.
    rerender(<KovNavigationHeader leftButtons={icon} rightButtons={label} />);
    expect(buttons()).toEqual(['Fechar', 'AJUSTAR']);
    // Screens use conditions in these lists, so there may be false or null entries.
    rerender(<KovNavigationHeader leftButtons={[false, icon]} rightButtons={[null, icon]} />);
    expect(buttons()).toEqual(['Fechar', 'Fechar']);
  });

  const { CurrentTheme: palette, White, KovBlue, Black } = KovColors;
  // Each row has the switches, then the background, the title and the icon colour. The rows with
  // two switches pin down which of them wins for each colour.
  it.each<[HeaderLook, string, string, string]>([
    [{ newerLook: true }, palette.navigationHeaderLightBackgroundColor, VedaduTheme.ColorTextDefault, palette.brandPrimary],
    [{ newerLook: true, is35Home: true }, palette.navigationHeaderHomeBackgroundColor, White, White],
    [
      { success: true, light: true },
      palette.navigationHeaderSuccessBackgroundColor,
      palette.navigationHeaderLightTitleColor,
      Black,
    ],
    [{ transparentBackground: true, success: true }, 'transparent', palette.navigationHeaderSuccessTitleColor, White],
    [{ valueProposition: true }, palette.navigationHeaderLightBackgroundColor, KovBlue, KovBlue],
  ])('the colours for %j', (look, background, title, icon) => {
    expect(headerColours(look)).toEqual({ background, title, icon });
  });

  it("a phone's screen reader starts with its title whenever the screen comes back", async () => {
    vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
    const focusOnView = vi.spyOn(AccessibilityUtil, 'focusOnView');
    const listeners: (() => void)[] = [];
    // Keeps the listener whatever the event is. `push` returns the new length, which is at least
    // 1, so the expression ends with the function for unsubscribing.
    const navigation = { addListener: (_: string, listener: () => void) => listeners.push(listener) && (() => {}) };
    render(<KovNavigationHeader title="Extrato" navigation={navigation} />);
    // Has the shape of a ref, because `focusOnView` is given the ref and not the element.
    // `toEqual` compares the content.
    const title = { current: screen.getByText('Extrato') };
    await vi.waitFor(() => expect(focusOnView.mock.calls).toEqual([[title]]));
    // Plays the screen coming back, after which the same title must be focused a second time.
    for (const listener of listeners) listener();
    await vi.waitFor(() => expect(focusOnView.mock.calls).toEqual([[title], [title]]));

    const accessibilityFocusCallback = vi.fn();
    render(<KovNavigationHeader title="Início" accessibilityFocusCallback={accessibilityFocusCallback} />);
    expect(accessibilityFocusCallback).toHaveBeenCalledWith('Início', screen.getByText('Início'));
    // Removes the spies, so that later tests don't run with a screen reader switched on.
    vi.restoreAllMocks();
  });
});

describe('KovCollapsibleHeaderList', () => {
  // The last row shows that a single word keeps its capitals, even on the home.
  it.each([
    ['MARIA DA SILVA', true, 'Maria da Silva'],
    ['MARIA DA SILVA', false, 'Maria'],
    ['MARIA', true, 'MARIA'],
  ])('welcomes %s (home: %s) as %s', (title, home, shown) => {
    // The header has no `home` of its own: its greeting alone is enough for the title to be
    // treated as a name.
    render(
      <KovCollapsibleHeaderList
        home={home}
        renderCollapsibleHeader={() => <KovNavigationHeader greeting="Olá," title={title} />}
        renderScrollComponent={() => <ScrollView />}
      />,
    );
    // The greeting is a separate text without the heading role, so the heading holds just the
    // name.
    expect(screen.getByRole('heading').textContent).toBe(shown);
  });
});
