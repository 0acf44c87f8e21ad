import { type Cents, Money } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';

interface Props {
  name: string;
  label: string;
  hint?: string;
  cents?: Cents;
  /** Error text for an empty field. Without it the field is optional. */
  missing?: string;
  maxLength?: number;
  disabled?: boolean;
  /** An error that the screen has found. */
  error?: string;
  onChange?(cents: Cents): void;
  onBlur?(): void;
}

/** A field for an amount, among other fields of a form. Without `cents` it keeps its own value, which the form receives. */
export const CentsField = ({ cents, missing, onChange, ...props }: Props) => (
  <MoneyField
    {...props}
    givesCents
    value={cents ? Money.reais(cents) : undefined}
    onChange={({ value }) => onChange?.(Money.cents(value))}
    customValidation={({ value }) => (value > 0 ? undefined : missing)}
  />
);
