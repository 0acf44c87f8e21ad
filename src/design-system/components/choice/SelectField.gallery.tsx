/*
 * Shows `SelectField` with one choice, several choices, an error, disabled and without a label.
 */
import { Sample } from '../../gallery';
import { SelectField } from './SelectField';

/**
 * The ids are strings, as in `10` with the label `Dia 10`. The first sample passes the number 10
 * and still matches, because `SelectField` compares ids as strings.
 */
const days = [5, 10, 15, 20, 25].map((day) => ({ id: String(day), label: `Dia ${day}` }));
const subjects = [
  { id: 'buy', label: 'Compras acima do valor que você escolher', description: 'No crédito e no débito' },
  { id: 'pix', label: 'Pix recebido' },
  { id: 'bill', label: 'Boletos que vencem amanhã' },
];

/**
 * No sample has an `onSelect`, which is optional.
 */
export default () => (
  <Sample title="SelectField">
    <SelectField label="Vencimento da fatura" optionsList={days} value={10} optionsListTitle="Em que dia a fatura vence?" />
    <SelectField label="Avisos" optionsList={subjects} multipleSelection hint="Você pode escolher mais de um" />
    <SelectField label="Assunto" optionsList={subjects} value="buy" required />
    <SelectField label="Com erro" optionsList={days} error="Escolha um dia" />
    <SelectField label="Desativado" optionsList={days} value="5" disabled />
    <SelectField optionsList={days} selectionLabel="Escolha o dia" />
  </Sample>
);
