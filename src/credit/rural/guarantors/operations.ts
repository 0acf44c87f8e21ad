import { listNamed } from '@/core/request';
import type { ProposalKey } from '../records';
import { change, find } from '../requests';

export interface Guarantor {
  codigoCliente: number;
  nomeCliente: string;
}
export const requestListGuarantors = find<ProposalKey, { listaAvalista?: Guarantor[] }>(
  'garantias/avalistas/listar',
  listNamed('listaAvalista'),
);

type OfProposal = ProposalKey & Pick<Guarantor, 'codigoCliente'>;
export const requestIncludeGuarantor = change<OfProposal>('garantias/avalistas/incluir');
export const requestRemoveGuarantor = change<OfProposal>('garantias/avalistas/excluir');
