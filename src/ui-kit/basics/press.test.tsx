/*
 * Presses KovButton and KovTouchable by their text or label and counts what reaches onPress. One
 * test compares the default guard against repeated taps with a debounceTime of 0. The other
 * follows a button that asks its parent's submit for the form values before it calls onPress.
 */
import { act, render, screen } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import { KovButton, KovTouchable } from '.';

const press = (text: string) => act(() => screen.getByText(text).click());

describe('older pressable components', () => {
  it('react once within half a second, or every time if the screen wants it', () => {
    const guarded = vi.fn();
    const free = vi.fn();
    render(
      <>
        <KovButton title="AVANÇAR" onPress={guarded} />
        <KovTouchable accessibilityLabel="mais" debounceTime={0} onPress={free} />
      </>,
    );
    press('AVANÇAR');
    press('AVANÇAR');
    act(() => screen.getByLabelText('mais').click());
    act(() => screen.getByLabelText('mais').click());
    expect([guarded.mock.calls.length, free.mock.calls.length]).toEqual([1, 2]);
  });

  it('pass on the values of a valid form, and can be pressed immediately after an invalid one', () => {
    const onPress = vi.fn();
    // The first submit returns null, as for an invalid form, and later ones return values. The
    // presses follow each other directly, so the second only gets through if the refused one
    // didn't start the waiting time.
    const submit = vi.fn().mockReturnValueOnce(null).mockReturnValue({ nome: 'Ana' });
    render(<KovButton id="ok" title="OK" parent={{ submit }} validateInputFieldsOnSubmit onPress={onPress} />);
    press('OK');
    expect(onPress).not.toHaveBeenCalled();
    press('OK');
    expect(onPress).toHaveBeenCalledWith({ nome: 'Ana' });
    expect(submit).toHaveBeenCalledWith('ok');
  });
});
