import { type RefObject, useRef, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { type ScreenElement, useFormField } from '../../form';
import { focusOn } from '../../overlay/focus';

interface FormComponent {
  /** The value's key in the form. Without it, the component isn't part of the form. */
  id?: string;
  componentParams: {
    value: any;
    givesCents?: boolean;
    /** The element to focus if the value is invalid. */
    ref?: RefObject<any>;
    validationParams?: object;
  };
  /** Returns the error text, or "" if the value is valid. */
  validationHandler(): string;
}

export interface FormComponentReturnType {
  /** The error text of the last check, or "" if the value was valid. */
  errorMessage: string;
  clearError(): void;
  validateComponentValue(): string;
  /** Use it as `onLayout` if the component has no `ref`. */
  setPosition(event: any): void;
}

/** Makes a component of your own part of the screen's form. The kit's fields already are. */
export function useComponentForm({ id, componentParams, validationHandler }: FormComponent): FormComponentReturnType {
  const { value, givesCents, ref } = componentParams;
  const [errorMessage, setErrorMessage] = useState('');
  const laidOut = useRef<ScreenElement | null>(null);

  function validateComponentValue() {
    const message = validationHandler();
    setErrorMessage(message);
    return message;
  }

  useFormField(id, {
    getValue: () => value,
    givesCents,
    validate: validateComponentValue,
    focus(error) {
      takeFocus(ref?.current);
      // Screen readers only say by themselves what has changed.
      if (error && error === errorMessage) AccessibilityInfo.announceForAccessibility(error);
    },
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

/** Text fields get the keyboard focus, other elements only the screen reader's. */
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

/** For components whose value is always valid. */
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
