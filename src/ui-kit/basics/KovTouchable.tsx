import type { Box } from '@/design-system/box';
import { PressArea, type PressAreaProps } from '@/design-system/press/PressArea';

export interface KovTouchableProps extends Box {
  /** Without it the surface is highlighted while it is pressed. */
  type?: 'opacity' | 'withoutFeedback';
  /** Gets the touch with its place on the screen. */
  onPress?(event?: any): void;
  debounceTime?: number;
  disabled?: boolean;
  hitSlop?: PressAreaProps['hitSlop'];
  underlayColor?: string;
  sendCoordinateXYTouch?: boolean;
}

export const DEBOUNCE_TIME = 500;

const feedbacks = { opacity: 'opacity', withoutFeedback: 'none' } as const;

export function KovTouchable({ type, debounceTime = DEBOUNCE_TIME, ...props }: KovTouchableProps) {
  return <PressArea {...props} debounceTime={debounceTime} feedback={type ? feedbacks[type] : 'highlight'} />;
}
