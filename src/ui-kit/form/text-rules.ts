import { boundsError, type FieldType, type MaskOptions, maskFor } from '@/design-system/masks';
import { Form } from '@/design-system/translations/shared';

export interface TextRules {
  type?: FieldType;
  options?: MaskOptions;
  /** 0 stands for the type's own maximum. */
  maxLength?: number;
  minValue?: number | string;
  maxValue?: number | string;
  required?: boolean;
  requiredMsg?: string;
  /** The old name of `requiredMsg`. */
  textValidate?: string;
}

/** The screen's own error text, or the standard one if the field is required. */
export const requiredError = ({ required, requiredMsg, textValidate }: TextRules) =>
  requiredMsg || textValidate || (required ? Form.default.required : '');

/** The rules of a classic text field: how its text is formatted, limited and validated. */
export function textRules(rules: TextRules) {
  const { type, options, maxLength } = rules;
  const mask = maskFor(type, options);
  const fullLength = Math.min(maxLength || Number.POSITIVE_INFINITY, mask.maxLength);
  const isAmount = type === 'money' || type === 'decimal';

  return {
    fullLength,

    /**
     * Formats a new text; `before` is the previous one. Amounts are never cut off, because that would change their value. A
     * pasted "R$ 50" is read as fifty reais.
     */
    write(text: string, before: string, isTyped = false) {
      const written = mask.format(text, isTyped ? before : text);
      if (written.length <= fullLength) return written;
      return isAmount ? before : written.slice(0, fullLength);
    },

    /** Whether `write` drops the end of a pasted text. */
    isTooLong: (text: string) => mask.isTooLong?.(text) ?? (!isAmount && mask.format(text).length > fullLength),

    raw: (text: string) => mask.raw(text),

    /** Number of raw characters that fit into the field. 0 if there is no limit. */
    capacity: () => (Number.isFinite(fullLength) ? Math.min(mask.raw('9'.repeat(fullLength)).length, fullLength) : 0),

    /** Returns the error text, or "" if the text is valid. */
    error: (text: string) => (text.trim() === '' ? requiredError(rules) : boundsError(text, rules) || mask.error(text)),
  };
}
