import { Keyboard } from 'react-native';
import { createForm, type FormField } from '@/design-system/form';

/** What a classic field can do for the form around it. Fields of the newer kit take part with a `FormField`. */
export interface ClassicField extends FormField {
  /** The component that draws it, by which a screen can ask for the first of its kind. */
  component?: unknown;
  hideError?(): void;
  /** Only fields that are typed into have the following. */
  pasting?: {
    /** How many signs it holds when it is full; 0 for a field without an end. */
    capacity(): number;
    raw(text: string): string;
    write(text: string): void;
  };
}

export interface ClassicFormRules {
  /** Every field keeps its message. Otherwise only the last one left shows what is wrong. */
  showAllErrors?: boolean;
  /** A pasted text is shared out over the fields that follow. */
  multiPaste?: boolean;
}

/** A form that also leads the customer through its fields. */
export function createClassicForm(rules: () => ClassicFormRules) {
  const form = createForm<ClassicField>();
  /** Has the focus, or had it last. */
  let current: ClassicField | undefined;
  let isSubmitting = false;
  /** Was found wrong at the last submit; its message stays until the customer has been there. */
  let refused: ClassicField | undefined;

  function go(field?: ClassicField) {
    if (!field?.focus) return;
    if (!field.pasting) Keyboard.dismiss();
    current = field;
    field.focus();
  }

  function step(by: 1 | -1) {
    const fields = form.inOrder();
    const place = current ? fields.indexOf(current) : -1;
    go(fields[Math.max(place, 0) + by]);
  }

  function hideOthers(shown: ClassicField) {
    if (rules().showAllErrors) return;
    for (const field of form.inOrder()) if (field !== shown) field.hideError?.();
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

    /** The form's owner calls it with the keys of the fields that a submit found wrong. */
    refuse(keys: string[]) {
      refused = form.inOrder().find(({ key }) => keys.includes(key));
      if (refused) hideOthers(refused);
    },

    entered(field: ClassicField) {
      current = field;
    },

    /** Whether the field may show what is wrong with it now that the customer leaves it. */
    left(field: ClassicField): boolean {
      // The focus is being sent to the first wrong field: that one speaks.
      const anotherSpeaks = isSubmitting || (refused && refused !== field);
      if (anotherSpeaks && !rules().showAllErrors) return false;
      refused = undefined;
      hideOthers(field);
      return true;
    },

    /** Shares a text out from the field into which it was pasted. Gives whether it did. */
    paste(into: ClassicField, text: string): boolean {
      if (!rules().multiPaste) return false;
      const fields = form.inOrder();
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
    selectFirstItem: (component: unknown) => go(form.inOrder().find((field) => field.component === component)),
  };
}

export type ClassicForm = ReturnType<typeof createClassicForm>;
