import { AccessibilityInfo } from 'react-native';
import { closeOverlay, openOverlay } from '../../overlay';
import { Toast, type ToastPropsType } from './Toast';

const TOAST = 'toast';
const delays = { short: 2000, middle: 3500, long: 6000 };

export interface ToastRequest extends Omit<ToastPropsType, 'onLeave'> {
  delay?: keyof typeof delays;
  /** In milliseconds. `delay` has names for the usual values. */
  duration?: number;
}

/** Shows a short message that disappears by itself. It replaces the previous one. */
export function showToast(request: ToastRequest) {
  const { delay = request.link ? 'long' : 'middle', duration = delays[delay] ?? delays.middle, ...toast } = request;
  closeOverlay(TOAST);
  if (toast.message) AccessibilityInfo.announceForAccessibility(toast.message);
  const timer = setTimeout(() => closeOverlay(TOAST), duration);
  openOverlay({
    id: TOAST,
    content: <Toast {...toast} onLeave={() => closeOverlay(TOAST)} />,
    position: toast.position === 'top' ? 'top' : 'bottom',
    backdrop: 'none',
    onBack: 'pass',
    onClosed: () => clearTimeout(timer),
  });
}
