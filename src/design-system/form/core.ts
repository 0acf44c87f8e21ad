import type { Cents } from '@/core/text';

/**
 * Values of a form by field key. Most fields give a text. Those for numbers give a number, which may be an amount in reais with
 * decimals, so the compiler rejects it in place of cents.
 */
export type Values = Record<string, string>;

/** What was entered in `AmountField` and `CentsField`, by field key. These aren't among the other values. */
export type Amounts = Record<string, Cents>;

export interface FormField {
  /** Without one ("") the field is checked, but its value isn't among the others. */
  key: string;
  getValue(): any;
  /** The value is an amount in whole cents. */
  givesCents?: boolean;
  /** Validates the field and shows the result on it. Returns the error text, or "" if the field is valid. */
  validate(): string;
  /** Called with the error text if this is the first invalid field. */
  focus?(error?: string): void;
  /** The field's element, from which its position is read. Fields without one are sorted by when they appeared. */
  element?(): ScreenElement | null | undefined;
}

/** A DOM element in the browser, a native view on the phone. */
export interface ScreenElement {
  compareDocumentPosition(other: any): number;
  getBoundingClientRect(): { top: number };
}

export interface FormCore {
  /** Adds a field. Returns a function that removes it. */
  register(field: FormField): () => void;
  /**
   * Validates all fields and passes their values to the form's owner. Returns null if a field is invalid or the form has no
   * owner.
   */
  submit(pressedButtonId?: string): Values | null;
}

export interface FormOwner {
  onSubmit?(values: Values, pressedButtonId: string | undefined, amounts: Amounts): void;
  onError?(errors: Record<string, string>): void;
  /** Only shows the error of the first invalid field. */
  oneErrorAtATime?: boolean;
}

const FOLLOWING = 4; // Node.DOCUMENT_POSITION_FOLLOWING. Phones have no `Node`.

function byPlace(a: FormField, b: FormField) {
  const [first, second] = [a.element?.(), b.element?.()];
  if (!first || !second || first === second) return 0;
  return first.compareDocumentPosition(second) & FOLLOWING ? -1 : 1;
}

/** The fields of one screen. They don't have to be inside the form component. */
export function createForm<Field extends FormField = FormField>() {
  const fields = new Set<Field>();
  /** From top to bottom, including fields that appeared later. */
  const fromTop = () => [...fields].sort(byPlace);
  const owners = new Set<() => FormOwner>();
  const scrollers = new Set<(element: ScreenElement) => void>();

  function reveal(element?: ScreenElement | null) {
    if (element) for (const scrollTo of scrollers) scrollTo(element);
  }

  function check({ oneErrorAtATime }: FormOwner) {
    const errors: Record<string, string> = {};
    for (const field of fromTop()) {
      const message = field.validate();
      if (!message) continue;
      if (Object.keys(errors).length === 0) {
        field.focus?.(message);
        reveal(field.element?.());
      }
      errors[field.key] ??= message;
      if (oneErrorAtATime) break;
    }
    return errors;
  }

  return {
    fromTop,
    reveal,

    register(field: Field) {
      fields.add(field);
      return () => {
        fields.delete(field);
      };
    },

    /** Registers a scroll view, which then scrolls to the first invalid field. */
    addScroller(scrollTo: (element: ScreenElement) => void) {
      scrollers.add(scrollTo);
      return () => {
        scrollers.delete(scrollTo);
      };
    },

    /** If there are several owners, the first one is used until it unmounts, then the next. */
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
      const entered = (cents: boolean) =>
        Object.fromEntries(
          [...fields]
            .filter(({ key, givesCents = false }) => key && givesCents === cents)
            .map((field) => [field.key, field.getValue()]),
        );
      const values = entered(false);
      owner.onSubmit?.(values, pressedButtonId, entered(true));
      return values;
    },
  } satisfies FormCore & Record<string, unknown>;
}

export type OwnForm = ReturnType<typeof createForm>;
