import { useMemo } from 'react';
import { AmountInput, type NumberFieldProps } from '@/design-system/components/field/AmountInput';

interface Props extends NumberFieldProps {
  /** "ha" or "cabeças" */
  unit: string;
  isWhole?: boolean;
}

/** A field for the size of the land or the number of animals. */
export function QuantityField({ unit, isWhole = false, ...props }: Props) {
  const after = useMemo(() => ({ after: unit }), [unit]);
  return <AmountInput {...props} key={unit} precision={isWhole ? 0 : 2} unit={after} placeholder={isWhole ? '0' : '0,00'} />;
}
