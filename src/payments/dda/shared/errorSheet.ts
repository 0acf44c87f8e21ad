import type { News } from '@/journeys/asking/tellInSheet';

/** Without `button`, the sheet can only be closed. The customer then stays on the screen and can try again. */
export const errorNews = (id: string, title: string, text: string, button?: { label: string; onPress(): void }): News => ({
  id,
  icon: 'ui-warning',
  title,
  text,
  close: button?.label,
  onConfirm: button?.onPress,
});
