import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { type Amounts, FormContext, type FormCore, useOwnForm, type Values } from '@/design-system/form';

interface Props {
  /**
   * Called with the fields' values by name, if all of them are valid. What was entered in an `AmountField` or a `CentsField` is among
   * the amounts.
   */
  onSubmit?(values: Values, amounts: Amounts): void;
  /** Called with the texts that are shown at the fields, by name. Only for screens that also have to tell it in an alert. */
  onError?(errors: Record<string, string>): void;
  /** For screens where a button only sometimes submits. Its `submit` returns null if something is missing. */
  ref?: Ref<FormCore>;
  children?: ReactNode;
}

/** The form of a screen or sheet. Any button with `onPressFormBehavior="submit"` submits it, even one in the footer. */
export function ScreenForm({ onSubmit, onError, ref, children }: Props) {
  const form = useOwnForm({ onSubmit: (values, _, amounts) => onSubmit?.(values, amounts), onError });
  useImperativeHandle(ref, () => form, [form]);
  return <FormContext value={form}>{children}</FormContext>;
}
