/*
 * Tests the fields from the outside: most cases render a field, type into it or leave it by its
 * label, and read what is displayed or reported. They cover masks, pasted texts, errors,
 * passwords, forms, the number of renders and the differences between platforms. `Platform` is one
 * object for all tests, so those that change its `OS` put it back in `onTestFinished`, which also
 * runs if a test fails.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Profiler } from 'react';
import { AccessibilityInfo, Keyboard, type KeyboardEvent, Platform, TextInput } from 'react-native';
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { createForm, FormContext } from '../../form';
import type { MaskName } from '../../masks';
import { Button } from '../press/Button';
import { ScreenContainer } from '../screen/ScreenContainer';
import { Form } from './Form';
import { MoneyField } from './MoneyField';
import { NumberField } from './NumberField';
import { PasswordField } from './PasswordField';
import { SearchField } from './SearchField';
import { TextAreaField } from './TextAreaField';
import { TextField } from './TextField';

/**
 * Replaces the whole text in a single event, as a paste does, and not key by key. Exactly one
 * field may have the label, or the query throws.
 */
const type = (label: string, text: string) => fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
/**
 * Only fires the event. `document.activeElement` stays as it is, so tests that depend on it call
 * `focus()` instead.
 */
const leave = (label: string) => fireEvent.blur(screen.getByLabelText(label));

describe('fields', () => {
  it('format what is typed or pasted and report it', () => {
    const onChangeText = vi.fn();
    render(<TextField label="CPF" type="cpf" onChangeText={onChangeText} />);
    // The letters, the colon and the blanks have to go, and the eleven digits that remain are
    // grouped.
    type('CPF', 'meu cpf: 52998224725');
    expect(screen.getByLabelText<HTMLInputElement>('CPF').value).toBe('529.982.247-25');
    expect(onChangeText).toHaveBeenCalledWith('529.982.247-25');
  });

  it('drop blanks and hidden marks around a pasted text, instead of its end', () => {
    render(<TextField label="Nome" required maxLength={8} />);
    // These are eleven characters for a limit of eight. Cutting first would leave only "João S",
    // so the marks and blanks must go before the length counts.
    type('Nome', '\u202a João Sá \u202c');
    expect(screen.getByLabelText<HTMLInputElement>('Nome').value).toBe('João Sá');
    // Blanks alone count as an empty text, so the field is still missing its value.
    type('Nome', '  ');
    leave('Nome');
    screen.getByText('Campo obrigatório');
  });

  it('get capitals from the keyboard, because Android repeats letters that the field changes while they are typed', () => {
    const onChangeText = vi.fn();
    render(<TextField label="Placa" keyboard="capitals" onChangeText={onChangeText} />);
    expect(screen.getByLabelText('Placa').getAttribute('autocapitalize')).toBe('characters');
    // This event bypasses the keyboard, so it shows that the field itself makes capitals too, as
    // it must for pasted text.
    type('Placa', 'bra2e19');
    expect(onChangeText).toHaveBeenCalledWith('BRA2E19');
  });

  it("format the screen's value, which may consist of digits only", () => {
    render(<TextField label="CPF" type="cpf" value="52998224725" />);
    expect(screen.getByLabelText<HTMLInputElement>('CPF').value).toBe('529.982.247-25');
  });

  it('read a decimal from a server as a number, not as typed digits', () => {
    render(<TextField label="Valor" type="decimal" value="1234.5" />);
    // The point separates the decimals. Taking only the digits would give 12345, a different
    // amount.
    expect(screen.getByLabelText<HTMLInputElement>('Valor').value).toBe('1.234,50');
  });

  it('show errors when the focus leaves them, and hide them while the customer types', () => {
    render(
      <TextField label="CPF" type="cpf" required customValidation={(text) => (text.endsWith('25') ? 'Já cadastrado' : '')} />,
    );
    leave('CPF');
    expect(screen.getByText('Campo obrigatório')).toBeTruthy();
    // The number is still incomplete here, but it is only judged when the focus leaves.
    type('CPF', '529');
    expect(screen.queryByText('Campo obrigatório')).toBeNull();
    leave('CPF');
    expect(screen.getByText('O CPF é inválido')).toBeTruthy();
    // This number passes the mask's check, so the message can now come from `customValidation`,
    // which objects to the final 25.
    type('CPF', '52998224725');
    leave('CPF');
    expect(screen.getByText('Já cadastrado')).toBeTruthy();
  });

  it("are invalid while the end of a pasted text is missing, and ignore keys that don't fit", () => {
    render(<TextField label="Agência" type="branch" />);
    const field = screen.getByLabelText<HTMLInputElement>('Agência');
    const error = () => screen.queryByText(/^Só cabem 5 dígitos/) !== null;
    // The steps share one field, so each result depends on the one before. Six digits put into the
    // empty field at once are a paste that loses its 2, hence the error. A further digit doesn't
    // clear it, but shortening the text to 3476 does. Later, 934761 is just one key too many for
    // the full 34761, so it is ignored without an error.
    const steps = ['347612', '347612', '3476', '34761', '934761', '34'].map((text) => {
      type('Agência', text);
      return [field.value, error()];
    });
    expect(steps).toEqual([
      ['34761', true],
      ['34761', true],
      ['3476', false],
      ['34761', false],
      ['34761', false],
      ['34', false],
    ]);
  });

  // Each row has a mask, a paste with too many digits, the part of it that fits, and that part
  // without its last character.
  it.each<[MaskName, string, string, string]>([
    ['cpf', '52998224725181', '529.982.247-25', '529.982.247-2'],
    ['cep', '70040-9120', '70040-912', '70040-91'],
    ['phone', '(61) 99999-88887', '(61) 99999-8888', '(61) 99999-888'],
    ['agency', '347621', '3476-2', '3476-'],
  ])('with a mask are invalid while digits of a pasted number are missing: %s', (type, pasted, shown, shorter) => {
    render(<TextField label="Número" type={type} />);
    const field = screen.getByLabelText<HTMLInputElement>('Número');
    const after = (text: string) => {
      fireEvent.change(field, { target: { value: text } });
      return [field.value, screen.queryByText(/^Só cabem \d+ dígitos/) !== null];
    };
    expect(after(pasted)).toEqual([shown, true]);
    // Shortening the text ends the error, so the full number that follows counts as typed and not
    // as cut.
    after(shorter);
    expect(after(shown)).toEqual([shown, false]);
    // If the extra digit were accepted, the others would move along and the last one would be
    // lost.
    expect(after(`9${shown}`), 'a further key').toEqual([shown, false]);
    expect(after(`0${shown}`), 'a further key').toEqual([shown, false]);
  });

  it("ignore an emoji that doesn't fit, like any other key", () => {
    render(<TextField label="Mensagem" maxLength={5} value="Feliz" />);
    // "Feliz" fills all five places. The emoji has four UTF-16 units, two for the thumb and two
    // for the skin tone, yet it must not pass for a paste that was cut.
    type('Mensagem', 'Feliz👍🏽');
    expect(screen.queryByText(/^Só cabem/)).toBeNull();
  });

  it("let customers shorten the bank's text if it's too long, and lose none of its end", () => {
    const onChangeText = vi.fn();
    render(<TextField label="Cidade" maxLength={5} value="Brasília" onChangeText={onChangeText} />);
    // Seven letters are still over the limit of five, but the customer is on the way down from
    // eight, so all seven are reported.
    type('Cidade', 'Brasíli');
    expect(onChangeText).toHaveBeenCalledWith('Brasíli');

    const onChange = vi.fn();
    render(<NumberField label="Renda" maxLength={6} value={12345678} onChange={onChange} />);
    // The same for a number: from eight digits to seven, with a limit of six.
    type('Renda', '1234567');
    expect(onChange).toHaveBeenCalledWith({ value: 1_234_567 });
  });

  it('hide the error for a missing value when one is set from outside', () => {
    const { rerender } = render(<TextField label="Nome" required value="" />);
    leave('Nome');
    screen.getByText('Campo obrigatório');
    // Nothing is typed and the focus doesn't move, so the new value alone has to remove the error.
    rerender(<TextField label="Nome" required value="Marina" />);
    expect(screen.queryByText('Campo obrigatório')).toBeNull();
  });

  it('hide an error about something that has arrived since', () => {
    // The value stays the same and only the answer of `customValidation` changes, so an error
    // stored as text when the focus left would be out of date.
    const withProblem = (problem: string) => <TextField label="CEP" value="70040-912" customValidation={() => problem} />;
    const { rerender } = render(withProblem('Aguarde o endereço'));
    leave('CEP');
    screen.getByText('Aguarde o endereço');
    rerender(withProblem(''));
    expect(screen.queryByText('Aguarde o endereço')).toBeNull();
  });

  it('hide a password until the customer wants to see it, and only accept digits for it', () => {
    render(<PasswordField label="Senha" kind="numeric" length="6-digit" />);
    const field = screen.getByLabelText<HTMLInputElement>('Senha');
    type('Senha', '12a34567');
    // Without the letter, seven digits remain, and the length of six drops the 7.
    expect([field.value, field.type]).toEqual(['123456', 'password']);
    fireEvent.click(screen.getByLabelText('Mostrar senha'));
    expect(field.type).not.toBe('password');
    fireEvent.click(screen.getByLabelText('Ocultar senha'));
    expect(field.type).toBe('password');
  });

  it('keep every character of a password that may have letters', () => {
    render(<PasswordField label="Senha" />);
    type('Senha', 'Maçã@1');
    expect(screen.getByLabelText<HTMLInputElement>('Senha').value).toBe('Maçã@1');
  });

  it('are included when a submit button outside the form is pressed, which gets its id', () => {
    const form = createForm();
    const onSubmit = vi.fn();
    form.own(() => ({ onSubmit }));
    render(
      <FormContext value={form}>
        <TextField label="Nome" name="nome" id="x" />
        <TextField label="Sem chave" />
        <Button id="enviar" label="Enviar" onPressFormBehavior="submit" />
      </FormContext>,
    );
    type('Nome', 'Ana');
    act(() => screen.getByText('Enviar').click());
    // The key is the field's `name`, although it also has the id "x". The field with neither is
    // left out.
    expect(onSubmit).toHaveBeenCalledWith({ nome: 'Ana' }, 'enviar', {});
  });

  it('only render the field that is typed into, once, even if there are thirty', () => {
    const drawn: string[] = [];
    const kinds = [TextField, MoneyField, PasswordField, TextAreaField, NumberField];
    render(
      <ScreenContainer>
        <Form>
          {Array.from({ length: 30 }, (_, index) => {
            // The kinds repeat every five fields, so "Campo 5" to "Campo 9" below cover each kind
            // once.
            const Field = kinds[index % kinds.length] as typeof TextField;
            const name = `Campo ${index}`;
            return (
              <Profiler key={name} id={name} onRender={(id) => drawn.push(id)}>
                <Field label={name} id={name} required />
              </Profiler>
            );
          })}
        </Form>
      </ScreenContainer>,
    );
    for (const name of ['Campo 5', 'Campo 6', 'Campo 7', 'Campo 8', 'Campo 9']) {
      // Forgets the renders of mounting and of the previous field, so that only those caused by
      // the next change are counted.
      drawn.length = 0;
      type(name, '1');
      // A second render of the same field would add its name again, so this checks the count as
      // well as which field it was.
      expect(drawn).toEqual([name]);
    }
  });
});

it('an error is read aloud wherever it appears, also by iPhones, which only say what they are told', () => {
  // Replaces the real announcement, so the calls can be counted without a phone.
  const tell = vi.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue();
  const { OS } = Platform;
  Platform.OS = 'ios';
  onTestFinished(() => {
    Platform.OS = OS;
    tell.mockRestore();
  });
  render(<TextField label="CPF" type="cpf" hint="Só números" />);
  // Browsers and Android only read what changes inside an element that was there before.
  const regions = [...document.querySelectorAll('[aria-live=polite]')];
  type('CPF', '529');
  leave('CPF');
  // The regions were collected before the error existed, so the text must have appeared inside an
  // element that was already there.
  expect(regions.map(({ textContent }) => textContent)).toEqual(['O CPF é inválido']);
  // One call, so the error is announced once and the hint isn't announced at all.
  expect(tell.mock.calls).toEqual([['O CPF é inválido']]);
});

it('on iPhones, a field of several lines is scrolled above the keyboard, because they only do so for others', () => {
  const { OS } = Platform;
  const listen = vi.spyOn(Keyboard, 'addListener');
  onTestFinished(() => {
    Object.assign(Platform, { OS });
    listen.mockRestore();
  });
  Platform.OS = 'ios';
  Object.assign(TextInput.State, { currentlyFocusedInput: () => document.activeElement }); // browsers don't have it
  const form = createForm();
  const scroll = vi.fn();
  form.addScroller(scroll);
  render(
    <FormContext value={form}>
      <TextField label="Nome" />
      <TextAreaField label="Mensagem" />
    </FormContext>,
  );
  // `useAboveKeyboard` returns early for a field of one line, before it adds a listener.
  act(() => screen.getByLabelText('Nome').focus());
  expect(listen).not.toHaveBeenCalled();
  const message = screen.getByLabelText('Mensagem');
  act(() => message.focus());
  // No keyboard opens in this environment, so the listener that was added last is called by hand.
  listen.mock.lastCall?.[1]({} as KeyboardEvent);
  // A single scroll, to the element that has the focus.
  expect(scroll.mock.calls).toEqual([[message]]);
});

it('on Android, an amount keeps a value for screen readers when it is emptied, because its label would disappear with it', () => {
  const { OS } = Platform;
  onTestFinished(() => void Object.assign(Platform, { OS }));
  Platform.OS = 'android';
  render(<MoneyField label="Valor" />);
  const spoken = () => screen.getByLabelText('Valor').getAttribute('aria-valuetext');
  type('Valor', '250');
  // The last two digits are the cents, so 250 is read as 2,50.
  expect(spoken()).toBe('2,50 reais');
  type('Valor', '');
  // An empty string means that the attribute is still there. Without it, `getAttribute` would
  // return null.
  expect(spoken()).toBe('');
});

/** Browsers don't report where a scroll begins, so this calls what a phone would call. */
function beginScrolling(element: object) {
  // React DOM keeps its internal node on the element under a key with a random end, so only the
  // start of the key can be searched for.
  const fiberKey = Object.keys(element).find((key) => key.startsWith('__reactFiber')) as keyof typeof element;
  let fiber: any = element[fiberKey];
  // Climbs to the nearest ancestor that handles the start of a scroll. If there were none, `fiber`
  // would become null and the test would throw.
  while (!fiber.memoizedProps?.onScrollBeginDrag) fiber = fiber.return;
  act(() => fiber.memoizedProps.onScrollBeginDrag());
}

it('a phone closes the keyboard of a search when the customer scrolls through the results, but not that of a form', () => {
  render(
    <ScreenContainer>
      <SearchField placeholder="Buscar" />
      <TextField label="Nome" />
    </ScreenContainer>,
  );
  // The focus has to really move here, because the result is whether the element still has it
  // after the scroll.
  const staysOpen = (label: string) => {
    const field = screen.getByLabelText(label);
    act(() => field.focus());
    beginScrolling(field);
    return document.activeElement === field;
  };
  expect(['Buscar', 'Nome'].map(staysOpen)).toEqual([false, true]);
});

it('SearchField keeps its close button while the focus moves there. Small phones only have space for it once something is typed', () => {
  // The mock reads this variable on each call, so a later assignment changes the width without a
  // new mock.
  let width = 390;
  vi.spyOn(document.documentElement, 'clientWidth', 'get').mockImplementation(() => width);
  onTestFinished(() => void vi.restoreAllMocks());
  function draw() {
    // Announces the width before the field is drawn, so that code listening for a resize can read
    // it again.
    act(() => void window.dispatchEvent(new Event('resize')));
    render(<SearchField placeholder="Buscar" />);
    const input = screen.getByLabelText('Buscar');
    fireEvent.focus(input);
    return input;
  }
  const input = draw();
  // The text is empty, so there is no clear button and the only button is cancel.
  const cancel = screen.getByRole('button');
  fireEvent.blur(input, { relatedTarget: cancel });
  expect(screen.queryByText('Cancelar')).toBeTruthy();
  // This time no next element is given, so the focus counts as gone from the whole line.
  fireEvent.blur(cancel);
  expect(screen.queryByText('Cancelar')).toBeNull();

  // Removes the first field, or two inputs would have the same label.
  cleanup();
  width = 320;
  fireEvent.change(draw(), { target: { value: 'pix' } });
  screen.getByText('Cancelar');
  // At 320 the focus alone isn't enough, so cancel goes away together with the text.
  type('Buscar', '');
  expect(screen.queryByText('Cancelar')).toBeNull();
});
