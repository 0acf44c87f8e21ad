import { gateway } from '@/core/request';

/** The service that combines the customer's accounts at all banks. */
export const manager = gateway('gfp-multibanco-pj', { otherwise: 'Aconteceu um problema técnico, tente mais tarde.' });

export type YesNo = 'S' | 'N';
export const yesNo = (value: boolean | undefined): YesNo => (value ? 'S' : 'N');

/** "C" for incoming money, "D" for outgoing money. */
export type Nature = 'C' | 'D';

/** Includes both days. Sent as "YYYY-MM-DD". */
export interface Dates {
  dataInicio: string;
  dataFim: string;
}
