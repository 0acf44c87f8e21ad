import { useMemo } from 'react';
import { AmountInput, type NumberFieldProps } from './AmountInput';

export interface NumberFieldPropsType extends NumberFieldProps {
  /** Text before and after the number, such as "12 meses". */
  prefix?: string;
  suffix?: string;
}

/** For whole numbers. */
export function NumberField({ prefix, suffix, ...props }: NumberFieldPropsType) {
  const unit = useMemo(() => ({ before: prefix, after: suffix }), [prefix, suffix]);
  return <AmountInput {...props} precision={0} hideDelimiter unit={unit} />;
}
