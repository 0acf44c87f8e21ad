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
  /** Accepts a view or a ref. Use `waitMs` when an animation is running that would take the focus away again. */
  focusOnView(view: unknown, waitMs = 0): void {
    setTimeout(() => {
      const found = (view as { current?: unknown } | null)?.current ?? view;
      if (found) focus(found as HostInstance);
    }, waitMs);
  },
};

function focus(view: HostInstance) {
  // In a browser, an element without a tabindex can't be focused.
  const element = view as unknown as HTMLElement;
  if (Platform.OS === 'web' && !element.hasAttribute?.('tabindex')) element.tabIndex = -1;
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

export const AccessibilityUtil = { ...reader, sharedInstance: Object.assign(() => reader, reader) };
