import type { Action } from './ActionButton';

/** If only the bank's people can help. */
export const talkToUs: Action = { label: 'Falar com a gente', opens: 'CustomerServiceListScreen' };
