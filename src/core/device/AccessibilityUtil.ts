import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

let enabled = false;
let watching = false;

/** The phone only reports the screen reader after a moment, so we ask at the start. Browsers never report it. */
export function watchScreenReader(): void {
  if (watching || Platform.OS === 'web') return;
  watching = true;
  const keep = (on: boolean) => {
    enabled = on;
  };
  AccessibilityInfo.addEventListener('screenReaderChanged', keep);
  AccessibilityInfo.isScreenReaderEnabled().then(keep, () => {});
}

const reader = {
  isScreenReaderEnabled(): boolean {
    watchScreenReader();
    return enabled;
  },
  /** Whether a new screen has to begin at its title. Browsers never tell whether somebody listens, so there it always does. */
  startsAtTitle: (): boolean => Platform.OS === 'web' || reader.isScreenReaderEnabled(),
  /** Accepts a view or a ref. Use `waitMs` when an animation is running that would take the focus away again. */
  focusOnView(view: unknown, waitMs = 0): void {
    setTimeout(() => {
      const found = view && typeof view === 'object' && 'current' in view ? view.current : view;
      if (found && (found as Node).isConnected !== false) focus(found as HostInstance); // phones throw if it's gone
    }, waitMs);
  },
};

function focus(view: HostInstance) {
  if (Platform.OS !== 'web') return AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  const element = view as unknown as HTMLElement;
  if (!element.hasAttribute('tabindex')) element.tabIndex = -1; // otherwise it can't be focused
  element.focus({ preventScroll: true });
}

export const AccessibilityUtil = { ...reader, sharedInstance: Object.assign(() => reader, reader) };
