/*
 * Declares the bank's requests for signing a credit proposal as typed functions on one gateway,
 * with the messages and document shapes they share. A proposal number is first exchanged for the
 * number of a pending operation, and that number opens the proposal with its documents. The
 * dossier then tells which files there are, each file is fetched as a PDF, and the signing
 * requests take both numbers at once. The sandbox and the tests refer to these same constants, so
 * a changed body or reply type shows up there too.
 */
import { gateway, having } from '@/core/request';
import type { Figures } from '../shared/figures';

export const FORMALIZACAO_OPERACOES = '1';
export const ASSINATURA_DOCUMENTO = '2';
export type OperationType = typeof FORMALIZACAO_OPERACOES | typeof ASSINATURA_DOCUMENTO;

export const SOMETHING_WRONG = 'Algo deu errado, tente novamente mais tarde.';

const cop = gateway('cop');
const failed = { empty: SOMETHING_WRONG };

export interface OfProposal {
  numeroProposta: number;
}
export interface OfPendency {
  numeroSequencialOperacaoPendente: number;
}
export interface RequiredDocument {
  nomeDocumentoSistema?: string;
}
/**
 * The name is optional here as well, so a file may have to be matched by its place in the list.
 */
export interface DossierDocument extends RequiredDocument {
  numeroSequencialDocumento: number;
  numeroVersaoDocumento: number;
  /** Goes back to the bank as it has come. */
  exibirMarcaDagua: boolean;
  textoExibicaoMarcaDagua: string;
}

export const requestCreateDocumentSignPool = cop.post<OfProposal, { numeroOperacaoPendente: number }>(
  'v1/assinatura/pool',
  having('numeroOperacaoPendente', SOMETHING_WRONG),
);
export const requestProposalContextualization = cop.post<
  OfPendency,
  Partial<OfProposal> & { documentosAssinatura?: RequiredDocument[] }
>('v1/assinatura/contextualizarProposta', failed);
export const requestContextualizationDocuments = cop.post<
  OfPendency,
  { numeroPropostaPesquisado?: number; listaDocumentoExigivel?: RequiredDocument[] }
>('v1/assinatura/contextualizarDocumentos', failed);

/** Other documents that the bank still needs for this proposal. */
export const requestListPendingProposalDocuments = cop.post<OfProposal, { listaDocumentoPendente?: { nomeDocumento: string }[] }>(
  'v1/assinatura/documentosPendentes',
);
export const requestRecruitmentRequirement = cop.post<OfProposal, { textoExigencia?: string }>('v1/assinatura/exigencia');
export const requestContractProposalStatement = cop.post<OfProposal, Partial<Figures> & { nomeLinhaCredito: string }>(
  'v1/assinatura/extratoProposta',
);
export const requestProposalDocumentsToSign = cop.post<
  OfProposal,
  { numeroDossieCredito?: number; documentosDossie?: DossierDocument[] }
>('v1/assinatura/dossie');
/**
 * The third type is the raw reply. `read` unwraps it, so callers get the string and never see the
 * object around it.
 */
export const requestPDFDocumentSigning = cop.post<
  {
    numeroDossieCredito?: number;
    numeroSequencialDocumento: number;
    numeroVersaoDocumento: number;
    incluiMarcaDagua: DossierDocument['exibirMarcaDagua'];
    textoMarcaDagua: string;
  },
  string,
  { imagemBinarioDocumento: string }
>('v1/assinatura/documentoPdf', { read: ({ imagemBinarioDocumento }) => imagemBinarioDocumento });

/**
 * Shared by both ways of signing, so that an empty reply counts as an answer for either of them.
 */
const signed = { signed: true, mayBeEmpty: true };
export const requestDocumentSigning = cop.post<OfProposal & OfPendency>('v1/assinatura/assinarDocumentos', signed);
export const requestSignContract = cop.post<OfProposal & OfPendency>('v1/assinatura/assinarContrato', signed);
export const reprocessDocumentsList = cop.post<OfProposal>('v1/assinatura/reprocessar', { mayBeEmpty: true });
