import type { FieldFrameProps } from '../field/FieldBase';

export interface Option {
  id: string;
  label: string;
  description?: string;
  /** A price at the right, and below it what it is for, such as "por mês". */
  value?: string;
  unit?: string;
  /** Only needed if the texts sound wrong when read aloud. */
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
