import { scopedStore } from '@/core/state';
import type { CreditLine } from '../../lines/line';
import type { HeldKey } from '../back-end/port';
import type { Draft } from '../draft';

/** The parameters of "ResumeProposal", for proposals that the newer back end has stored. */
export interface HeldProposal extends HeldKey, Partial<Pick<Draft, 'limits' | 'amount' | 'deadline' | 'insurance'>> {
  creditLine: CreditLine;
}

/** The proposal that the customer last left without signing. The bank has no list of these, so it is lost at logout. */
export const useUnsigned = scopedStore<{ proposal?: HeldProposal }>('session', () => ({}));
