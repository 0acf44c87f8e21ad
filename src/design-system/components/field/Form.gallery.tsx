/*
 * Gallery page with a form that mixes text, amount, date and choice fields. When a submit
 * succeeds, the collected values appear as JSON in the caption at the end; when it fails, the
 * caption is emptied. The submit button comes from `Form` itself, since the page doesn't turn it
 * off.
 */
import { useState } from 'react';
import { DateField } from '../calendar/DateField';
import { RadioButtonGroup } from '../choice/RadioButtonGroup';
import { SelectField } from '../choice/SelectField';
import { Switch } from '../choice/Switch';
import { Caption } from '../text/Caption';
import { Form } from './Form';
import { MoneyField } from './MoneyField';
import { TextAreaField } from './TextAreaField';
import { TextField } from './TextField';

/**
 * Defined outside the component, so the options stay the same objects when a new outcome redraws
 * the page.
 */
const times = [
  { id: 'once', label: 'Só esta vez' },
  { id: 'monthly', label: 'Todo mês, no mesmo dia' },
];
const accounts = [
  { id: '1', label: 'Conta corrente 58.120-9' },
  { id: '2', label: 'Poupança 58.120-9 variação 51' },
];

export default function FormPage() {
  // The JSON has the fields' `name` as keys, such as "valor" or "cpf". `JSON.stringify` leaves out
  // a key whose value is undefined.
  const [outcome, setOutcome] = useState('');
  return (
    <Form onSubmit={(values) => setOutcome(JSON.stringify(values))} onError={() => setOutcome('')}>
      <MoneyField label="Quanto você quer enviar?" name="valor" minValue={1} maxValue={4382.17} required />
      <TextField label="CPF de quem recebe" name="cpf" type="cpf" required />
      <TextField label="E-mail" name="email" type="email" hint="Para enviar o comprovante" />
      <SelectField label="De onde sai" name="conta" optionsList={accounts} required />
      <DateField label="Quando" name="data" minDate="2026-12-26" required />
      <RadioButtonGroup label="Repetir" name="repetir" options={times} required />
      <TextAreaField label="Mensagem" name="mensagem" />
      <Switch label="Avisar por e-mail" description="Quem recebe também é avisado" name="aviso" />
      <Caption>{outcome}</Caption>
    </Form>
  );
}
