import { having, listOrNothing } from '@/core/request';
import type { Validity } from '@/journeys/address/postal-code';
import { type Identity, type OfTask, opening } from '../../core/operations';

/**
 * Depending on the document, it comes with a PDF, with a link that is valid for a limited time, with a text, or just with its
 * name.
 */
export interface Agreement extends Validity {
  nomeTipoDocumento: string;
  codigoTipoDocumento: number;
  /** "S" if the signed document has to be sent back to the bank. */
  indicadorEnvioImagem?: string;
  formBase64?: string;
  /** The PDF that a young customer sends back as signed. */
  textoBase64FrenteArquivo?: string;
  textoLinkContrato?: string;
  termoAssinaturaEletronica?: { titulo: string; subtitulo?: string; items?: string[] };
  /** The protocol number to which a young customer's signed term belongs. */
  numeroProtocoloVinculado?: number;
  /** Only for a company's documents. */
  codigoFormularioInternet?: number;
}

/** A document that a company signs. */
export interface RequestDocument {
  codigoTipoDocumentoSolicitacao: number;
  codigoFormularioInternet: number;
  nomeTipoDocumentoSolicitacao: string;
}

export const listAgreements = opening.post<OfTask, Agreement[]>('v1/contrato/listar', listOrNothing);
export const listTermLinks = opening.post<OfTask, Agreement[]>('v1/termo/links', listOrNothing);
/** Outside of the young customers' bundle, the bank needs the customer's number instead of the task's. */
export const listYouthTerms = opening.post<Identity, Agreement[]>('v1/kovcash/termos', listOrNothing);

type Pdf = { formBase64: string };
/** Signed documents are sent back to the bank, so an answer without one mustn't pass for it. */
const pdf = having('formBase64', 'O documento ainda não está disponível.');

export const fetchDocumentPdf = opening.post<{ numeroProtocoloSolicitacao?: number; codigoTipoDocumento: number }, Pdf>(
  'v1/contrato/pdf',
  pdf,
);

export const downloadDocument = opening.post<
  RequestDocument & {
    numeroProtocoloSolicitacao?: number;
    codigoTipoSolicitacao: number;
    indicadorTitularidade?: number | string;
  },
  Pdf
>('v1/pj/documento/baixar', pdf);

export const sendImage = opening.post<{
  numeroProtocoloFilho?: number;
  textoBase64FrenteArquivo: string;
  textoBase64FundoArquivo: '';
}>('v1/imagem/enviar', { changes: 'draft' });
