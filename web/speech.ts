import { AccessibilityInfo as Incomplete, Platform } from 'react-native-web';

let region: HTMLElement | undefined;

/** Screen readers say what changes in this element, if it was there before. */
function addRegion() {
  const added = document.body.appendChild(document.createElement('div'));
  added.role = 'status';
  added.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; opacity: 0';
  return added;
}

export const AccessibilityInfo = {
  ...Incomplete,
  announceForAccessibility(text: string) {
    if (Platform.isTesting) return; // a test would take it for a text that customers see
    region ??= addRegion();
    region.textContent = '';
    setTimeout(() => region?.replaceChildren(text), 100);
    setTimeout(() => region?.replaceChildren(), 5000); // so that nobody finds it at the end of the page later
  },
};
