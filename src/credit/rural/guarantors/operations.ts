/*
 * Defines the requests that list, include and remove a proposal's guarantors.
 */
import type { ProposalKey } from '../records';
import { agro, change } from '../requests';

export interface Guarantor {
  codigoCliente: number;
  nomeCliente: string;
}
/**
 * The list is optional in the answer, so readers need a fallback.
 */
export const requestListGuarantors = agro.post<ProposalKey, { listaAvalista?: Guarantor[] }>('v1/garantias/avalistas/listar');

/**
 * Changes identify the guarantor by customer code alone, without the name.
 */
type OfProposal = ProposalKey & Pick<Guarantor, 'codigoCliente'>;
export const requestIncludeGuarantor = change<OfProposal>('v1/garantias/avalistas/incluir');
export const requestRemoveGuarantor = change<OfProposal>('v1/garantias/avalistas/excluir');
