import { type Ref, useRef, useState } from 'react';
import { focusOn } from '@/design-system/overlay/focus';
import type { FieldProps } from './field-props';
import type { CheckResult } from './text-entry';
import { requiredError } from './text-rules';
import { useClassicField } from './useClassicField';

/** What screens can ask of every classic field that isn't typed into. */
export interface CheckedFieldHandle {
  /** Checks the field and shows the outcome. `hasValue` false: the screen knows that the choice is still missing. */
  isValidItem(hasValue?: boolean): boolean;
  changeColorBorder(result?: CheckResult): void;
}

interface Rules {
  component: unknown;
  isEmpty: boolean;
  /** What the form gets. */
  getValue(): unknown;
  /** What is wrong with a value that isn't empty. */
  check?(): string;
}

/** What the classic fields with something to choose share: their place in the form and when they show which error. */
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

  return {
    ref: element as Ref<any>,
    handle,
    /** For the field's frame: false, true for the colour alone, or the message. */
    error: result !== true && !anotherSpeaks && (result || true),
    /** The customer chose: what was wrong is right now. */
    change: () => show(true),
    /** The customer goes on without choosing. */
    leave() {
      if (form.left() && !validateOnSubmitOnly) validate();
    },
  };
}
