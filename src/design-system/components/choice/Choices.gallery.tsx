/*
 * Shows the choice components in their main states for the gallery: with an error, without
 * borders, disabled, stacked and with several choices. The samples share two lists of options, and
 * only one checkbox group is connected to state here. The others get fixed values or none.
 */
import { useState } from 'react';
import { Sample } from '../../gallery';
import { CheckboxGroup } from './CheckboxGroup';
import { RadioButtonGroup } from './RadioButtonGroup';
import { SelectButtons } from './SelectButtons';
import { Switch } from './Switch';

/**
 * The three entries cover different layouts: a price with a unit, a label long enough to wrap, and
 * an option that is disabled on its own while the rest of its group is not.
 */
const options = [
  { id: 'now', label: 'Agora', description: 'O valor sai da sua conta na hora', value: 'R$ 1.234.588,00', unit: 'Valor total' },
  {
    id: 'later',
    label: 'No dia do vencimento, se houver saldo na conta corrente',
    description: 'Avisamos na véspera, para você conferir o saldo',
  },
  { id: 'never', label: 'Nunca', disabled: true },
];
/**
 * Each label is its own id, so the samples below can name their chosen periods directly, such as
 * `7 dias`.
 */
const periods = ['7 dias', '15 dias', '30 dias', '90 dias', '6 meses', '1 ano'].map((label) => ({ id: label, label }));

export default function Choices() {
  // Starts with the id of the first option. `onCheck` hands over the full set, so the setter can
  // be passed as it is.
  const [checked, setChecked] = useState(new Set(['now']));
  return (
    <>
      <Sample title="RadioButtonGroup">
        <RadioButtonGroup label="Quando você quer pagar?" options={options} selectedId="later" />
        <RadioButtonGroup label="Com erro" options={options} error="Escolha quando pagar" />
        <RadioButtonGroup label="Sem bordas" options={options} borderless hint="Você pode mudar depois" />
        <RadioButtonGroup label="Desativado" options={options.slice(0, 1)} selectedId="now" disabled />
      </Sample>
      <Sample title="CheckboxGroup">
        <CheckboxGroup label="O que você quer receber?" options={options} checkedIds={checked} onCheck={setChecked} required />
        <CheckboxGroup options={options} borderless />
      </Sample>
      <Sample title="SelectButtons">
        <SelectButtons label="Período" options={periods} />
        <SelectButtons label="Vários, em linhas" options={periods} stacked multiple checkedIds={new Set(['7 dias', '90 dias'])} />
      </Sample>
      <Sample title="Switch">
        <Switch label="Avisar a cada compra no cartão" value />
        <Switch label="Débito automático" description="Paga suas contas no dia do vencimento, sem você precisar lembrar" />
        <Switch label="Desativado" disabled />
        <Switch label="Li e aceito o contrato" required error="Aceite o contrato para continuar" />
      </Sample>
    </>
  );
}
