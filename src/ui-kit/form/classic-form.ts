import { Keyboard } from 'react-native';
import { createForm, type FormField } from '@/design-system/form';

/** Additional functions of classic fields in a form. Fields of the newer kit only have those of `FormField`. */
export interface ClassicField extends FormField {
  /** The field's component, so that a screen can focus the first field of a certain type. */
  component?: unknown;
  hideError?(): void;
  /** Only for text fields. */
  pasting?: {
    /** Number of characters that fit into the field. 0 if there is no limit. */
    capacity(): number;
    raw(text: string): string;
    write(text: string): void;
  };
}

export interface ClassicFormRules {
  /** All fields keep their error texts. Otherwise only the field that was left last shows one. */
  showAllErrors?: boolean;
  /** If a pasted text is too long for one field, the rest goes into the following ones. */
  multiPaste?: boolean;
}

/** A form that also moves the focus from field to field. */
export function createClassicForm(rules: () => ClassicFormRules) {
  const form = createForm<ClassicField>();
  /** The field that has the focus, or had it last. */
  let current: ClassicField | undefined;
  let isSubmitting = false;
  /** The first invalid field of the last submit. Its error stays until the customer has visited the field. */
  let refused: ClassicField | undefined;

  function go(field?: ClassicField) {
    if (!field?.focus) return;
    if (!field.pasting) Keyboard.dismiss();
    current = field;
    field.focus();
  }

  function step(by: 1 | -1) {
    const fields = form.fromTop();
    const place = current ? fields.indexOf(current) : -1;
    go(fields[Math.max(place, 0) + by]);
  }

  function hideOthers(shown: ClassicField) {
    if (rules().showAllErrors) return;
    for (const field of form.fromTop()) if (field !== shown) field.hideError?.();
  }

  return {
    ...form,

    submit(pressedButtonId?: string) {
      refused = undefined;
      isSubmitting = true;
      try {
        return form.submit(pressedButtonId);
      } finally {
        isSubmitting = false;
      }
    },

    /** Called by the form's owner with the keys of the invalid fields. */
    refuse(keys: string[]) {
      refused = form.fromTop().find(({ key }) => keys.includes(key));
      if (refused) hideOthers(refused);
    },

    entered(field: ClassicField) {
      current = field;
    },

    /** Called when the customer leaves a field. Returns whether its error may be shown. */
    left(field: ClassicField): boolean {
      // During a submit the focus moves to the first invalid field, and only that one shows its error.
      const anotherSpeaks = isSubmitting || (refused && refused !== field);
      if (anotherSpeaks && !rules().showAllErrors) return false;
      refused = undefined;
      hideOthers(field);
      return true;
    },

    /** Distributes a pasted text over this field and the following ones. Returns whether it did. */
    paste(into: ClassicField, text: string): boolean {
      if (!rules().multiPaste) return false;
      const fields = form.fromTop();
      let rest = text;
      let isShared = false;
      for (const { pasting } of fields.slice(fields.indexOf(into))) {
        const capacity = pasting?.capacity() ?? 0;
        if (!pasting || capacity === 0 || rest === '') break;
        const raw = pasting.raw(rest);
        pasting.write(raw.slice(0, capacity));
        rest = raw.slice(capacity);
        isShared = true;
      }
      return isShared;
    },

    selectNextItem: () => step(1),
    selectPreviousItem: () => step(-1),
    selectFirstItem: (component: unknown) => go(form.fromTop().find((field) => field.component === component)),
  };
}

export type ClassicForm = ReturnType<typeof createClassicForm>;
