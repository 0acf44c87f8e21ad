import { StringUtil } from '@/core/text';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { formatAmount } from './money';
import { abroad } from './store';

interface Props {
  name: string;
  label: string;
  hint?: string;
  /** Absent: the amount is of no certain currency yet. */
  currency?: string;
  amount?: number;
  /** Said when it is left empty. */
  missing: string;
  onChange(amount: number): void;
}

const LONGEST = 30;

/** An amount, written as the customer's language does. Digits fill it from the right. */
export function AmountField({ currency = '', amount = 0, missing, onChange, ...field }: Props) {
  const idioma = abroad(({ idiomaSelecionado }) => idiomaSelecionado);
  const write = (value: number) => formatAmount(value, currency, idioma).trim();
  const read = (text: string) => Number(StringUtil.keepOnlyNumbers(text)) / 100;
  return (
    <FieldInput
      {...field}
      value={amount ? write(amount) : ''}
      placeholder={write(0)}
      maxLength={LONGEST}
      format={(typed, shown) => {
        const value = read(typed);
        // Beyond this the cents would no longer be exact.
        return Number.isSafeInteger(Math.round(value * 1000)) ? (value ? write(value) : '') : shown;
      }}
      customValidation={(text) => (text ? undefined : missing)}
      onChangeText={(text) => onChange(read(text))}
      inputProps={{ keyboardType: 'number-pad' }}
    />
  );
}
