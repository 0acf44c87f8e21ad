import type { ReactNode } from 'react';
import { FormContext, useOwnForm, type Values } from '@/design-system/form';

interface Props {
  /** Gets what the fields hold, by their names, once all of them are right. */
  onSubmit(values: Values): void;
  children: ReactNode;
}

/** Owns the form of its screen or sheet. A button with `onPressFormBehavior="submit"` submits it, also from the footer. */
export function ScreenForm({ onSubmit, children }: Props) {
  const form = useOwnForm({ onSubmit });
  return <FormContext value={form}>{children}</FormContext>;
}
