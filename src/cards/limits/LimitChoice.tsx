import { Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { writeReais } from '@/journeys/amounts/amounts';
import { checkLimit } from './limits';

/** The spending limit being chosen. Amounts are in cents. */
interface ChosenLimit {
  amount: number;
  /** The customer types the amount instead of choosing a suggestion. */
  showInputValue: boolean;
}

/** Suggests the whole limit, half of it and a quarter. The last two are rounded down to whole reais. */
const proposalsOf = (maximum: number) =>
  [...new Set([maximum, ...[2, 4].map((parts) => Math.floor(maximum / parts / 100) * 100)])].filter(Boolean);

export const choiceOf = (amount: number, maximum: number): ChosenLimit => ({
  amount,
  showInputValue: !proposalsOf(maximum).includes(amount),
});

const TYPED = 'typed';

interface Props {
  label: string;
  maximum: number;
  value: ChosenLimit;
  /** For screens that check the amount without a form. */
  error?: string;
  onChange(limit: ChosenLimit): void;
}

export function LimitChoice({ label, maximum, value: { amount, showInputValue }, error, onChange }: Props) {
  const proposals = proposalsOf(maximum).map((each) => ({
    id: String(each),
    label: writeReais(each),
    description: each === maximum ? 'Todo o limite' : undefined,
  }));
  return (
    <>
      <RadioButtonGroup
        label={label}
        options={[...proposals, { id: TYPED, label: 'Outro valor' }]}
        selectedId={showInputValue ? TYPED : String(amount)}
        onSelect={(id) => onChange({ amount: id === TYPED ? amount : Number(id), showInputValue: id === TYPED })}
      />
      {showInputValue && (
        <MoneyField
          name="limit"
          label="Valor total de gastos"
          hint={`Até ${writeReais(maximum)}`}
          error={error}
          customValidation={() => checkLimit(amount, maximum)}
          value={amount / 100}
          onChange={({ value }) => onChange({ amount: Money.cents(value), showInputValue })}
        />
      )}
    </>
  );
}
