import type { Box } from '@/design-system/box';

/** What every classic form field takes. */
export interface FieldProps extends Box {
  /** Key of the value in the form's record. */
  formID?: string;
  label?: string;
  /** Refuses an empty field, in words of its own without `requiredMsg`. */
  required?: boolean;
  requiredMsg?: string;
  /** Leaving the field shows no error. */
  validateOnSubmitOnly?: boolean;
  /** The label of the only field that may show its error. */
  inputShowingError?: string;
  /** The first of its group has no margin above. */
  first?: boolean;
  borderless?: boolean;
  secondary?: boolean;
  terciary?: boolean;
  quaternary?: boolean;
  disabled?: boolean;
}
