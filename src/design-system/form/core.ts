/** A form's values by field key. */
export type Values = Record<string, any>;

export interface FormField {
  key: string;
  getValue(): any;
  /** Checks the field, shows the outcome on it and gives the message; "" means valid. */
  validate(): string;
  focus?(): void;
}

export interface FormCore {
  /** A field takes part from its mounting to its unmounting. Gives the function that takes it out. */
  register(field: FormField): () => void;
  /** Checks the fields and hands their values to the form's owner. Null when one is invalid, or nobody owns the form. */
  submit(pressedButtonId?: string): Values | null;
}

/** What becomes of a submit. */
export interface FormOwner {
  onSubmit?(values: Values, pressedButtonId?: string): void;
  onError?(errors: Record<string, string>): void;
  /** Stops at the first invalid field, so that only one message shows. */
  oneErrorAtATime?: boolean;
}

/** The fields of one screen. They need not lie inside the form that owns them. */
export function createForm() {
  const fields = new Set<FormField>();
  const owners = new Set<() => FormOwner>();

  function check({ oneErrorAtATime }: FormOwner) {
    const errors: Record<string, string> = {};
    for (const field of fields) {
      const message = field.validate();
      if (!message) continue;
      if (Object.keys(errors).length === 0) field.focus?.();
      errors[field.key] = message;
      if (oneErrorAtATime) break;
    }
    return errors;
  }

  return {
    register(field: FormField) {
      fields.add(field);
      return () => {
        fields.delete(field);
      };
    },

    /** The first owner serves the screen until it leaves; then the next one does. */
    own(owner: () => FormOwner) {
      owners.add(owner);
      return () => {
        owners.delete(owner);
      };
    },

    submit(pressedButtonId?: string) {
      const [currentOwner] = owners;
      if (!currentOwner) return null;
      const owner = currentOwner();
      const errors = check(owner);
      if (Object.keys(errors).length > 0) {
        owner.onError?.(errors);
        return null;
      }
      const values = Object.fromEntries([...fields].map((field) => [field.key, field.getValue()]));
      owner.onSubmit?.(values, pressedButtonId);
      return values;
    },
  } satisfies FormCore & { own(owner: () => FormOwner): () => void };
}

export type ScreenForm = ReturnType<typeof createForm>;
