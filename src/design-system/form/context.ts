import { createContext, useContext, useEffect, useRef } from 'react';
import type { FormField, ScreenForm } from './core';

/** The fields and buttons of a screen meet here. `ScreenContainer` offers one, and so does a form without a screen. */
export const FormContext = createContext<ScreenForm | null>(null);

/**
 * Lets a field take part in the screen's form, if there is one. Without a key it stays out.
 * The field is read when the form is submitted, so typing redraws nothing but the field.
 */
export function useFormField(key: string | undefined, field: Omit<FormField, 'key'>) {
  const form = useContext(FormContext);
  const latest = useRef(field);
  useEffect(() => {
    latest.current = field;
  });
  useEffect(() => {
    if (!form || !key) return;
    return form.register({
      key,
      getValue: () => latest.current.getValue(),
      validate: () => latest.current.validate(),
      focus: () => latest.current.focus?.(),
    });
  }, [form, key]);
}
