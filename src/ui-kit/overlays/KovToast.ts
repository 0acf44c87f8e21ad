/*
 * Translates a toast request into the property names of `showToast`, with 3000 ms at the bottom
 * unless the caller says otherwise.
 */
import { showToast } from '@/design-system/components/overlay/showToast';

interface ToastRequest {
  text: string;
  icon?: string;
  /** In milliseconds. */
  duration?: number;
  position?: 'top' | 'bottom';
  style?: any;
}

export const KovToast = {
  show({ text, icon, duration = 3000, position = 'bottom', style }: ToastRequest) {
    showToast({ message: text, iconName: icon, duration, position, style });
  },
};
