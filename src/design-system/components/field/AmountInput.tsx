import { useMemo, useState } from 'react';
import { Platform } from 'react-native';
import { Money, readAmount } from '@/core/text';
import { useValue } from '../../form';
import { useMask } from '../../masks';
import type { FieldFrameProps } from './FieldBase';
import { FieldInput } from './FieldInput';
import type { TextBoxProps, Unit } from './TextBox';

export interface NumberFieldProps extends FieldFrameProps {
  /** Leave it out if the field should keep its own value, starting with `initialValue`. */
  value?: number | string;
  initialValue?: number | null;
  minValue?: number;
  maxValue?: number;
  /** Counts all characters, including dots and the comma. */
  maxLength?: number;
  /** The form receives the amount in whole cents, not as a number with decimals. */
  givesCents?: boolean;
  /** Called with 0 when the field is empty. */
  onChange?(change: { value: number }): void;
  /** Called with the text as it is displayed. */
  onChangeText?(text: string): void;
  onBlur?(): void;
}

interface Props extends NumberFieldProps, Pick<TextBoxProps, 'placeholder'> {
  /** With these names, screen readers say "2,50 reais" instead of just the number. */
  unit: Unit & { singular?: string; plural?: string };
  precision: number;
  hideDelimiter?: boolean;
}

/**
 * Base of all fields for numbers. Digits are added at the right, as on a card terminal. A value beyond the limits shows an error
 * and isn't changed.
 */
export function AmountInput(props: Props) {
  const { value, initialValue, minValue, maxValue, precision, hideDelimiter, onChange, onChangeText, ...field } = props;
  const { customValidation, unit, maxLength } = field;
  const type = useMemo(
    () => ({ name: 'decimal' as const, settings: { precision, minValue, maxValue, hideDelimiter, unit } }),
    [precision, minValue, maxValue, hideDelimiter, unit],
  );
  const mask = useMask(type);
  const [number, setNumber] = useValue<number | string | null | undefined>(value, initialValue);
  const [typed, setTyped] = useState<string>();

  function write() {
    if (number === undefined || number === null || number === '') return '';
    // Both "" and "0,00" mean 0. The field keeps showing the one that the customer has typed.
    if (typed !== undefined && readAmount(typed) === readAmount(number)) return typed;
    return mask?.getValue(readAmount(number).toFixed(precision)) ?? '';
  }
  const text = write();
  const name = readAmount(text) <= 1 ? unit.singular : unit.plural;

  /** A number that becomes too long isn't cut off, because that would change its value. The bank's own one can be shortened. */
  function format(newText: string, shown: string) {
    const written = mask?.getValue(newText, shown) ?? newText;
    return maxLength && written.length > Math.max(maxLength, shown.length) ? shown : written;
  }

  return (
    <FieldInput
      {...field}
      value={text}
      format={format}
      check={() => mask?.getErrorMessage(text) ?? ''}
      read={() => (field.givesCents ? Money.cents(readAmount(text)) : text === '' ? undefined : readAmount(text))}
      // An empty field counts as 0 here too. Otherwise even "at most 500" would refuse it.
      customValidation={customValidation && ((number = 0) => customValidation({ value: number }))}
      inputProps={{
        keyboardType: 'number-pad',
        // Otherwise a 5 typed in front of "0,00" would make it "50,00".
        selectTextOnFocus: text !== '' && readAmount(text) === 0,
        // In browsers, screen readers read the field's own text, so this is for phones only. An empty field has an empty value:
        // Android also forgets the label if the value disappears.
        accessibilityValue: Platform.OS !== 'web' && name ? { text: text && `${text} ${name}` } : undefined,
      }}
      onChangeText={(newText) => {
        setTyped(newText);
        setNumber(readAmount(newText));
        onChange?.({ value: readAmount(newText) });
        onChangeText?.(newText);
      }}
    />
  );
}
