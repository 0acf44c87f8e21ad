import { scopedStore } from '@/core/state';
import type { CreditLine } from '../../lines/line';
import type { Limits } from '../../lines/operations';
import type { Deadline } from '../../shared/figures';

/** The parameters of "ResumeProposal", for proposals that the newer back end has stored. */
export interface HeldProposal {
  numeroPropostaContratoCredito: number;
  /** The number of the customer's service request, under one of two names. */
  numeroProtocoloAtendimento?: number;
  codigoProtocoloAtendimento?: number;
  creditLine: CreditLine;
  limits?: Limits;
  /** What the customer has seen in its summary. The amount is in reais. */
  valorSolicitado?: number;
  deadline?: Deadline;
}

/** The proposal that the customer last left without signing. The bank has no list of these, so it is lost at logout. */
export const useUnsigned = scopedStore<{ proposal?: HeldProposal }>('session', () => ({}));
