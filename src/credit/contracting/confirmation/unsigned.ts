import { scopedStore } from '@/core/state';
import type { CreditLine } from '../../lines/line';
import type { Draft } from '../draft';

/** The parameters of "ResumeProposal", for proposals that the newer back end has stored. */
export interface HeldProposal extends Partial<Pick<Draft, 'limits' | 'amount' | 'deadline' | 'insurance'>> {
  numeroPropostaContratoCredito: number;
  /** The number of the customer's service request, under one of two names. */
  numeroProtocoloAtendimento?: number;
  codigoProtocoloAtendimento?: number;
  creditLine: CreditLine;
}

/** The proposal that the customer last left without signing. The bank has no list of these, so it is lost at logout. */
export const useUnsigned = scopedStore<{ proposal?: HeldProposal }>('session', () => ({}));
