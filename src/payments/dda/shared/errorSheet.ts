import { tellInSheet } from '@/journeys/asking/tellInSheet';

/** Without `button` it only closes. Who drags it away stays on the screen, to try again. */
export const showErrorSheet = (id: string, title: string, text: string, button?: { label: string; onPress(): void }) =>
  tellInSheet({ id, icon: 'ui-warning', title, text, close: button?.label, onConfirm: button?.onPress });
