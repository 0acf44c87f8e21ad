import type { Box } from '@/design-system/box';
import { PressArea, type PressAreaProps } from '@/design-system/press/PressArea';

export interface KovTouchableProps extends Box {
  /** By default the background is highlighted during a press. */
  type?: 'opacity' | 'withoutFeedback';
  /** Called with the touch event, which contains its position. */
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
