/*
 * Defines the calls for a customer's rural credit operations and proposals, from eligibility to
 * conclusion. `listProposals` and `findState` both go through `requestLoansList`, so looking up
 * the state of one proposal fetches the whole list. A number that isn't in that list gives an
 * undefined state.
 */
import { mayFindNothing, telling } from '@/core/request';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Flag, ListedProposal, Proposal, ProposalKey, ProposalVersion, Tracking } from './records';
import { agro, change, FAILURE } from './requests';

/** Whether the customer may apply for rural credit. */
export const requestClientIsHabilited = agro.post<
  { codigoCliente: string },
  boolean,
  { indicadorHabilitacaoAcolhimentoProposta: Flag }
>('v1/clientes/habilitacao', { read: ({ indicadorHabilitacaoAcolhimentoProposta: isEnabled }) => isYes(isEnabled) });
/** Value of `codigoAtividade` for both crops and livestock. */
export const ALL_ACTIVITIES = 0;
/**
 * `read` unwraps the answer, and a missing list becomes an empty one, so callers can search the
 * result without a check.
 */
export const requestLoansList = agro.post<
  { codigoCliente: string; codigoAtividade: number },
  ListedProposal[],
  { listaOcorrenciaOperacao?: ListedProposal[] }
>('v1/operacoes/listar', { ...mayFindNothing, read: ({ listaOcorrenciaOperacao = [] }) => listaOcorrenciaOperacao });
/**
 * Reads the customer's number when called, not when the module loads.
 */
export const listProposals = () => requestLoansList({ codigoCliente: KovUser.mci, codigoAtividade: ALL_ACTIVITIES });
/** One of `ProposalState`. */
export const findState = async (numeroProposta: number) =>
  (await listProposals()).find((each) => each.numeroProposta === numeroProposta)?.codigoEstadoProposta;
export const requestTracking = agro.post<{ numeroUnicoOperacao: number }, Tracking>(
  'v1/operacoes/acompanhar',
  telling('numeroProposta', FAILURE),
);

/**
 * Takes a version besides the number of the proposal, unlike the calls that remove or conclude it.
 */
export const requestConsultProposal = agro.post<ProposalVersion, Proposal>('v1/propostas/consultar');
export const requestRemoveProposal = agro.post<ProposalKey>('v1/propostas/excluir', { mayBeEmpty: true });
/** Completes the steps, after which the bank asks for documents. */
export const requestConcludeProposal = change<ProposalKey>('v1/propostas/concluir');

/** "N" if no guarantor is needed. */
export const requestCheckGuarantorNeeded = agro.post<ProposalKey, { indicadorNecessidadeGarantiaPessoal: Flag }>(
  'v1/garantias/necessidade',
);
