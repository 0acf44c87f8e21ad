import { useMemo, useState } from 'react';
import { Platform } from 'react-native';
import { StringUtil } from '@/core/text';
import { useValue } from '../../form';
import { useMask } from '../../masks';
import type { FieldFrameProps } from './FieldBase';
import { FieldInput } from './FieldInput';
import type { TextBoxProps, Unit } from './TextBox';

export interface NumberFieldProps extends FieldFrameProps {
  /** Without it the field keeps its own number, beginning with `initialValue`. */
  value?: number | string;
  initialValue?: number | null;
  minValue?: number;
  maxValue?: number;
  /** Of the text, with its dots and its comma. */
  maxLength?: number;
  /** An empty field is 0. */
  onChange?(change: { value: number }): void;
  /** Gets the text as it is shown. */
  onChangeText?(text: string): void;
  onBlur?(): void;
}

interface Props extends NumberFieldProps, Pick<TextBoxProps, 'placeholder'> {
  /** With names, a screen reader says "2,50 reais" for the number. */
  unit: Unit & { singular?: string; plural?: string };
  precision: number;
  hideDelimiter?: boolean;
}

const read = StringUtil.formatStringCurrencyToDecimalNumber;

/** What fields for numbers share. Digits fill the number from the right; a bound is told, never forced. */
export function AmountInput(props: Props) {
  const { value, initialValue, minValue, maxValue, precision, hideDelimiter, onChange, onChangeText, ...field } = props;
  const { customValidation, unit } = field;
  const type = useMemo(
    () => ({ name: 'decimal' as const, settings: { precision, minValue, maxValue, hideDelimiter, unit } }),
    [precision, minValue, maxValue, hideDelimiter, unit],
  );
  const mask = useMask(type);
  const [number, setNumber] = useValue<number | string | null | undefined>(value, initialValue);
  const [typed, setTyped] = useState<string>();

  function write() {
    if (number === undefined || number === null || number === '') return '';
    // An empty field and "0,00" are the same number, but the customer sees what was typed.
    if (typed !== undefined && read(typed) === read(number)) return typed;
    return mask?.getValue(read(number).toFixed(precision)) ?? '';
  }
  const text = write();
  const name = read(text) <= 1 ? unit.singular : unit.plural;

  return (
    <FieldInput
      {...field}
      value={text}
      format={(newText, shown) => mask?.getValue(newText, shown) ?? newText}
      check={() => mask?.getErrorMessage(text) ?? ''}
      read={() => (text === '' ? undefined : read(text))}
      customValidation={customValidation && ((number) => customValidation({ value: number }))}
      inputProps={{
        keyboardType: 'number-pad',
        // A browser speaks the value of a text field as it stands.
        accessibilityValue: Platform.OS !== 'web' && text && name ? { text: `${text} ${name}` } : undefined,
      }}
      onChangeText={(newText) => {
        setTyped(newText);
        setNumber(read(newText));
        onChange?.({ value: read(newText) });
        onChangeText?.(newText);
      }}
    />
  );
}
