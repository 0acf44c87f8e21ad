import { Money } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';

interface Props {
  name: string;
  label: string;
  hint?: string;
  cents?: number;
  /** Said when it is left empty. Absent: it may be. */
  missing?: string;
  maxLength?: number;
  disabled?: boolean;
  /** What the screen itself finds wrong. */
  error?: string;
  onChange(cents: number): void;
  onBlur?(): void;
}

/** An amount among other fields. */
export const CentsField = ({ cents = 0, missing, onChange, ...props }: Props) => (
  <MoneyField
    {...props}
    initialValue={cents ? cents / 100 : undefined}
    onChange={({ value }) => onChange(Money.cents(value))}
    customValidation={() => (cents > 0 ? undefined : missing)}
  />
);
