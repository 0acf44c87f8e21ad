import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { createForm, type FormField, type FormOwner, type ScreenForm } from './core';

/** The fields and buttons of a screen meet here. `ScreenContainer` offers one, and so does a form without a screen. */
export const FormContext = createContext<ScreenForm | null>(null);

/** The form that a component belongs to, wherever on the screen it stands. */
export const useScreenFormContext = () => useContext(FormContext);

/**
 * Lets a field take part in the screen's form, if there is one. Without a key it stays out.
 * The field is read when the form is submitted, so typing redraws nothing but the field.
 */
export function useFormField(key: string | undefined, field: Omit<FormField, 'key'>) {
  const form = useScreenFormContext();
  const latest = useRef(field);
  useEffect(() => {
    latest.current = field;
  });
  useEffect(() => {
    if (!form || !key) return;
    return form.register({
      key,
      getValue: () => latest.current.getValue(),
      validate: () => latest.current.validate(),
      focus: () => latest.current.focus?.(),
      element: () => latest.current.element?.(),
    });
  }, [form, key]);
}

/**
 * Makes a component the owner of the fields around it: of the screen's form, or of a new one where there is none.
 * The component offers the form to its children through `FormContext`.
 */
export function useOwnForm(owner: FormOwner): ScreenForm {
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

/** What a button does to the form of its screen. Its `onPress` gives false when the form refuses. */
export function useFormButtonBehavior(button: { onPressFormBehavior?: string; pressedButtonId?: string }) {
  const { onPressFormBehavior, pressedButtonId } = button;
  const form = useScreenFormContext();
  const onPress = useCallback(
    () => onPressFormBehavior !== 'submit' || !form || form.submit(pressedButtonId) !== null,
    [form, onPressFormBehavior, pressedButtonId],
  );
  return { onPress };
}
