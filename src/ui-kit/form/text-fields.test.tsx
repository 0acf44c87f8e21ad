/*
 * Checks the classic text fields from both sides: as a customer who types, pastes and leaves, and
 * as a screen that calls the ref's methods or passes a new `value`. Most tests go through `draw`,
 * then `type` and `leave`, and read the outcome from the input, the error mark or the handle's
 * `state`. The later groups render the fields themselves, because they compare `KovFormItem` with
 * `KovInput` or need an owner that keeps the value.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, useState } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { KovFormItem, KovInput, type TextEntryProps, type TextFieldHandle } from '.';

const input = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
/**
 * Replaces the whole text in one change, so a test has to pass the full text after each key, not
 * just the new character.
 */
const type = (text: string) => fireEvent.change(input('Campo'), { target: { value: text } });
const leave = () => fireEvent.blur(input('Campo'));
/**
 * Reads the mark rather than a message, since a field can be marked without showing a text.
 */
const error = () => input('Campo').getAttribute('aria-invalid') === 'true';

/**
 * The handle is taken once, after the first render. Tests that read `field.state` after typing
 * therefore also rely on it staying current.
 */
function draw(props: TextEntryProps) {
  const ref = createRef<TextFieldHandle>();
  render(<KovFormItem label="Campo" ref={ref} {...props} />);
  return ref.current as TextFieldHandle;
}

describe('an older text field', () => {
  // The custom texts make a field required even without `required`. In the money rows "500" means
  // R$ 5,00, which is below 10, and "1" means R$ 0,01, which is above a maximum of 0; that zero
  // must count as a limit, not as a missing one.
  it.each<[TextEntryProps, string, string | undefined]>([
    [{}, '', undefined],
    [{ required: true }, '', 'Campo obrigatório'],
    [{ requiredMsg: 'Informe o nome' }, '', 'Informe o nome'],
    [{ textValidate: 'Informe o plano' }, '', 'Informe o plano'],
    [{ required: true, validateOnSubmitOnly: true }, '', undefined],
    [{ type: 'cpf' }, '529982', 'O CPF é inválido'],
    [{ type: 'money', minValue: '10' }, '500', 'O valor deve ser no mínimo R$ 10,00.'],
    [{ type: 'money', maxValue: 0 }, '1', 'O valor deve ser no máximo R$ 0,00.'],
  ])('with %o, after leaving it with "%s", says %s', (props, text, message) => {
    draw(props);
    // The field starts empty, so changing it to "" would not trigger a change event.
    if (text) type(text);
    leave();
    expect(error()).toBe(message !== undefined);
    if (message) expect(screen.getByText(message)).toBeTruthy();
  });

  it('only shows errors while typing if the text is complete', () => {
    const onMaxLengthReached = vi.fn();
    draw({ type: 'cpf', onMaxLengthReached });
    // Ten digits are still incomplete and show no error. The eleventh makes the text complete: a
    // wrong one shows the error, the right one clears it and is the only one to report completion.
    type('5299822472');
    expect(error()).toBe(false);
    type('52998224726');
    expect(error()).toBe(true);
    type('52998224725');
    expect(error()).toBe(false);
    expect(onMaxLengthReached.mock.calls).toEqual([['Campo']]);
  });

  // The second value says whether the error is still there after the next key.
  it.each([
    [true, false],
    [false, true],
  ])('hides an error at the next key in the newer design (%s), but not in the older one', (is35style, stays) => {
    draw({ required: true, is35style });
    leave();
    type('a');
    expect(error()).toBe(stays);
  });

  it('shortens a text that is too long, but never an amount', () => {
    // "R$ 123,45" has exactly 9 characters. The next amount would be "R$ 12.345,67" with 12, and
    // since cutting it would change its value, the previous text stays.
    const field = draw({ type: 'money', maxLength: 9 });
    type('12345');
    type('1234567');
    expect(field.state.value).toBe('R$ 123,45');
  });

  it("parses a pasted amount as it's written", () => {
    const field = draw({ type: 'money' });
    type('R$ 50');
    expect(field.state.value).toBe('R$ 50,00');
    // This is the shown "R$ 50,00" with one more key, so its digits 50001 are read as cents.
    type('R$ 50,001');
    expect(field.state.value).toBe('R$ 500,01');
  });

  it('reports a pasted text before formatting it, and nothing for a typed one', () => {
    const onPaste = vi.fn();
    draw({ type: 'only-numbers', maxLength: 4, onPaste });
    type('1');
    type('12');
    type('código 123456');
    expect(onPaste.mock.calls).toEqual([['código 123456']]);
    expect(input('Campo').value).toBe('1234');
    // `getByText` throws if nothing matches, so this line is a check in itself: the customer is
    // told that digits were dropped. Typing afterwards removes that error.
    screen.getByText(/^Só cabem 4 dígitos/);
    type('123');
    type('1234');
    expect(error()).toBe(false);
  });

  it('immediately does what its screen asks', () => {
    const onChangeText = vi.fn();
    const field = draw({ type: 'cpf', onChangeText });
    // All three calls share one `act`, so `isValid` must already see the text from `updateMasked`
    // before the field renders again.
    act(() => {
      field.updateMasked('52998224725');
      expect(field.isValid()).toBe(true);
      field.changeColorBorder('Já cadastrado');
    });
    expect(screen.getByText('Já cadastrado')).toBeTruthy();
    act(() => field.setState({ exibeMsgErro: false }));
    expect(error()).toBe(false);
    act(() => field.clearValue());
    // Listeners get the formatted text, and clearing reports an empty one. Changing the border or
    // the error state reports nothing.
    expect(onChangeText.mock.calls).toEqual([['529.982.247-25'], ['']]);
    expect([field.getRawValue('529.982'), field.getRawMaxLength()]).toEqual(['529982', 11]);
  });
});

describe('a new value', () => {
  it('is shown by KovFormItem unchanged', () => {
    const { rerender } = render(<KovFormItem label="Campo" type="cpf" value="1" />);
    rerender(<KovFormItem label="Campo" type="cpf" value="52998224725" />);
    expect(input('Campo').value).toBe('52998224725');
  });

  it.each([KovFormItem, KovInput])('that the server left out becomes an empty text', (Field) => {
    render(<Field label="Campo" type="money" value={null} />);
    type('1');
    expect(input('Campo').value).toBe('R$ 0,01');
  });

  it('is formatted by KovInput, which reports it once and keeps its text when the value is emptied', () => {
    const reported = vi.fn();
    let setValue = (_: string) => {};
    function Screen() {
      const [value, set] = useState('');
      setValue = set;
      // The formatted text is stored and comes back as a new `value`. It must not be reported a
      // second time, or owner and field would keep answering each other.
      const change = (text: string) => {
        reported(text);
        set(text);
      };
      return <KovInput label="Campo" type="cel-phone" value={value} onChangeText={change} />;
    }
    render(<Screen />);
    act(() => setValue('61999990000'));
    expect(input('Campo').value).toBe('(61) 99999-0000');
    expect(reported.mock.calls).toEqual([['(61) 99999-0000']]);
    act(() => setValue(''));
    expect(input('Campo').value).toBe('(61) 99999-0000');
  });
});

describe('KovInput.isValidItem', () => {
  // An invalid text returns its message. A missing choice, told by `false` or by
  // `placeholderText`, returns false even though the number is valid, and `requiredMsg` is shown.
  it.each<[TextEntryProps, boolean | undefined, boolean | string, string]>([
    [{ value: '52998224725' }, undefined, true, ''],
    [{ value: '529' }, undefined, 'O CPF é inválido', 'O CPF é inválido'],
    [{ value: '52998224725' }, false, false, 'Escolha o banco'],
    [{ value: '52998224725', placeholderText: 'Selecione' }, true, false, 'Escolha o banco'],
  ])('with %o, called with %s, returns %s', (props, hasValue, result, message) => {
    const ref = createRef<TextFieldHandle>();
    render(<KovInput label="Campo" type="cpf" requiredMsg="Escolha o banco" ref={ref} {...props} />);
    // The call runs inside `act` so that the error it sets is on the screen when the next line
    // reads it.
    act(() => expect(ref.current?.isValidItem(hasValue)).toBe(result));
    expect(error()).toBe(message !== '');
    if (message) expect(screen.getByText(message)).toBeTruthy();
  });
});
