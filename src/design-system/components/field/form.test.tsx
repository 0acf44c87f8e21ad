/*
 * Renders forms into a test DOM and plays the customer: it changes texts, presses options and
 * submits. The form then either hands the values to `onSubmit`, keyed by each field's name, or the
 * messages to `onError`, and focuses an invalid field. Further cases cover which form a screen's
 * button reaches, null in place of missing props, and how MoneyField turns digits into an amount.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentType, type ReactNode, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { DateField } from '../calendar/DateField';
import { CheckboxGroup } from '../choice/CheckboxGroup';
import { RadioButtonGroup } from '../choice/RadioButtonGroup';
import { SelectField } from '../choice/SelectField';
import { Switch } from '../choice/Switch';
import { Button } from '../press/Button';
import { ScreenContainer } from '../screen/ScreenContainer';
import { Form, type FormHandle } from './Form';
import { MoneyField } from './MoneyField';
import { PasswordField } from './PasswordField';
import { TextAreaField } from './TextAreaField';
import { TextField } from './TextField';

/**
 * Replaces the whole text in a single change event, so a field gets the finished text and not one
 * key after another.
 */
const type = (label: string, text: string) => fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
const press = (text: string) => fireEvent.click(screen.getByText(text));
const days = [
  { id: '5', label: 'Dia 5' },
  { id: '10', label: 'Dia 10' },
];

describe('Form', () => {
  it('returns the values of all kinds of fields', () => {
    const onSubmit = vi.fn();
    render(
      <Form onSubmit={onSubmit}>
        <TextField label="Nome" name="nome" id="outro" />
        <MoneyField label="Valor" name="valor" />
        <SelectField label="Vencimento" name="dia" optionsList={days} value={10} />
        <DateField label="Quando" name="data" value="2026-12-26" />
        <RadioButtonGroup name="plano" options={days} />
        <CheckboxGroup name="avisos" options={days} />
        <Switch name="aceite" label="Aceito" />
        <TextField label="Sem chave" />
      </Form>,
    );
    type('Nome', 'Ana');
    type('Valor', '12345');
    // Both groups offer the same days, so each label is found twice, in the order of rendering:
    // index 0 is the radio button and index 1 the checkbox.
    fireEvent.click(screen.getAllByLabelText('Dia 5')[0]);
    fireEvent.click(screen.getAllByLabelText('Dia 10')[1]);
    fireEvent.click(screen.getByRole('switch'));
    press('Continuar');
    // The name "nome" wins over the id "outro", and the number 10 comes back as the option's id
    // "10". The typed digits 12345 count as cents and give 123.45. "Sem chave" has neither name
    // nor id, so it adds no key.
    expect(onSubmit).toHaveBeenCalledWith({
      nome: 'Ana',
      valor: 123.45,
      dia: '10',
      data: '2026-12-26',
      plano: '5',
      avisos: new Set(['10']),
      aceite: true,
    });
  });

  it('shows every error message, and reports them to its owner', () => {
    const onError = vi.fn();
    let handle: FormHandle | undefined;
    render(
      <Form
        withoutDefaultSubmitButton
        onError={onError}
        formRef={(given) => {
          // Keeps the handle outside the form, because there is no button to press in this case.
          handle = given;
        }}
      >
        <TextField label="Nome" name="nome" required />
        <MoneyField label="Valor" name="valor" initialValue={5} minValue={10} />
        <SelectField label="Vencimento" name="dia" optionsList={days} required />
        <DateField label="Quando" name="data" value="2026-02-30" />
        <RadioButtonGroup name="plano" options={days} selectedId="7" required />
      </Form>,
    );
    expect(screen.queryByText('Continuar')).toBeNull();
    // `submit` is called directly and not through `fireEvent`, so `act` is needed to have the
    // messages rendered before they are looked up.
    act(() => handle?.submit());
    // Each field breaks one rule: 5 is below the minimum of 10, February has no 30th, and the
    // selected id "7" is none of the options, so it counts as no answer.
    const errors = {
      nome: 'Campo obrigatório',
      valor: 'O valor mínimo deve ser R$ 10,00',
      dia: 'Campo obrigatório',
      data: 'Data inválida',
      plano: 'Campo obrigatório',
    };
    expect(onError).toHaveBeenCalledWith(errors);
    // "Campo obrigatório" stands below three fields, and `getByText` would throw on more than one
    // match.
    for (const message of Object.values(errors)) expect(screen.getAllByText(message)).not.toHaveLength(0);
    // Of the five invalid fields, the first one gets the focus.
    expect(document.activeElement).toBe(screen.getByLabelText('Nome'));
  });

  it('says a missing answer again after another press, though nothing has changed, and checks fields without a name', () => {
    const say = vi.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue();
    const onSubmit = vi.fn();
    render(
      <Form onSubmit={onSubmit}>
        <RadioButtonGroup label="Vencimento" options={days} missing="Escolha o vencimento." />
        <RadioButtonGroup label="Aviso" options={days} missing="Escolha o aviso." />
      </Form>,
    );
    press('Continuar');
    expect(document.activeElement).toBe(screen.getByRole('radiogroup', { name: 'Vencimento' }));
    expect(say).not.toHaveBeenCalled(); // the text below the options is read because it's new
    press('Continuar');
    // The second check gives the same text as the first, so nothing changes on the screen and the
    // message has to be announced. Only the focused group's message is said, not that of "Aviso"
    // as well.
    expect(say.mock.calls).toEqual([['Escolha o vencimento.']]);
    for (const option of screen.getAllByLabelText('Dia 5')) fireEvent.click(option);
    press('Continuar');
    // `missing` is enough to have the groups checked, but without a name their answers have no
    // key, so the object is empty.
    expect(onSubmit).toHaveBeenCalledWith({});
    say.mockRestore();
  });

  it('accepts the next press immediately after an error, but never submits twice', () => {
    const onSubmit = vi.fn();
    render(
      <Form onSubmit={onSubmit}>
        <TextField label="Nome" name="nome" required />
      </Form>,
    );
    press('Continuar');
    type('Nome', 'Ana');
    press('Continuar');
    // The press after the failed one had to count, while this one follows a successful submit and
    // must be ignored.
    press('Continuar');
    expect(onSubmit).toHaveBeenCalledTimes(1);
  });

  it('belongs to its screen while that is open, and then to the next form', () => {
    const [first, second] = [vi.fn(), vi.fn()];
    // The button is in the footer, outside both forms, so it can only reach a form through the
    // screen. Without a debounce, the second press isn't dropped for coming right after the first.
    const screenWith = (forms: ReactNode) => (
      <ScreenContainer footer={<Button id="rodape" label="Enviar" debounceTime={0} onPressFormBehavior="submit" />}>
        {forms}
      </ScreenContainer>
    );
    const firstForm = <Form key="1" onSubmit={first} withoutDefaultSubmitButton />;
    const secondForm = (
      <Form key="2" onSubmit={second} withoutDefaultSubmitButton>
        <TextField label="Nome" name="nome" value="Ana" />
      </Form>
    );
    // The keys let React keep the second form mounted when it is later rendered alone, so it has
    // to take over the screen without mounting again.
    const { rerender } = render(screenWith([firstForm, secondForm]));
    press('Enviar');
    // The first form has no fields of its own. It still gets "Ana", because the field inside the
    // second form also belongs to the form that holds the screen.
    expect([first.mock.calls, second.mock.calls]).toEqual([[[{ nome: 'Ana' }]], []]);
    rerender(screenWith([secondForm]));
    press('Enviar');
    expect(second).toHaveBeenCalledWith({ nome: 'Ana' });
  });
});

it('accepts null from servers in place of missing values', () => {
  // Default values in destructuring replace undefined but not null, so each field has to cope with
  // null itself. The cast to `object` keeps the compiler from rejecting these props.
  const nothing = { label: null, hint: null, value: null, required: null, size: null, minValue: null, maxValue: null } as object;
  const more = { initialValue: null, currencyType: null, precision: null, optionsList: null, kind: null } as object;
  const onError = vi.fn();
  render(
    <Form onError={onError} onSubmit={onError}>
      {[TextField, MoneyField, SelectField, DateField, TextAreaField, PasswordField].map((Field: ComponentType<any>, index) => (
        <Field key={Field.name} name={String(index)} {...nothing} {...more} />
      ))}
    </Form>,
  );
  press('Continuar');
  // Both callbacks are the same mock, and these are values, not messages. The keys are positions
  // in the list: the text, text area and password fields give "", while the other three give no
  // value.
  expect(onError).toHaveBeenCalledWith({ 0: '', 4: '', 5: '' });
});

describe('MoneyField', () => {
  it('keeps what is typed while the screen stores the number', () => {
    const Screen = () => {
      const [value, setValue] = useState(1234.5);
      return <MoneyField label="Valor" value={value} onChange={(change) => setValue(change.value)} />;
    };
    render(<Screen />);
    const field = screen.getByLabelText<HTMLInputElement>('Valor');
    expect(field.value).toBe('1.234,50');
    // This is "1.234,50" with its last character deleted. The remaining digits 12345 are read as
    // cents again, so the comma moves and 123,45 appears.
    type('Valor', '1.234,5');
    expect(field.value).toBe('123,45');
    // An emptied field must stay empty and not turn into "0,00", which is what a typed 0 gives.
    type('Valor', '');
    expect(field.value).toBe('');
    type('Valor', '0');
    expect(field.value).toBe('0,00');
  });

  it('ignores a digit that no longer fits, instead of cutting off the cents', () => {
    render(<MoneyField label="Valor" maxLength={6} initialValue={123.45} />);
    // With the extra digit the amount would be "1.234,56", which has eight characters and not six.
    // The old text stays, because cutting the new one would leave "1.234,".
    type('Valor', '123,456');
    expect(screen.getByLabelText<HTMLInputElement>('Valor').value).toBe('123,45');
  });

  it('refuses more than 100 per cent', () => {
    render(<MoneyField label="Parte" currencyType="percentage" maxValue={300} />);
    // The last two digits are decimals, so this is 100,01 %, just above the limit that holds
    // despite a `maxValue` of 300.
    type('Parte', '10001');
    fireEvent.blur(screen.getByLabelText('Parte'));
    expect(screen.getByText('O valor máximo deve ser 100,00 %')).toBeTruthy();
  });
});
