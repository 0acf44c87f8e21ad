import { type RefObject, useEffect, useState } from 'react';
import { Form } from '../../translations/shared';
import type { FieldFrameProps } from './FieldBase';
import { useComponentForm } from './useComponentForm';

interface Rules {
  value: any;
  /** The value is an amount in whole cents. */
  givesCents?: boolean;
  isEmpty: boolean;
  /** Additional checks for a value that isn't empty. Returns the error text, or "" if it is valid. */
  check?(): string;
  /** The element to focus if the value is invalid. */
  ref?: RefObject<any>;
}

/** What all fields have in common: being part of the form, and deciding when an error appears. */
export function useField(props: FieldFrameProps, { value, givesCents, isEmpty, check, ref }: Rules) {
  const { id, name, missing, required, inlineValidation = true, customValidation, error } = props;
  const [timesLeft, setTimesLeft] = useState(0);

  const { errorMessage, clearError, validateComponentValue } = useComponentForm({
    id: (name ?? id) || (missing ? '' : undefined),
    componentParams: { value, givesCents, ref },
    validationHandler() {
      const own = isEmpty ? (missing ?? (required && Form.default.required)) : check?.();
      return own || customValidation?.(value) || '';
    },
  });

  // What was wrong may be put right elsewhere, for example by a name or an address that the bank has found. Then the error has to go.
  useEffect(() => {
    if (!isEmpty && errorMessage) validateComponentValue();
  });

  // Checked after the next render, because leaving the field may itself change the value.
  useEffect(() => {
    if (timesLeft > 0) validateComponentValue();
  }, [timesLeft]);

  return {
    /** For `FieldBase`. An error from the screen has priority. */
    error: error || errorMessage,
    /** Call it when the customer leaves the field. */
    leave: () => void (inlineValidation && setTimesLeft((times) => times + 1)),
    /** Call it when the value changes: the old error may no longer apply. */
    change: clearError,
  };
}
