import { type ForeignAmount, Money, onlyDigits } from '@/core/text';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { formatAmount } from './money';
import { abroad } from './store';

interface Props {
  name: string;
  label: string;
  hint?: string;
  /** Undefined if the currency isn't known yet. */
  currency?: string;
  amount?: ForeignAmount;
  /** The error message if the field is empty. */
  missing: string;
  onChange(amount: ForeignAmount): void;
}

const LONGEST = 30;

/** A field for an amount in the format of the customer's language. Typed digits are added on the right. */
export function AmountField({ currency = '', amount = 0, missing, onChange, ...field }: Props) {
  const idioma = abroad(({ idiomaSelecionado }) => idiomaSelecionado);
  const write = (value: ForeignAmount) => formatAmount(value, currency, idioma).trim();
  const read = (text: string) => Money.foreign(Money.fromCents(onlyDigits(text)));
  return (
    <FieldInput
      {...field}
      value={amount ? write(amount) : ''}
      placeholder={write(0)}
      maxLength={LONGEST}
      format={(typed, shown) => {
        const value = read(typed);
        // Ignores digits that would make the number too large for exact cents.
        if (!Number.isSafeInteger(Math.round(value * 1000))) return shown;
        return value ? write(value) : '';
      }}
      customValidation={(text) => (text ? undefined : missing)}
      onChangeText={(text) => onChange(read(text))}
      inputProps={{ keyboardType: 'number-pad' }}
    />
  );
}
