import type { Box } from '../../box';
import { PressArea } from '../../press/PressArea';

export interface PressProps extends Box {
  onPress?(): void;
  /** Milliseconds in which a second press is ignored; 0 takes every press. */
  debounceTime?: number;
  disabled?: boolean;
}

export interface TouchableProps extends PressProps {
  feedback?: 'highlight' | 'opacity' | 'none';
}

/** Long enough for a screen to open: nobody starts the same thing twice. */
export const DEBOUNCE_TIME = 2000;

export function Touchable({ debounceTime = DEBOUNCE_TIME, ...props }: TouchableProps) {
  return <PressArea debounceTime={debounceTime} {...props} />;
}
