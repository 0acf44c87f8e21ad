import { tell } from '@/journeys/asking/ask';

/** Tells the customer why they can't go on yet. */
export const warn = (text: string) => tell({ icon: 'ui-information', title: 'Atenção', text });
