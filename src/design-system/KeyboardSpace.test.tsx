import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KeyboardSpace } from './KeyboardSpace.tsx';

const heard = vi.hoisted(() => ({}) as Record<string, (event?: object) => void>);
const keyboard = (event: 'keyboardDidShow' | 'keyboardDidHide', screenY?: number) =>
  act(() => heard[event]({ endCoordinates: { screenY } }));

vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  Keyboard: {
    addListener: (name: string, listener: () => void) => Object.assign(heard, { [name]: listener }),
    scheduleLayoutAnimation() {},
  },
  // Test pages have no layout.
  View: ({ onLayout, style, children }: any) => (
    <button type="button" onClick={() => onLayout({ nativeEvent: { layout: { y: 0, height: 800 } } })}>
      {children}
      {Object.assign({}, ...style).paddingBottom ?? 0}
    </button>
  ),
}));

test('the button of a screen that opens while the keyboard is open is above it', () => {
  const space = (name: string) => <KeyboardSpace keyboardVerticalOffset={-16}>{name}: </KeyboardSpace>;
  const { rerender } = render(space('valor'));
  fireEvent.click(screen.getByText('valor: 0'));
  keyboard('keyboardDidShow', 500);
  expect(screen.getByText('valor: 284')).toBeDefined();

  rerender(<main>{space('senha')}</main>);
  fireEvent.click(screen.getByText('senha: 0'));
  expect(screen.getByText('senha: 284')).toBeDefined();
  keyboard('keyboardDidHide');
  expect(screen.getByText('senha: 0')).toBeDefined();
});
