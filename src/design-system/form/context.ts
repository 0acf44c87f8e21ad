import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { createForm, type FormField, type FormOwner, type OwnForm } from './core';

/** Connects the fields and buttons of a screen. It comes from `ScreenContainer` or, outside of a screen, from the form itself. */
export const FormContext = createContext<OwnForm | null>(null);

/** The form of the current screen. */
export const useScreenFormContext = () => useContext(FormContext);

/**
 * Registers a field in the screen's form, if there is one and the field has a key. Values are only read on submit, so typing
 * redraws nothing but the field.
 */
export function useFormField(key: string | undefined, field: Omit<FormField, 'key'>) {
  const form = useScreenFormContext();
  const latest = useRef(field);
  useEffect(() => {
    latest.current = field;
  });
  useEffect(() => {
    if (!form || key === undefined) return;
    return form.register({
      key,
      getValue: () => latest.current.getValue(),
      givesCents: field.givesCents,
      validate: () => latest.current.validate(),
      focus: (error) => latest.current.focus?.(error),
      element: () => latest.current.element?.(),
    });
  }, [form, key, field.givesCents]);
}

/**
 * Makes a component responsible for the fields inside it. It uses the screen's form if there is one, otherwise a new one. The
 * component has to pass the form on through `FormContext`.
 */
export function useOwnForm(owner: FormOwner): OwnForm {
  const around = useScreenFormContext();
  const [own] = useState(createForm);
  const form = around ?? own;
  const latest = useRef(owner);
  useEffect(() => {
    latest.current = owner;
  });
  useEffect(() => form.own(() => latest.current), [form]);
  return form;
}

/** Lets a button submit the screen's form. `onPress` returns false if the form has errors. */
export function useFormButtonBehavior(button: { onPressFormBehavior?: string; pressedButtonId?: string }) {
  const { onPressFormBehavior, pressedButtonId } = button;
  const form = useScreenFormContext();
  const onPress = useCallback(
    () => onPressFormBehavior !== 'submit' || !form || form.submit(pressedButtonId) !== null,
    [form, onPressFormBehavior, pressedButtonId],
  );
  return { onPress };
}
