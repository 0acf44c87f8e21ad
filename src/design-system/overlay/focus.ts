import { AccessibilityInfo } from 'react-native';

const inBrowser = typeof document !== 'undefined';

let lastPressed: unknown;

/** The phone can't tell where its screen reader stands, but it stands on what was pressed last. */
export function rememberPressed(element: unknown) {
  if (!inBrowser) lastPressed = element;
}

export const focusedElement = (): any => (inBrowser ? document.activeElement : lastPressed);

export function focusOn(element: any) {
  if (element) AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
}

const isThere = (element: any) => Boolean(element) && element.isConnected !== false && !(inBrowser && element === document.body);

/** Gives the focus to the first of the elements that is still there and can take it. */
export function returnFocus(openers: readonly unknown[]) {
  openers.some((element) => {
    if (!isThere(element)) return false;
    focusOn(element);
    return !inBrowser || document.activeElement === element;
  });
}

export const hasFocusInside = (container: any): boolean => inBrowser && Boolean(container?.contains(document.activeElement));

/** Moves the focus into an overlay, unless something in it took it already, as a password field does. */
export function focusInside(container: any) {
  if (!inBrowser) focusOn(container);
  else if (container && !hasFocusInside(container)) {
    focusOn(container.querySelector('[role=dialog],[role=alertdialog]') ?? container);
  }
}

/**
 * Takes everything outside the host away from keyboard and screen reader. Gives the function that returns it.
 * On the phone the views say so themselves.
 */
export function coverPage(host: any) {
  const covered: HTMLElement[] = [];
  if (inBrowser) {
    for (let node = host as HTMLElement | null; node && node !== document.body; node = node.parentElement) {
      for (const other of (node.parentElement?.children ?? []) as Iterable<HTMLElement>) {
        if (other !== node && !other.inert) covered.push(other);
      }
    }
  }
  for (const element of covered) element.inert = true;
  return () => {
    for (const element of covered) element.inert = false;
  };
}
