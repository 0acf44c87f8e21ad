/*
 * Checks the late case of AfterOptional: its children appear without the part, which is then added
 * after them.
 */
import { act, render } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AfterOptional } from './AfterOptional';

test('a part that arrives late is shown below the rest, which stays in its place', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const draw = (isKnown: boolean) => (
    <AfterOptional isKnown={isKnown} part={<p>Facilidades</p>}>
      <p>Telefones</p>
    </AfterOptional>
  );
  const { container, rerender } = render(draw(false));
  // Exactly the 2000 ms that AfterOptional waits; with less, the children wouldn't be drawn yet.
  // act applies the state change before the text is read.
  act(() => vi.advanceTimersByTime(2000));
  expect(container.textContent).toBe('Telefones');
  rerender(draw(true));
  expect(container.textContent).toBe('TelefonesFacilidades');
});
