import { type RefObject, useEffect, useState } from 'react';
import { Form } from '../../translations/shared';
import type { FieldFrameProps } from './FieldBase';
import { useComponentForm } from './useComponentForm';

interface Rules {
  value: any;
  isEmpty: boolean;
  /** What the kind of field says about a value that isn't empty; "" when it is right. */
  check?(): string;
  /** The element that takes the focus. */
  ref?: RefObject<any>;
}

/** What all fields share: their place in the form and when they show which error. */
export function useField(props: FieldFrameProps, { value, isEmpty, check, ref }: Rules) {
  const { id, name, required, inlineValidation = true, customValidation, error } = props;
  const [timesLeft, setTimesLeft] = useState(0);

  const { errorMessage, clearError, validateComponentValue } = useComponentForm({
    id: name ?? id,
    componentParams: { value, ref },
    validationHandler() {
      const own = isEmpty ? (required ? Form.default.required : '') : (check?.() ?? '');
      return own || customValidation?.(value) || '';
    },
  });

  // A value may also come from elsewhere, such as a name that the bank knows.
  useEffect(() => {
    if (!isEmpty && errorMessage) validateComponentValue();
  }, [isEmpty]);

  // Checked when it is drawn again, so that a choice which is made while leaving counts already.
  useEffect(() => {
    if (timesLeft > 0) validateComponentValue();
  }, [timesLeft]);

  return {
    /** For `FieldBase`. The screen's own error comes first. */
    error: error || errorMessage,
    /** The customer leaves the field. */
    leave: () => void (inlineValidation && setTimesLeft((times) => times + 1)),
    /** The customer changes the value: what was wrong may be right now. */
    change: clearError,
  };
}
