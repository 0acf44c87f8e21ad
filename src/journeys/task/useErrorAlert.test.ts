import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { createElement, type ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { useErrorAlert } from './useErrorAlert';

function load(wrapper?: (props: { children: ReactNode }) => ReactNode) {
  const tell = vi.spyOn(KovAlert, 'alert').mockReset();
  const leave = vi.fn();
  const screen = renderHook(({ error }: { error: Error | null }) => useErrorAlert(error, { leave }), {
    initialProps: { error: new Error('Sem conexão') as Error | null },
    wrapper,
  });
  function close() {
    const [, , , onClose] = tell.mock.lastCall ?? [];
    if (onClose) onClose();
  }
  return { ...screen, tell, leave, close };
}

test('a request that fails again behind its message shows no second one, and the customer leaves once', () => {
  const { rerender, tell, leave, close, unmount } = load();
  rerender({ error: null });
  rerender({ error: new Error('Sem conexão') });
  expect(tell).toHaveBeenCalledOnce();
  close();
  expect(leave).toHaveBeenCalledOnce();
  unmount();
  close();
  expect(leave).toHaveBeenCalledOnce();
});

test('nobody is led away from data that have arrived in the meantime, and a later failure is shown again', () => {
  const { rerender, tell, leave, close } = load();
  rerender({ error: null });
  close();
  expect(leave).not.toHaveBeenCalled();
  rerender({ error: new Error('Sem conexão') });
  expect(tell).toHaveBeenCalledTimes(2);
});

test('a message about a screen below others waits until the customer returns, and is then shown once', () => {
  const listeners: Record<string, () => void> = {};
  const addListener = (event: string, listener: () => void) => {
    listeners[event] = listener;
  };
  const navigation = { isFocused: () => false, addListener } as any;
  const { tell, close } = load(({ children }) => createElement(NavigationContext, { value: navigation }, children));
  expect(tell).not.toHaveBeenCalled();
  act(() => listeners.focus());
  close();
  act(() => listeners.blur());
  act(() => listeners.focus());
  expect(tell).toHaveBeenCalledOnce();
});
