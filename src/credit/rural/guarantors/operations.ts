import type { ProposalKey } from '../records';
import { change, query } from '../requests';

export interface Guarantor {
  codigoCliente: number;
  nomeCliente: string;
}
export const requestListGuarantors = query<ProposalKey, { listaAvalista?: Guarantor[] }>('garantias/avalistas/listar', {
  list: 'listaAvalista',
});

type OfProposal = ProposalKey & Pick<Guarantor, 'codigoCliente'>;
export const requestIncludeGuarantor = change<OfProposal>('garantias/avalistas/incluir');
export const requestRemoveGuarantor = change<OfProposal>('garantias/avalistas/excluir');
