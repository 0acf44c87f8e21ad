import { boundsError, type FieldType, type MaskOptions, maskFor } from '@/design-system/masks';
import { Form } from '@/design-system/translations/shared';

export interface TextRules {
  type?: FieldType;
  options?: MaskOptions;
  /** 0 means the full length of the type. */
  maxLength?: number;
  minValue?: number | string;
  maxValue?: number | string;
  required?: boolean;
  requiredMsg?: string;
  /** The older name of `requiredMsg`. */
  textValidate?: string;
}

/** Without an own text a field that must be filled in says so in the kit's words; with one it is asked for. */
export const requiredError = ({ required, requiredMsg, textValidate }: TextRules) =>
  requiredMsg || textValidate || (required ? Form.default.required : '');

/** How a classic text field writes, measures and checks its text. */
export function textRules(rules: TextRules) {
  const { type, options, maxLength } = rules;
  const mask = maskFor(type, options);
  const fullLength = Math.min(maxLength || Number.POSITIVE_INFINITY, mask.maxLength);
  const isAmount = type === 'money' || type === 'decimal';

  return {
    fullLength,

    /**
     * What the field shows of a new text in place of the one before. An amount is never cut: that would be another
     * amount. One that the customer pastes is read as it is written: "R$ 50" is fifty.
     */
    write(text: string, before: string, isTyped = false) {
      const written = mask.format(text, isTyped ? before : text);
      if (written.length <= fullLength) return written;
      return isAmount ? before : written.slice(0, fullLength);
    },

    raw: (text: string) => mask.raw(text),

    /** How many signs of the raw text make it full; 0 when it has no end. */
    capacity: () => (Number.isFinite(fullLength) ? Math.min(mask.raw('9'.repeat(fullLength)).length, fullLength) : 0),

    /** What is wrong with a text, "" when nothing is. */
    error: (text: string) => (text === '' ? requiredError(rules) : boundsError(text, rules) || mask.error(text)),
  };
}
