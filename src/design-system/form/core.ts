/** A form's values by field key. */
export type Values = Record<string, any>;

export interface FormField {
  key: string;
  getValue(): any;
  /** Checks the field, shows the outcome on it and gives the message; "" means valid. */
  validate(): string;
  focus?(): void;
  /** What stands for it on the screen. Fields without it keep the order of their mounting. */
  element?(): ScreenElement | null | undefined;
}

/** An element of the browser's page or of the phone's screen. */
export interface ScreenElement {
  compareDocumentPosition(other: any): number;
  getBoundingClientRect(): { top: number };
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

const FOLLOWING = 4; // Node.DOCUMENT_POSITION_FOLLOWING; the phone knows no `Node`

function byPlace(a: FormField, b: FormField) {
  const [first, second] = [a.element?.(), b.element?.()];
  if (!first || !second || first === second) return 0;
  return first.compareDocumentPosition(second) & FOLLOWING ? -1 : 1;
}

/** The fields of one screen. They need not lie inside the form that owns them. */
export function createForm<Field extends FormField = FormField>() {
  const fields = new Set<Field>();
  /** As the customer meets them, also those that appeared later. */
  const inOrder = () => [...fields].sort(byPlace);
  const owners = new Set<() => FormOwner>();
  const scrollers = new Set<(element: ScreenElement) => void>();

  function show(field: Field) {
    field.focus?.();
    const element = field.element?.();
    if (element) for (const scrollTo of scrollers) scrollTo(element);
  }

  function check({ oneErrorAtATime }: FormOwner) {
    const errors: Record<string, string> = {};
    for (const field of inOrder()) {
      const message = field.validate();
      if (!message) continue;
      if (Object.keys(errors).length === 0) show(field);
      errors[field.key] = message;
      if (oneErrorAtATime) break;
    }
    return errors;
  }

  return {
    inOrder,

    register(field: Field) {
      fields.add(field);
      return () => {
        fields.delete(field);
      };
    },

    /** What scrolls around the fields brings the first wrong one into sight. */
    addScroller(scrollTo: (element: ScreenElement) => void) {
      scrollers.add(scrollTo);
      return () => {
        scrollers.delete(scrollTo);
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
  } satisfies FormCore & Record<string, unknown>;
}

export type ScreenForm = ReturnType<typeof createForm>;
