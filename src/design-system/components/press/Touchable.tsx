import type { Box } from '../../box';
import { PressArea } from '../../press/PressArea';

export interface PressProps extends Box {
  onPress?(): void;
  /** How long further taps are ignored, in milliseconds. 0 accepts every tap. */
  debounceTime?: number;
  disabled?: boolean;
}

export interface TouchableProps extends PressProps {
  feedback?: 'highlight' | 'opacity' | 'none';
}

/** Long enough for a new screen to open, so that nobody starts the same thing twice. */
export const DEBOUNCE_TIME = 2000;

export function Touchable({ debounceTime = DEBOUNCE_TIME, ...props }: TouchableProps) {
  return <PressArea debounceTime={debounceTime} {...props} />;
}
