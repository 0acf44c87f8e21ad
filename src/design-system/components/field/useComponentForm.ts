import { type RefObject, useRef, useState } from 'react';
import { type ScreenElement, useFormField } from '../../form';
import { focusOn } from '../../overlay/focus';

interface FormComponent {
  /** Key of the value in the form's record. Without it the component stays out of the form. */
  id?: string;
  componentParams: {
    value: any;
    /** The component's element, which takes the focus when the value is wrong. */
    ref?: RefObject<any>;
    validationParams?: object;
  };
  /** What is wrong with the value; "" when nothing is. */
  validationHandler(): string;
}

export interface FormComponentReturnType {
  /** What the last check found; "" when the value was right. */
  errorMessage: string;
  clearError(): void;
  validateComponentValue(): string;
  /** Takes the layout event of a component that has no `ref`. */
  setPosition(event: any): void;
}

/** Joins a component to the screen's form. The kit's own fields do so by themselves. */
export function useComponentForm({ id, componentParams, validationHandler }: FormComponent): FormComponentReturnType {
  const { value, ref } = componentParams;
  const [errorMessage, setErrorMessage] = useState('');
  const laidOut = useRef<ScreenElement | null>(null);

  function validateComponentValue() {
    const message = validationHandler();
    setErrorMessage(message);
    return message;
  }

  useFormField(id, {
    getValue: () => value,
    validate: validateComponentValue,
    focus: () => takeFocus(ref?.current),
    element: () => ref?.current ?? laidOut.current,
  });

  return {
    errorMessage,
    clearError: () => setErrorMessage(''),
    validateComponentValue,
    setPosition(event) {
      laidOut.current = event?.currentTarget ?? event?.nativeEvent?.target ?? null;
    },
  };
}

/** What is typed into gets the keyboard, anything else the screen reader. */
function takeFocus(element: any) {
  if (element?.isFocused) element.focus();
  else focusOn(element);
}

interface UncheckedComponent {
  id?: string;
  value: any;
  ref?: RefObject<any>;
  onLayout?(event: any): void;
}

/** For a component whose value is never wrong. */
export function useFormComponentWithoutValidation({ id, value, ref, onLayout }: UncheckedComponent) {
  const { setPosition, validateComponentValue, ...rest } = useComponentForm({
    id,
    componentParams: { value, ref, validationParams: {} },
    validationHandler: () => '',
  });
  return {
    ...rest,
    onLayout(event: any) {
      setPosition(event);
      onLayout?.(event);
    },
  };
}
