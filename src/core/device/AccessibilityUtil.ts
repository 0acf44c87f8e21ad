import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

let enabled = false;
let watching = false;

/** The phone tells only later whether its screen reader is on, so it is asked at the start. Browsers never tell. */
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
  /** Takes a view or a reference to one. Waiting lets an animation end that would take the focus away. */
  focusOnView(view: unknown, waitMs = 0): void {
    setTimeout(() => {
      const found = (view as { current?: unknown } | null)?.current ?? view;
      if (found) focus(found as HostInstance);
    }, waitMs);
  },
};

function focus(view: HostInstance) {
  // In a page only what can be reached by keyboard takes the focus, unless it says otherwise.
  const element = view as unknown as HTMLElement;
  if (Platform.OS === 'web' && !element.hasAttribute?.('tabindex')) element.tabIndex = -1;
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

export const AccessibilityUtil = { ...reader, sharedInstance: Object.assign(() => reader, reader) };
