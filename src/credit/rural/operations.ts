import { isYes } from '@/core/text';
import type { Flag, ListedProposal, Proposal, ProposalKey, ProposalVersion, Tracking } from './records';
import { ask, change, find, query, tell } from './requests';

/** Whether the customer may apply for rural credit. */
export const requestClientIsHabilited = find<
  { codigoCliente: string },
  boolean,
  { indicadorHabilitacaoAcolhimentoProposta: Flag }
>('clientes/habilitacao', ({ indicadorHabilitacaoAcolhimentoProposta: isEnabled }) => isYes(isEnabled));
/** Value of `codigoAtividade` for both crops and livestock. */
export const ALL_ACTIVITIES = 0;
export const requestLoansList = find<
  { codigoCliente: string; codigoAtividade: number },
  ListedProposal[],
  { listaOcorrenciaOperacao: ListedProposal[] }
>('operacoes/listar', ({ listaOcorrenciaOperacao = [] }) => listaOcorrenciaOperacao, [{ codigoEstadoProposta: Number }]);
export const requestTracking = query<{ numeroUnicoOperacao: number }, Partial<Tracking>>('operacoes/acompanhar');

export const requestConsultProposal = ask<ProposalVersion, Proposal>('propostas/consultar');
export const requestRemoveProposal = tell<ProposalKey>('propostas/excluir');
/** Completes the steps, after which the bank asks for documents. */
export const requestConcludeProposal = change<ProposalKey>('propostas/concluir');

/** "N" if no guarantor is needed. */
export const requestCheckGuarantorNeeded = query<ProposalKey, { indicadorNecessidadeGarantiaPessoal?: Flag }>(
  'garantias/necessidade',
);
