/*
 * Renders the cards into a DOM and checks what callers rely on: which styles a Card accepts, which
 * action a press runs, and what a form receives from selectable cards.
 */
import { act, render, screen } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import { createForm, FormContext } from '../../form';
import { Label } from '../text/Label';
import { Card, CardImage, SelectableCardsSimple } from '.';

it("the caller determines a Card's size but not its look", () => {
  render(
    <Card testID="card" style={{ backgroundColor: 'red', margin: 7, flexGrow: 1, minHeight: 99 }}>
      <Label>x</Label>
    </Card>,
  );
  const { style } = screen.getByTestId('card');
  // An inline style that isn't set reads as an empty string, so margin and background were dropped
  // while the minimum height got through.
  expect([style.minHeight, style.margin, style.backgroundColor]).toEqual(['99px', '', '']);
});

it('the link of a CardImage has its own action', () => {
  const open = vi.fn();
  const rules = vi.fn();
  render(<CardImage title="Cinema" onPress={open} buttonProps={{ label: 'Ver regras', onPress: rules }} />);
  // The link lies inside a card that can be pressed too, so this press must not also run the
  // card's action.
  act(() => screen.getByText('Ver regras').click());
  expect([open, rules].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  act(() => screen.getByText('Cinema').click());
  expect(open).toHaveBeenCalledTimes(1);
});

describe('selectable cards', () => {
  const items = [
    { id: 'a', label: 'Essencial' },
    { id: 'b', label: 'Completo' },
    { id: 'c', label: 'Viagem', disabled: true },
  ];

  it('give the form the selected one, and never a disabled one', () => {
    const form = createForm();
    const onSubmit = vi.fn();
    form.own(() => ({ onSubmit }));
    render(
      <FormContext value={form}>
        <SelectableCardsSimple name="plan" required items={items} />
      </FormContext>,
    );
    const press = (name: string) => act(() => screen.getByRole('radio', { name }).click());
    // The disabled card is pressed first, while nothing else is selected. If it counted, the
    // required field would have a value and the submit would go through.
    press('Viagem');
    // void drops the result of submit, so act gets a callback that returns nothing.
    act(() => void form.submit());
    expect(onSubmit).not.toHaveBeenCalled();
    expect(screen.getByText('Campo obrigatório')).toBeTruthy();

    // Two presses in a row show that the second replaces the first: the form gets 'b' alone, and
    // one radio is checked.
    press('Essencial');
    press('Completo');
    act(() => void form.submit());
    expect(onSubmit.mock.calls[0][0]).toEqual({ plan: 'b' });
    expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  });
});
