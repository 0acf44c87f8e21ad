/*
 * Checks the choice fields as a user meets them: found by their labels, pressed, and submitted in
 * a real form. `drawInForm` supplies the form and the overlay host, `press` and `pressText` act on
 * the screen, and `chosen` reads back what is selected. The cases concentrate on who owns a
 * selection, the screen or the field, and on what reaches the form and the callbacks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, type ReactNode } from 'react';
import type { View } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { AccessibilityUtil } from '@/core/device';
import { OverlayHost } from '@/design-system/overlay';
import { KovText } from '../basics/KovText';
import { KovForm, type KovFormHandle } from '../form/KovForm';
import { KovPicker, type KovPickerHandle } from '../form/KovPicker';
import {
  KovCheckBox,
  KovCheckBoxGroup,
  KovOptionList,
  type KovOptionListHandle,
  KovRadioButton,
  KovRadioGroup,
  KovSelectableCards,
  KovSwitch,
} from '.';

/**
 * The query throws unless exactly one element has the label, so each press also checks the label.
 * `act` applies the resulting state updates before the next line runs.
 */
const press = (label: string | RegExp) => act(() => screen.getByLabelText(label).click());
const pressText = (text: string) => act(() => screen.getByText(text).click());
/**
 * Strips the spoken prefix and the final full stop, so "Opção Selecionada: Corrente R$ 10,00."
 * becomes "Corrente R$ 10,00". The lazy match ends at the first colon followed by a space.
 */
const chosen = () =>
  [...document.querySelectorAll('[aria-checked=true]')].map((row) =>
    row.getAttribute('aria-label')?.replace(/^Opção.*?: |\.$/g, ''),
  );

function drawInForm(field: ReactNode) {
  const form = createRef<KovFormHandle>();
  // Both `render` and `rerender` use this same tree, so a redraw updates the field with its state
  // instead of mounting a new one.
  const around = (children: ReactNode) => (
    <>
      <KovForm ref={form}>{children}</KovForm>
      <OverlayHost />
    </>
  );
  const { rerender } = render(around(field));
  return {
    redraw: (next: ReactNode) => rerender(around(next)),
    submit() {
      // The result is carried out of the `act` callback in a variable. It is null when the form
      // refuses to submit.
      let values: unknown;
      act(() => {
        values = form.current?.submit();
      });
      return values;
    },
  };
}

const options = [
  { text: 'Corrente', textRight: 'R$ 10,00', value: 'cc' },
  { text: 'Poupança', value: 'cp' },
  { text: 'Salário', value: 'cs', disabled: true },
];

// Null and undefined lists must still draw the field with its label instead of throwing.
it.each([
  <KovRadioGroup key="radio" label="Conta" options={undefined} />,
  <KovCheckBoxGroup key="check" label="Conta" items={null} />,
  <KovPicker key="picker" label="Conta" items={null} />,
  <KovOptionList key="list" label="Conta" options={null} navigation={{}} />,
])('a field without options is empty', (field) => {
  render(field);
  expect(screen.getByText('Conta')).toBeTruthy();
});

describe('KovRadioGroup', () => {
  it('keeps its selection until its screen changes it, and passes the value to the form', () => {
    const onSelect = vi.fn();
    // Called without an argument, the group starts with no selection, because undefined falls back
    // to null.
    const group = (selectedIndex?: number | null) => (
      <KovRadioGroup formID="conta" options={options} selectedIndex={selectedIndex} onSelect={onSelect} required />
    );
    const { redraw, submit } = drawInForm(group());
    expect(submit()).toBeNull();
    press('Opção : Corrente R$ 10,00.');
    press('Opção : Salário.');
    // One call for two presses: "Salário" is disabled, so its press does nothing. The third
    // argument is the entry from `options`.
    expect(onSelect.mock.calls).toEqual([[0, 'cc', options[0]]]);
    expect(screen.getByLabelText('Opção Selecionada: Corrente R$ 10,00.')).toBeTruthy();
    // The prop goes from nothing to 1, which overrides the user's choice of index 0.
    redraw(group(1));
    expect([chosen(), submit()]).toEqual([['Poupança'], { conta: 'cp' }]);
    redraw(group(null));
    expect(chosen()).toEqual([]);
  });

  it('accepts rows as children, also with their own content', () => {
    const onSelect = vi.fn();
    // The rows have no index of their own and get it from their position, so "Um" is 0 and "Dois"
    // is 1.
    const { submit } = drawInForm(
      <KovRadioGroup formID="fone" selectedIndex={0}>
        <KovRadioButton value="1">Um</KovRadioButton>
        <KovRadioButton value="2" accessibilityLabel="Dois" onSelect={onSelect}>
          <KovText>(61) •••••-0002</KovText>
        </KovRadioButton>
      </KovRadioGroup>,
    );
    expect([chosen(), submit()]).toEqual([['Um'], { fone: '1' }]);
    press('Dois');
    // The row's own `onSelect` runs in addition to the group's selection, with the index and the
    // value.
    expect([onSelect.mock.calls, submit()]).toEqual([[[1, '2']], { fone: '2' }]);
  });
});

describe('KovCheckBox', () => {
  it('shows what its screen says, or has its own state', () => {
    const onPress = vi.fn();
    const { submit } = drawInForm(
      <>
        <KovCheckBox formID="a" text="Fixo" checked={false} onPress={onPress} />
        <KovCheckBox formID="b" text="Livre" required />
      </>,
    );
    press('Fixo');
    // "Fixo" reports the press but stays unticked, because its screen insists on false. The submit
    // fails because of "Livre", which is required and still empty.
    expect([chosen(), onPress.mock.calls, submit()]).toEqual([[], [[true]], null]);
    press('Livre');
    // The unticked box is part of the result as false.
    expect(submit()).toEqual({ a: false, b: true });
  });

  it("checks the number in a group: too few are an error, and one too many can't be selected", () => {
    const onCheck = vi.fn();
    // Starts with one tick, which is one below the minimum of two.
    const items = ['a', 'b', 'c'].map((value) => ({ text: value, value, checked: value === 'a' }));
    const { submit } = drawInForm(<KovCheckBoxGroup formID="x" items={items} minChecked={2} maxChecked={2} onCheck={onCheck} />);
    expect(submit()).toBeNull();
    expect(screen.getByText('Escolha pelo menos 2 opções')).toBeTruthy();
    press('c');
    press('b');
    // Ticking c reaches the maximum of two, so the press on b is refused and `onCheck` has just
    // one call.
    expect([onCheck.mock.calls, submit()]).toEqual([[[['a', 'c']]], { x: ['a', 'c'] }]);
  });
});

describe('KovSwitch', () => {
  // Each pair holds `externalControl` and whether the press moves the switch. With external
  // control it stays off, as `value` never changes here, but the press is still reported.
  it.each([
    [false, true],
    [true, false],
  ])('reports a press (external control: %s) and can be switched back without a report', (externalControl, turns) => {
    const onValueChange = vi.fn();
    const ref = createRef<{ toogleSwitch(): void }>();
    render(<KovSwitch ref={ref} title="Avisos" externalControl={externalControl} onValueChange={onValueChange} />);
    const isOn = () => screen.getByLabelText<HTMLInputElement>('Avisos').checked;
    press('Avisos');
    expect([isOn(), onValueChange.mock.calls]).toEqual([turns, [[true]]]);
    if (turns) {
      act(() => ref.current?.toogleSwitch());
      // Still one call, so switching back through the handle reported nothing.
      expect([isOn(), onValueChange.mock.calls.length]).toEqual([false, 1]);
    }
  });
});

describe('KovPicker', () => {
  // The values are the numbers 1 and 2, while the pickers below are also given them as strings.
  const months = ['Janeiro', 'Fevereiro'].map((label, index) => ({ value: index + 1, label }));

  it('finds its value as a string, reports it at first, and passes the complete item to the form', () => {
    const onValueChange = vi.fn();
    const { submit } = drawInForm(
      <KovPicker formID="mes" label="Mês" items={months} selectedValue="2" onValueChange={onValueChange} />,
    );
    press('Mês, Fevereiro');
    pressText('Janeiro');
    // The first call comes from the initial value and not from a press. The second is the choice
    // of "Janeiro".
    expect(onValueChange.mock.calls).toEqual([
      [2, months[1]],
      [1, months[0]],
    ]);
    expect(submit()).toEqual({ mes: months[0] });
  });

  it('waits for the item of a given value, and clears a selection that no longer exists', () => {
    const ref = createRef<KovPickerHandle>();
    const picker = (items: typeof months) => <KovPicker ref={ref} label="Mês" items={items} value={2} required />;
    // The value 2 has no item yet. It is selected once the months arrive in the next redraw.
    const { redraw } = drawInForm(picker([]));
    redraw(picker(months));
    expect(screen.getByLabelText('Mês, Fevereiro')).toBeTruthy();
    redraw(picker(months.slice(0, 1)));
    // "Fevereiro" was missing for one redraw, which cleared the selection. Its return doesn't
    // restore it although `value` is still 2, so the required picker is invalid.
    redraw(picker(months));
    act(() => expect(ref.current?.isValidItem()).toBe(false));
    act(() => ref.current?.setPickerValue('1'));
    expect(screen.getByLabelText('Mês, Janeiro')).toBeTruthy();
  });
});

describe('KovOptionList', () => {
  // The last option has no `texto`, hence the cast. The search for 655 below expects its `valor`
  // to be shown instead.
  const banks = [
    { titulo: 'Mais usados', opcoes: [{ texto: 'Banco São João', valor: '104' }] },
    { titulo: 'Outros', opcoes: [{ texto: 'Aurora (digital)', valor: '77', codigoISPB: '123' }, { valor: '655' } as never] },
  ];
  const search = (text: string) => fireEvent.change(screen.getByLabelText('Pesquise'), { target: { value: text } });
  // Lists the known texts that are on the screen, in the order of this array and not of the
  // screen.
  const shown = () =>
    ['Mais usados', 'Outros', 'Banco São João', 'Aurora (digital)', 'Novo'].filter((text) => screen.queryByText(text)).join();

  it("searches texts and values literally, accepts new options while it's open, and returns the complete option", () => {
    const list = createRef<KovOptionListHandle>();
    const onOptionSelection = vi.fn();
    const { submit } = drawInForm(
      <KovOptionList
        ref={list}
        formID="banco"
        title="Banco"
        options={banks}
        navigation={{}}
        searchPlaceholder="Pesquise"
        onOptionSelection={onOptionSelection}
      />,
    );
    press('Banco, Selecione');
    // Finds "São João" although neither the accents nor the case agree.
    search('SAO JOAO');
    expect(shown()).toBe('Mais usados,Banco São João');
    search('77');
    expect(shown()).toBe('Outros,Aurora (digital)');
    // An open bracket alone would be an invalid regular expression, so this passes only if the
    // text is taken literally.
    search('(dig');
    expect(shown()).toBe('Outros,Aurora (digital)');
    search('655');
    expect(screen.getByText('655')).toBeTruthy();
    search('xyz');
    expect(screen.getByText('Nada encontrado para "xyz"')).toBeTruthy();
    pressText('Limpar busca');
    expect(shown()).toBe('Mais usados,Outros,Banco São João,Aurora (digital)');

    search('a');
    act(() => {
      const handle = list.current?.OptionListSearchScreenRef;
      // "Novo" doesn't contain the searched "a", so it must stay hidden once the search is
      // repeated on the new list.
      handle?.getOptionsList([{ titulo: 'Outros', opcoes: [{ texto: 'Novo', valor: '1' }, banks[1].opcoes[0]] }]);
      handle?.performSearch(handle.state.searchText);
    });
    expect(shown()).toBe('Aurora (digital)');
    pressText('Aurora (digital)');
    // The option may carry more fields than the screen gave it, but none of the screen's own may
    // be lost.
    expect(onOptionSelection.mock.calls).toEqual([[expect.objectContaining(banks[1].opcoes[0])]]);
    expect(submit()).toEqual({ banco: expect.objectContaining({ codigoISPB: '123' }) });
  });
});

describe('KovSelectableCards', () => {
  const cards = ['a', 'b', 'c'].map((key) => ({ key, lead: key, title: { preText: 'R$', text: '10', postText: '/mês' } }));
  const row = (data: typeof cards, callback = vi.fn(), initialKey = 'b') => (
    <KovSelectableCards id="planos" data={data} initialKey={initialKey} callback={callback} />
  );

  it('remembers the selected card by its key, which can also be set from outside', () => {
    const callback = vi.fn();
    const { rerender } = render(row(cards, callback));
    rerender(row([...cards].reverse(), callback));
    expect(chosen()).toEqual(['b, R$ 10 /mês']);
    act(() => KovSelectableCards.changeCard('planos', 'c'));
    press('Opção: a, R$ 10 /mês');
    // `changeCard` calls the callback just as the tap does, with c first and then a.
    expect(callback.mock.calls).toEqual([[cards[2]], [cards[0]]]);
    // Drops card a, which was selected at that point. When it returns, nothing is selected, and
    // the unchanged `initialKey` of b isn't applied again.
    rerender(row(cards.slice(1)));
    rerender(row(cards));
    expect(chosen()).toEqual([]);
    // The screen's own choice has changed, for example because the bank lists other plans now.
    rerender(row(cards, callback, 'c'));
    expect(chosen()).toEqual(['c, R$ 10 /mês']);
  });

  it('moves a screen reader on to what belongs to the selected card', () => {
    // The focus moves only while a screen reader is on, so the test pretends that one is.
    vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
    const focusOnView = vi.spyOn(AccessibilityUtil, 'focusOnView').mockReturnValue();
    const details = createRef<View>();
    render(<KovSelectableCards data={cards} callback={() => {}} accessibilityCallbackTarget={details} />);
    press('Opção: a, R$ 10 /mês');
    expect(focusOnView).toHaveBeenCalledWith(details);
    // Puts the real methods back, so that later tests don't run with the pretended screen reader.
    vi.restoreAllMocks();
  });
});
