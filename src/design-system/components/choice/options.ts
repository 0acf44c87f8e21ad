import type { FieldFrameProps } from '../field/FieldBase';

export interface Option {
  id: string;
  label: string;
  description?: string;
  /** Where label and description don't read well aloud. */
  accessibilityLabel?: string;
  disabled?: boolean;
  testID?: string;
}

export interface GroupProps extends FieldFrameProps {
  options: Option[] | null;
  /** Leaves out the boxes around the options. */
  borderless?: boolean;
}
