import { type Cents, Money, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { checkLimit } from './limits';

/** The spending limit being chosen. Amounts are in cents. */
interface ChosenLimit {
  amount: Cents;
  /** The customer types the amount instead of choosing a suggestion. */
  showInputValue: boolean;
}

/** Suggests the whole limit, half of it and a quarter. The last two are rounded down to whole reais. */
const proposalsOf = (maximum: Cents = 0) =>
  [...new Set([maximum, ...[2, 4].map((parts) => Money.wholeReais(Money.share(maximum, parts)))])].filter(Boolean);

export const choiceOf = (amount: Cents = 0, maximum?: Cents): ChosenLimit => ({
  amount,
  showInputValue: !proposalsOf(maximum).includes(amount),
});

/** The position of the chosen option in the list. The last one is for typing an amount. */
export const placeOf = ({ amount, showInputValue }: ChosenLimit, maximum?: Cents) => {
  const proposals = proposalsOf(maximum);
  return showInputValue ? proposals.length : proposals.indexOf(amount);
};

const TYPED = 'typed';

interface Props {
  label: string;
  /** Undefined if the bank hasn't sent it. */
  maximum?: Cents;
  value: ChosenLimit;
  /** For screens that check the amount without a form. */
  error?: string;
  onChange(limit: ChosenLimit): void;
}

export function LimitChoice({ label, maximum, value: { amount, showInputValue }, error, onChange }: Props) {
  const proposals = proposalsOf(maximum).map((proposed) => ({
    id: String(proposed),
    proposed,
    label: writeMoney(proposed),
    description: proposed === maximum ? 'Todo o limite' : undefined,
  }));
  return (
    <>
      <RadioButtonGroup
        label={label}
        options={[...proposals, { id: TYPED, label: 'Outro valor' }]}
        selectedId={showInputValue ? TYPED : String(amount)}
        onSelect={(id) =>
          onChange({ amount: proposals.find((each) => each.id === id)?.proposed ?? amount, showInputValue: id === TYPED })
        }
      />
      {showInputValue && (
        <MoneyField
          name="limit"
          label="Valor total de gastos"
          hint={maximum === undefined ? undefined : `Até ${writeMoney(maximum)}`}
          error={error}
          customValidation={() => checkLimit(amount, maximum)}
          value={Money.reais(amount)}
          onChange={({ value }) => onChange({ amount: Money.cents(value), showInputValue })}
        />
      )}
    </>
  );
}
