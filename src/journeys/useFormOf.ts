import { useEffect, useRef, useState } from 'react';
import { createForm, type Values } from '@/design-system/form';

/** A form of its own inside a screen or a sheet, for `FormContext`. Gives the fields' values once all are right. */
export function useFormOf(onSubmit: (values: Values) => void) {
  const [form] = useState(createForm);
  const latest = useRef(onSubmit);
  useEffect(() => {
    latest.current = onSubmit;
  });
  useEffect(() => form.own(() => ({ onSubmit: latest.current })), [form]);
  return form;
}
