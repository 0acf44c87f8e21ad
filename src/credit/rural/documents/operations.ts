import type { ProposalKey } from '../records';
import { change, query } from '../requests';

/** A document that the bank needs. */
export interface PendingDocument {
  codigoEspecieDocumento: number;
  nomeEspecieDocumento: string;
  /** One of the codes in `documentGroups`. Without one, the document still has to be sent. */
  codigoEstadoDocumento?: number;
  /** The reason why the bank has returned it. */
  textoMotivoDevolucao?: string;
}
export interface PendingDocuments {
  listaDocumento?: PendingDocument[];
  quantidadeTotalDocumento?: number;
  quantidadeDocumentoEnviar: number;
  quantidadeDocumentoRejeitado: number;
  numeroProtocoloAgrupador: number;
  numeroDossieCredito: number;
}
export const requestPendingDocuments = query<ProposalKey, PendingDocuments>('documentos/pendentes', {
  kinds: { listaDocumento: [{ codigoEstadoDocumento: Number }] },
});

/** A document that the customer can download. */
export interface DownloadDocument {
  numeroSequencialDocumento: number;
  nomeEspecieDocumento: string;
  textoDescricaoAgrupadorDocumento?: string;
}
export interface DownloadDocuments {
  listaDocumento?: DownloadDocument[];
  quantidadeTotalDocumento?: number;
  numeroDossieCredito: number;
}
export const requestDocumentsToDownload = query<ProposalKey, DownloadDocuments>('documentos/disponiveis');
export const requestDocumentFile = query<
  { numeroDossieCredito: number; numeroSequencialDocumento: number },
  { imagemBinarioDocumento?: string }
>('documentos/arquivo');

export const requestSendToAnalysis = change<ProposalKey>('documentos/enviar-analise');

// To send a document: find its type, get a protocol number, publish the file under that number, and add the number to the
// proposal.

export const requestRepository = query<
  Pick<PendingDocument, 'codigoEspecieDocumento'>,
  { listaOcorrencia?: { codigoTipoDocumentoEntregue: number }[] }
>('repositorio/consultar');
export const requestProtocol = query<{ codigoTipoDocumentoEntregue: number }, { numeroProtocoloVinculado: number }>(
  'repositorio/protocolo',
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
  'repositorio/publicar',
);
export const includeProtocolList = change<
  ProposalKey &
    Pick<PendingDocuments, 'numeroProtocoloAgrupador' | 'numeroDossieCredito'> &
    Pick<PendingDocument, 'codigoEspecieDocumento'> & { numeroProtocoloVinculado: number }
>('documentos/protocolos/incluir');
