import { AccessibilityInfo, TextInput } from 'react-native';
import { lastPressedView } from '@/core/ports';
import { CONSTS } from '../theme/consts';

const inBrowser = typeof document !== 'undefined';

export const focusedElement = (): any => (inBrowser ? document.activeElement : lastPressedView());

export function focusOn(element: any) {
  if (element) AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
}

/** Whether customers can be on this element. Browsers also tell if its screen or overlay is covered or closing. */
export const isThere = (element: any): boolean =>
  Boolean(element) &&
  element.isConnected !== false &&
  !(inBrowser && (element === document.body || element.closest('[inert],[aria-hidden="true"]')));

/** Whether the customer is using a field. Phones show a keyboard then. */
export const isInField = (): boolean =>
  inBrowser
    ? isThere(document.activeElement) && Boolean(document.activeElement?.matches('input,textarea'))
    : Boolean(TextInput.State.currentlyFocusedInput());

let toTitle: ReturnType<typeof setTimeout> | undefined;

/** Focuses the first of these elements that still exists and accepts the focus. Returns false if there is none. */
export function returnFocus(openers: readonly unknown[]): boolean {
  return openers.some((element) => {
    if (!isThere(element)) return false;
    clearTimeout(toTitle); // the element may be in an overlay that is on top again
    focusOn(element);
    return !inBrowser || document.activeElement === element;
  });
}

export const hasFocusInside = (container: any): boolean => inBrowser && Boolean(container?.contains(document.activeElement));

/** Phones can only focus what they read as one element. In an overlay that is its first text, usually the title. */
function firstText(element: any): any {
  if (element?.tagName === 'RN:Paragraph') return element;
  for (const child of element?.children ?? []) {
    const text = firstText(child);
    if (text) return text;
  }
}

/**
 * Moves the focus into an overlay, unless one of its elements, such as a password field, already has it. On phones this takes a
 * moment, because they draw a new overlay later and can't focus it before it has faded in. The returned function cancels it.
 */
export function focusInside(container: any) {
  if (!inBrowser) {
    const timer = setTimeout(() => {
      if (!TextInput.State.currentlyFocusedInput()) focusOn(firstText(container) ?? container);
    }, CONSTS.ACCESSIBILITY_AUTOFOCUS_DELAY);
    toTitle = timer;
    return () => clearTimeout(timer);
  }
  if (container && !hasFocusInside(container)) {
    focusOn(container.querySelector('[role=dialog]') ?? container);
  }
}

/**
 * Hides everything outside the host from keyboard and screen reader, except for what the page announces. Returns a function that undoes it.
 * On phones the views have properties for this.
 */
export function coverPage(host: any) {
  const covered: HTMLElement[] = [];
  if (inBrowser) {
    for (let node = host as HTMLElement | null; node && node !== document.body; node = node.parentElement) {
      for (const other of (node.parentElement?.children ?? []) as Iterable<HTMLElement>) {
        if (other !== node && !other.inert && !other.matches('[role=alert],[role=status]')) covered.push(other);
      }
    }
  }
  for (const element of covered) element.inert = true;
  return () => {
    for (const element of covered) element.inert = false;
  };
}
