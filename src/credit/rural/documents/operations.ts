import { telling } from '@/core/request';
import type { ProposalKey } from '../records';
import { agro, change, FAILURE } from '../requests';

/** A document that the bank needs. */
export interface PendingDocument {
  codigoEspecieDocumento: number;
  nomeEspecieDocumento: string;
  /** One of the codes in `documentGroups`. */
  codigoEstadoDocumento: number;
  /** The reason why the bank has returned it. */
  textoMotivoDevolucao?: string;
}
export interface PendingDocuments {
  listaDocumento?: PendingDocument[];
  /** May also be a text, such as "3". */
  quantidadeTotalDocumento: number | string;
  quantidadeDocumentoEnviar: number;
  quantidadeDocumentoRejeitado: number;
  numeroProtocoloAgrupador: number;
  numeroDossieCredito: number;
}
export const requestPendingDocuments = agro.post<ProposalKey, PendingDocuments>(
  'v1/documentos/pendentes',
  telling('quantidadeTotalDocumento', FAILURE),
);

/** A document that the customer can download. */
export interface DownloadDocument {
  numeroSequencialDocumento: number;
  nomeEspecieDocumento: string;
  textoDescricaoAgrupadorDocumento?: string;
}
export interface DownloadDocuments {
  listaDocumento?: DownloadDocument[];
  quantidadeTotalDocumento: number | string;
  numeroDossieCredito: number;
}
export const requestDocumentsToDownload = agro.post<ProposalKey, DownloadDocuments>('v1/documentos/disponiveis');
export const requestDocumentFile = agro.post<
  { numeroDossieCredito: number; numeroSequencialDocumento: number },
  { imagemBinarioDocumento: string }
>('v1/documentos/arquivo');

export const requestSendToAnalysis = change<ProposalKey>('v1/documentos/enviar-analise');

// To send a document: find its type, get a protocol number, publish the file under that number, and add the number to the
// proposal.

export const requestRepository = agro.post<
  Pick<PendingDocument, 'codigoEspecieDocumento'>,
  { listaOcorrencia?: { codigoTipoDocumentoEntregue: number }[] }
>('v1/repositorio/consultar');
export const requestProtocol = agro.post<{ codigoTipoDocumentoEntregue: number }, { numeroProtocoloVinculado: number }>(
  'v1/repositorio/protocolo',
);

/** The files are in Base64, their sizes in bytes. */
export interface FileRecord {
  numeroBinarioFrenteArquivo?: string;
  numeroTamanhoArquivoFrente?: number;
  numeroBinarioFundoArquivo?: string;
  numeroTamanhoArquivoFundo?: number;
}
/** Publishing again with the same protocol number replaces the earlier file. */
export const requestPublishFile = change<FileRecord & { numeroProtocoloIdentificadorDocumentoDigital: number }>(
  'v1/repositorio/publicar',
);
export const includeProtocolList = change<
  ProposalKey &
    Pick<PendingDocuments, 'numeroProtocoloAgrupador' | 'numeroDossieCredito'> &
    Pick<PendingDocument, 'codigoEspecieDocumento'> & { numeroProtocoloVinculado: number }
>('v1/documentos/protocolos/incluir');
