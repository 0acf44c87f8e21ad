import { gateway } from '@/core/request';
import { record } from '../record';

const imb = gateway('imb');

export interface ProposalKey {
  numeroProposta: string;
}

export const cancelProposal = imb.post<ProposalKey>('v1/propostas/cancelar', { mayBeEmpty: true });

const CreditLimitState = record({ statusCode: ['codigoEstadoLimiteCredito', 0] });
type CreditLimitState = ReturnType<typeof CreditLimitState>;
export const findCreditLimitState = imb.post<ProposalKey, CreditLimitState, { codigoEstadoLimiteCredito?: number }>(
  'v1/propostas/analise-credito/estado',
  { read: CreditLimitState },
);
