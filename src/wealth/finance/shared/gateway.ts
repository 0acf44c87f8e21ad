import { gateway } from '@/core/request';

/** The system that brings the customer's accounts at all banks together. */
export const manager = gateway('gfp-multibanco-pj');

export type YesNo = 'S' | 'N';
export const yesNo = (value: boolean | undefined): YesNo => (value ? 'S' : 'N');

/** "C": money came in. "D": it went out. */
export type Nature = 'C' | 'D';

/** Both days count. They travel as "YYYY-MM-DD". */
export interface Dates {
  dataInicio: string;
  dataFim: string;
}
