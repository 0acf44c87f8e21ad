/*
 * Checks which presses reach `onPress` and which are swallowed as repeats, for several pressable
 * components. Time is faked and moves when a test advances it, so the waiting period can be tested
 * to the millisecond. The cases build on each other: the same component twice, another one in
 * between, one that changes its label, and a disabled one. A separate check at the end covers the
 * label that Android reads.
 */
import { act, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Card } from '../card/Card';
import { Button, IconButton, LinkNavigation, Touchable } from '.';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

describe('a second press', () => {
  const label = 'x';
  // Each row holds a name, the expected waiting time and a function that draws the component.
  // `label` is the accessibility label in all rows, so one query finds every component.
  it.each<[string, number, (onPress: () => void) => React.ReactElement]>([
    ['Touchable', 2000, (onPress) => <Touchable accessibilityLabel={label} onPress={onPress} />],
    ['Button', 2000, (onPress) => <Button label={label} accessibilityLabel={label} onPress={onPress} />],
    ['IconButton', 2000, (onPress) => <IconButton iconProps={{ name: 'user' }} accessibilityLabel={label} onPress={onPress} />],
    ['Card', 0, (onPress) => <Card accessibilityLabel={label} onPress={onPress} />],
    ['a Touchable that takes all', 0, (onPress) => <Touchable accessibilityLabel={label} debounceTime={0} onPress={onPress} />],
  ])('on %s counts after %i ms', (_, time, draw) => {
    const onPress = vi.fn();
    render(draw(onPress));
    const press = () => act(() => screen.getByLabelText(label).click());
    press();
    // With 2000 the second press comes after 1999 ms and is ignored. With 0 the clock stays where
    // it is, and the press must count at once.
    vi.advanceTimersByTime(Math.max(time - 1, 0));
    press();
    expect(onPress).toHaveBeenCalledTimes(time ? 1 : 2);
    // Now 2001 ms have passed since the first press, but 2 ms since the ignored one. That the
    // third press counts proves that ignored presses don't extend the wait.
    vi.advanceTimersByTime(2);
    press();
    expect(onPress).toHaveBeenCalledTimes(time ? 2 : 3);
  });

  it('counts immediately if the customer has pressed something else in between', () => {
    const [open, close] = [vi.fn(), vi.fn()];
    render(
      <>
        <Button label="Filtrar" onPress={open} />
        <Button label="Fechar" onPress={close} />
      </>,
    );
    // "Filtrar" counts, its repeat doesn't, "Fechar" counts, and then "Filtrar" counts again
    // without any time having passed: two and one.
    for (const label of ['Filtrar', 'Filtrar', 'Fechar', 'Filtrar']) act(() => screen.getByText(label).click());
    expect([open.mock.calls.length, close.mock.calls.length]).toEqual([2, 1]);
  });

  it.each([
    ['Button', Button],
    ['LinkNavigation', LinkNavigation],
  ])('on a %s that has turned into another one counts sooner, unless it was a double tap', (_, Press) => {
    const onPress = vi.fn();
    const { rerender } = render(<Press label="Consultar" onPress={() => onPress('Consultar')} />);
    act(() => screen.getByText('Consultar').click());
    // The same component at the same place keeps its state in React, so this is one button with a
    // new label and not a new button.
    rerender(<Press label="Incluir" onPress={() => onPress('Incluir')} />);
    act(() => screen.getByText('Incluir').click());
    expect(onPress.mock.calls).toEqual([['Consultar']]);
    // Well below the 2000 ms of an unchanged button. Of the two presses that follow at the same
    // moment, the first counts and the second is again a repeat.
    vi.advanceTimersByTime(400);
    for (const _ of [1, 2]) act(() => screen.getByText('Incluir').click());
    expect(onPress.mock.calls).toEqual([['Consultar'], ['Incluir']]);
  });

  it('is ignored on disabled buttons', () => {
    const onPress = vi.fn();
    render(<Button label="Enviar" disabled onPress={onPress} />);
    act(() => screen.getByText('Enviar').click());
    expect(onPress).not.toHaveBeenCalled();
    expect(screen.getByRole('button').getAttribute('aria-disabled')).toBe('true');
  });
});

it('on Android, an empty label replaces the one that is taken away, which would still be read', () => {
  const { OS } = Platform;
  // Registered before the change, so that the platform is restored even if the expectation fails.
  onTestFinished(() => void Object.assign(Platform, { OS }));
  Platform.OS = 'android';
  const draw = (accessibilityLabel?: string) => (
    <Touchable testID="saldo" accessibilityLabel={accessibilityLabel} onPress={() => {}} />
  );
  const { rerender } = render(draw('Saldo: R$ 120,00'));
  rerender(draw());
  // A missing attribute would be null here, so this tells an empty label from none.
  expect(screen.getByTestId('saldo').getAttribute('aria-label')).toBe('');
});
