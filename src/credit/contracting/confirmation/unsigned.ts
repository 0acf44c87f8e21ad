import { scopedStore } from '@/core/state';
import type { CreditLine } from '../../lines/line';
import type { Limits } from '../../lines/operations';

/** What "ResumeProposal" is opened with, for a proposal that the cloud holds already. */
export interface HeldProposal {
  numeroPropostaContratoCredito: number;
  /** The protocol, under either name. */
  numeroProtocoloAtendimento?: number;
  codigoProtocoloAtendimento?: number;
  creditLine: CreditLine;
  limits?: Limits;
}

/** The proposal whose summary the customer has left without signing. The bank doesn't list these, so it goes with the login. */
export const useUnsigned = scopedStore<{ proposal?: HeldProposal }>('session', () => ({}));
