import { Keyboard, Platform } from 'react-native';
import { closeOverlay, openOverlay } from '../../overlay';
import { Toast, type ToastPropsType } from './Toast';

const delays = { short: 2000, middle: 3500, long: 6000 };

export interface ToastRequest extends Omit<ToastPropsType, 'onLeave'> {
  delay?: keyof typeof delays;
  /** In milliseconds. `delay` has names for the usual values. */
  duration?: number;
}

// Each toast has its own id. Otherwise one that the customer swipes away would take the next one with it.
let shown = 0;
const idOf = (number: number) => `toast ${number}`;

/** Shows a short message that disappears by itself. It replaces the previous one. */
export function showToast(request: ToastRequest) {
  const { delay = request.link ? 'long' : 'middle', duration = delays[delay] ?? delays.middle, ...toast } = request;
  closeOverlay(idOf(shown));
  shown += 1;
  const id = idOf(shown);
  const close = () => closeOverlay(id);
  const isAtTop = toast.position === 'top';
  // A phone's keyboard would hide it. In browsers it appears above the keyboard.
  if (!isAtTop && Platform.OS !== 'web') Keyboard.dismiss();
  const timer = setTimeout(close, duration);
  openOverlay({
    id,
    content: <Toast {...toast} onLeave={close} />,
    position: isAtTop ? 'top' : 'bottom',
    backdrop: 'none',
    onBack: 'pass',
    onClosed: () => clearTimeout(timer),
  });
}
