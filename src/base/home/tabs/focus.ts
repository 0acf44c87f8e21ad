import { AccessibilityUtil } from '@/core/device';

/** The home greets the customer where the other tabs have a title. */
const tabTitle = (title: string) => (title.startsWith('Olá') ? 'Home' : title);

/** Keeps the screen reader on the tab in front, while the headers of the others load beside it. */
export function createTitleFocus(front: string) {
  const headers = new Map<string, unknown>();
  const focusOn = (header: unknown) => {
    const reader = AccessibilityUtil.sharedInstance();
    if (header && reader.isScreenReaderEnabled()) reader.focusOnView(header);
  };
  return {
    showTab(title: string) {
      front = title;
      focusOn(headers.get(title));
    },
    /** A header calls it with its title, as soon as that is drawn. */
    accessibilityFocusCallback(title: string, header: unknown) {
      const tab = tabTitle(title);
      headers.set(tab, header);
      if (tab === front || tab === 'Home') focusOn(header);
    },
  };
}
