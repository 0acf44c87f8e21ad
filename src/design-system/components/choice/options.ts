import type { FieldFrameProps } from '../field/FieldBase';

export interface Option {
  id: string;
  label: string;
  description?: string;
  /** Only needed if label and description sound wrong when read aloud. */
  accessibilityLabel?: string;
  disabled?: boolean;
  testID?: string;
}

export interface GroupProps extends FieldFrameProps {
  options: Option[] | null;
  /** Draws the options without boxes. */
  borderless?: boolean;
  /** Called for every tap, also on an option that's already chosen. Use it if a tap opens or finishes something. */
  onPress?(id: string): void;
}
