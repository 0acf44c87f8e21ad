import type { ReactNode } from 'react';
import { type Amounts, FormContext, useOwnForm, type Values } from '@/design-system/form';

interface Props {
  /**
   * Called with the fields' values by name, if all of them are valid. What was entered in an `AmountField` or a `CentsField` is among
   * the amounts.
   */
  onSubmit(values: Values, amounts: Amounts): void;
  children: ReactNode;
}

/** The form of a screen or sheet. Any button with `onPressFormBehavior="submit"` submits it, even one in the footer. */
export function ScreenForm({ onSubmit, children }: Props) {
  const form = useOwnForm({ onSubmit: (values, _, amounts) => onSubmit(values, amounts) });
  return <FormContext value={form}>{children}</FormContext>;
}
