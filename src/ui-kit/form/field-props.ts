import type { Box } from '@/design-system/box';

/** Properties that every classic field accepts. */
export interface FieldProps extends Box {
  /** The value's key when the form is submitted. */
  formID?: string;
  label?: string;
  /** The field must not be empty. `requiredMsg` replaces the standard error text. */
  required?: boolean;
  requiredMsg?: string;
  /** Shows errors only after a submit, not when the customer leaves the field. */
  validateOnSubmitOnly?: boolean;
  /** If it is set, only the field with this label shows its error. */
  inputShowingError?: string;
  /** The first field of a group, which has no margin above it. */
  first?: boolean;
  borderless?: boolean;
  secondary?: boolean;
  terciary?: boolean;
  quaternary?: boolean;
  disabled?: boolean;
}
