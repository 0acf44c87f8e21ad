import { useContext, useEffect, useState } from 'react';
import { FormContext } from '@/design-system/form';
import type { ClassicField, ClassicForm } from './classic-form';

/** Registers a classic field in its form. The functions for moving the focus are missing outside of a `KovForm`. */
export function useClassicField(formID: string | undefined, newest: Omit<ClassicField, 'key'>) {
  const form = useContext(FormContext) as (Pick<ClassicForm, 'register'> & Partial<ClassicForm>) | null;
  const [field] = useState<ClassicField>(() => ({ ...newest, key: '' }));
  useEffect(() => {
    Object.assign(field, newest);
  });
  useEffect(() => {
    if (!form || !formID) return;
    field.key = formID;
    return form.register(field);
  }, [form, formID, field]);

  return {
    entered: () => form?.entered?.(field),
    left: () => form?.left?.(field) ?? true,
    paste: (text: string) => form?.paste?.(field, text) ?? false,
    goOn: () => form?.selectNextItem?.(),
  };
}
