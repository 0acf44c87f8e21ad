import type { ReactNode } from 'react';
import { FormContext, useOwnForm, type Values } from '@/design-system/form';

interface Props {
  /** Called with the fields' values by name, if all of them are valid. */
  onSubmit(values: Values): void;
  children: ReactNode;
}

/** The form of a screen or sheet. Any button with `onPressFormBehavior="submit"` submits it, even one in the footer. */
export function ScreenForm({ onSubmit, children }: Props) {
  const form = useOwnForm({ onSubmit });
  return <FormContext value={form}>{children}</FormContext>;
}
