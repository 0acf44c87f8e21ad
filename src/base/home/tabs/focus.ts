import { startAt } from '@/design-system/overlay/start';

/** The home's title is a greeting. */
const tabTitle = (title: string) => (title.startsWith('Olá') ? 'Home' : title);

/** Keeps the screen reader on the visible tab while the headers of other tabs are being drawn. */
export function createTitleFocus(front: string) {
  const headers = new Map<string, unknown>();
  const focusOn = (header: unknown) => {
    if (header) void startAt({ element: header });
  };
  return {
    showTab(title: string) {
      front = title;
      focusOn(headers.get(title));
    },
    /** Called by each header with its title once it has been drawn. */
    accessibilityFocusCallback(title: string, header: unknown) {
      const tab = tabTitle(title);
      headers.set(tab, header);
      if (tab === front || tab === 'Home') focusOn(header);
    },
  };
}
