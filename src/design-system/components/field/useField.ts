import { useState } from 'react';
import { useFormField } from '../../form';
import { Form } from '../../translations/shared';
import type { FieldFrameProps } from './FieldBase';

interface Rules {
  value: any;
  isEmpty: boolean;
  /** What the kind of field says about a value that isn't empty; "" when it is right. */
  check?(): string;
  focus?(): void;
}

/** What all fields share: their place in the form and when they show which error. */
export function useField(props: FieldFrameProps, { value, isEmpty, check, focus }: Rules) {
  const { id, name, required, inlineValidation = true, customValidation, error } = props;
  const [message, setMessage] = useState('');

  function validate() {
    const own = isEmpty ? (required ? Form.default.required : '') : (check?.() ?? '');
    const found = own || customValidation?.(value) || '';
    setMessage(found);
    return found;
  }
  useFormField(name ?? id, { getValue: () => value, validate, focus });

  return {
    /** For `FieldBase`. The screen's own error comes first. */
    error: error || message,
    /** The customer leaves the field. */
    leave: () => void (inlineValidation && validate()),
    /** The customer changes the value: what was wrong may be right now. */
    change: () => setMessage(''),
  };
}
