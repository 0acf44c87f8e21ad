import { type Ref, useRef, useState } from 'react';
import { focusOn } from '@/design-system/overlay/focus';
import type { FieldProps } from './field-props';
import type { CheckResult } from './text-entry';
import { requiredError } from './text-rules';
import { useClassicField } from './useClassicField';

/** Functions that screens can call on every classic field without typing. */
export interface CheckedFieldHandle {
  /** Validates the field and shows the result. With `hasValue` false, the screen tells that the choice is missing. */
  isValidItem(hasValue?: boolean): boolean;
  changeColorBorder(result?: CheckResult): void;
}

interface Rules {
  component: unknown;
  isEmpty: boolean;
  /** The value for the form. */
  getValue(): unknown;
  /** Validates a value that isn't empty. Returns the error text or "". */
  check?(): string;
}

/** What classic fields with a choice have in common: being part of the form, and deciding when an error appears. */
export function useCheckedField(props: FieldProps, { component, isEmpty, getValue, check }: Rules) {
  const { label, inputShowingError, validateOnSubmitOnly } = props;
  const [result, show] = useState<CheckResult>(true);
  const element = useRef<any>(null);

  const findError = () => (isEmpty ? requiredError(props) : (check?.() ?? ''));
  function validate() {
    const error = findError();
    show(error || true);
    return error;
  }

  const form = useClassicField(props.formID, {
    component,
    getValue,
    validate,
    focus: () => focusOn(element.current),
    element: () => element.current,
    hideError: () => show(true),
  });

  const handle: CheckedFieldHandle = {
    isValidItem(hasValue = true) {
      const error = hasValue ? findError() : requiredError({ ...props, required: true });
      show(error || true);
      return error === '';
    },
    changeColorBorder: (shown = true) => show(shown),
  };
  const anotherSpeaks = Boolean(inputShowingError) && inputShowingError !== label;
  const ref = element as Ref<any>;
  const error = result !== true && !anotherSpeaks && (result || true);

  return {
    ref,
    handle,
    /** False, true (only the colour) or the error text. */
    error,
    /** For fields that draw their choice in a `PickerBox`. */
    box: {
      boxRef: ref,
      testID: props.testID,
      accessibilityLabel: props.accessibilityLabel,
      accessibilityHint: props.accessibilityHint,
      disabled: props.disabled,
      borderless: props.borderless,
      error,
    },
    /** Call it after a choice. It clears the error. */
    change: () => show(true),
    /** Call it when the customer leaves the field. */
    leave() {
      if (form.left() && !validateOnSubmitOnly) validate();
    },
  };
}
