/*
 * Tests the groups of options, the switch and the select field in a browser-like DOM, through what
 * a customer sees, presses or hears. Most tests render a component with a spy, press options by
 * their accessible name and compare the reported values with the state on the page. Some pass a
 * fixed value and others none, which covers both a choice held by the screen and one remembered by
 * the component.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { OverlayHost } from '../../overlay';
import { CheckboxGroup } from './CheckboxGroup';
import { RadioButtonGroup } from './RadioButtonGroup';
import { SelectButtons } from './SelectButtons';
import { SelectField } from './SelectField';
import { Switch } from './Switch';

/**
 * The last option is disabled, so pressing it must have no effect.
 */
const options = [
  { id: '5', label: 'Dia 5' },
  { id: '10', label: 'Dia 10' },
  { id: '15', label: 'Dia 15', disabled: true },
];
/**
 * Finds an element by its accessible name, so a press also fails if that name is wrong.
 */
const press = (label: string) => fireEvent.click(screen.getByLabelText(label));
/**
 * Returns the names of the checked options in page order. `getAllByRole` throws if there are none,
 * so a test that expects nothing checked has to use `queryByRole`.
 */
const checked = (role: string) => screen.getAllByRole(role, { checked: true }).map((each) => each.getAttribute('aria-label'));

describe('groups of options', () => {
  // `SelectField` names its list differently from the groups, so both props are passed and one
  // table covers all four components.
  it.each([RadioButtonGroup, CheckboxGroup, SelectButtons, SelectField])('are empty while there are no options', (Group) => {
    render(<Group label="Avisos" options={null} optionsList={null} />);
    expect(screen.getAllByText('Avisos')).toHaveLength(1);
  });

  it('report a new choice, and show what the screen decides', () => {
    const onSelect = vi.fn();
    const { rerender } = render(<RadioButtonGroup options={options} selectedId="5" onSelect={onSelect} />);
    press('Dia 10');
    press('Dia 15');
    // Two options were pressed, but `Dia 15` is disabled, so there is a single call.
    expect(onSelect.mock.calls).toEqual([['10']]);
    // The test never changes `selectedId`, so the mark stays on `Dia 5` although another option
    // was reported.
    expect(checked('radio')).toEqual(['Dia 5']);
    press('Dia 5');
    // Pressing the option that is already chosen reports nothing, and the count stays at 1.
    expect(onSelect).toHaveBeenCalledTimes(1);
    // No option has this id, so nothing may be checked.
    rerender(<RadioButtonGroup options={options} selectedId="gone" onSelect={onSelect} />);
    expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  });

  it('remember several choices themselves, and immediately say if a required one is missing', () => {
    const onCheck = vi.fn();
    // There is no `checkedIds`, so the group has to remember the presses itself.
    render(<CheckboxGroup label="Avisos" options={options} required onCheck={onCheck} />);
    press('Dia 5');
    press('Dia 10');
    expect(onCheck).toHaveBeenLastCalledWith(new Set(['5', '10']));
    expect(checked('checkbox')).toEqual(['Dia 5', 'Dia 10']);
    // The second press on each option unchecks it. That leaves the required group empty, and the
    // error appears without a submit.
    press('Dia 5');
    press('Dia 10');
    expect(screen.getByText('Campo obrigatório')).toBeTruthy();
  });

  it('can be buttons, one or several of which are selected', () => {
    const onSelect = vi.fn();
    const { rerender } = render(<SelectButtons options={options} onSelect={onSelect} />);
    const button = (name: string) => screen.getByRole('button', { name });
    fireEvent.click(button('Dia 5'));
    fireEvent.click(button('Dia 10'));
    // Without `multiple`, the second button replaces the first.
    expect(onSelect).toHaveBeenLastCalledWith(new Set(['10']));
    // The same component is rendered again in the same place, so its remembered choice of `10`
    // survives. The next press adds `5` to it instead of starting anew.
    rerender(<SelectButtons options={options} multiple onSelect={onSelect} />);
    fireEvent.click(button('Dia 5'));
    expect(onSelect).toHaveBeenLastCalledWith(new Set(['10', '5']));
    expect(button('Dia 5').getAttribute('aria-pressed')).toBe('true');
  });

  it('can also be switched by pressing the text', () => {
    const onValueChange = vi.fn();
    render(<Switch label="Avisar" onValueChange={onValueChange} />);
    fireEvent.click(screen.getByText('Avisar'));
    fireEvent.click(screen.getByRole('switch'));
    // The first press is on the text and turns the switch on, the second is on the switch itself
    // and turns it off. Both work on the same value.
    expect(onValueChange.mock.calls).toEqual([[true], [false]]);
  });

  it('a switch says what it does, and why it was refused', () => {
    const { rerender } = render(<Switch label="Débito" description="No vencimento" />);
    // A function, because the attribute has to be read again after the next render.
    const spoken = () => screen.getByRole('switch').getAttribute('aria-description');
    expect(spoken()).toBe('No vencimento');
    rerender(<Switch label="Débito" description="No vencimento" error="Autorize o débito" />);
    expect(spoken()).toBe('No vencimento. Autorize o débito');
    // The error has to be inside a live region, so that screen readers announce it when it
    // appears.
    expect(screen.getByText('Autorize o débito').closest('[aria-live]')).not.toBeNull();
  });
});

describe('SelectField', () => {
  // Stands in for a screen that holds the value and passes it back, as the field expects.
  // `OverlayHost` is needed because the sheet with the options is drawn there and not inside the
  // field.
  const Screen = ({ multiple = false, onSelect }: { multiple?: boolean; onSelect(id: any): void }) => {
    const [value, setValue] = useState<any>();
    return (
      <>
        <SelectField
          label="Vencimento"
          optionsListTitle="Em que dia?"
          optionsList={options}
          required
          value={value}
          multipleSelection={multiple}
          onSelect={(id) => {
            setValue(id);
            onSelect(id);
          }}
        />
        <OverlayHost />
      </>
    );
  };

  it('selects the option pressed in its sheet, and shows an error if the sheet closes without one', () => {
    const onSelect = vi.fn();
    render(<Screen onSelect={onSelect} />);
    // The field's accessible name is its label followed by the placeholder, or by the chosen
    // option once there is one.
    press('Vencimento, Selecione');
    expect(screen.getByText('Em que dia?')).toBeTruthy();
    // Closes the sheet without a choice. The field then counts as left while empty, which shows
    // the required error.
    fireEvent.keyDown(document.body, { key: 'Escape' });
    expect(screen.getByText('Campo obrigatório')).toBeTruthy();
    press('Vencimento, Selecione');
    press('Dia 10');
    expect(onSelect.mock.calls).toEqual([['10']]);
    expect(screen.getByLabelText('Vencimento, Dia 10')).toBeTruthy();
    // A single choice closes the sheet at once, without a confirmation, and clears the error.
    expect(screen.queryByText('Em que dia?')).toBeNull();
    expect(screen.queryByText('Campo obrigatório')).toBeNull();

    press('Vencimento, Dia 10');
    // Choosing the same option again closes the sheet too. The ids are equal to the former ones,
    // so `onSelect` isn't called a second time.
    press('Dia 10');
    expect(screen.queryByText('Em que dia?')).toBeNull();
    expect(onSelect).toHaveBeenCalledTimes(1);
  });

  it('says so if there are no options', () => {
    render(
      <>
        <SelectField label="Vencimento" optionsList={[]} />
        <OverlayHost />
      </>,
    );
    press('Vencimento, Selecione');
    expect(screen.getByText('Não há nada para escolher agora.')).toBeTruthy();
    fireEvent.keyDown(document.body, { key: 'Escape' });
  });

  it('shows a single choice by its name, even if the bank lists it twice', () => {
    // Two entries match the id `5`, but a single choice keeps only the first. Otherwise the field
    // would show a count of two instead of `Dia 5`.
    render(<SelectField label="Vencimento" optionsList={[options[0], options[1], options[0]]} value="5" />);
    expect(screen.getByLabelText('Vencimento, Dia 5')).toBeTruthy();
  });

  it('accepts several options after a confirmation', () => {
    const onSelect = vi.fn();
    render(<Screen multiple onSelect={onSelect} />);
    press('Vencimento, Selecione');
    press('Dia 5');
    press('Dia 10');
    // With several choices, presses in the sheet stay there until they are confirmed.
    expect(onSelect).not.toHaveBeenCalled();
    // A direct `click` needs `act`, so that React has applied the updates before the next check.
    // `fireEvent` does that itself.
    act(() => screen.getByText('Confirmar').click());
    expect(onSelect).toHaveBeenCalledWith(new Set(['5', '10']));
    // From two chosen options on, the field shows their number instead of their names.
    expect(screen.getByLabelText('Vencimento, 2 itens selecionados')).toBeTruthy();
  });
});
