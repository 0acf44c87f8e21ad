import type { ProposalKey } from '../records';
import { change, query } from '../requests';

/** What the bank asks for. */
export interface PendingDocument {
  codigoEspecieDocumento: number;
  nomeEspecieDocumento: string;
  /** See `documentGroups`. */
  codigoEstadoDocumento: number;
  /** Why the bank has returned it. */
  textoMotivoDevolucao?: string;
}
export interface PendingDocuments {
  listaDocumento?: PendingDocument[];
  quantidadeTotalDocumento: number;
  quantidadeDocumentoEnviar: number;
  quantidadeDocumentoRejeitado: number;
  numeroProtocoloAgrupador: number;
  numeroDossieCredito: number;
}
export const requestPendingDocuments = query<ProposalKey, PendingDocuments>('documentos/pendentes');

/** What the customer can keep. */
export interface DownloadDocument {
  numeroSequencialDocumento: number;
  nomeEspecieDocumento: string;
  textoDescricaoAgrupadorDocumento?: string;
}
export interface DownloadDocuments {
  listaDocumento?: DownloadDocument[];
  quantidadeTotalDocumento: number;
  numeroDossieCredito: number;
}
export const requestDocumentsToDownload = query<ProposalKey, DownloadDocuments>('documentos/disponiveis');
export const requestDocumentFile = query<
  { numeroDossieCredito: number; numeroSequencialDocumento: number },
  { imagemBinarioDocumento?: string }
>('documentos/arquivo');

export const requestSendToAnalysis = change<ProposalKey>('documentos/enviar-analise');

// A document goes to the bank's repository under a protocol of its own, which then joins those of the proposal.

export const requestRepository = query<
  Pick<PendingDocument, 'codigoEspecieDocumento'>,
  { listaOcorrencia?: { codigoTipoDocumentoEntregue: number }[] }
>('repositorio/consultar');
export const requestProtocol = query<{ codigoTipoDocumentoEntregue: number }, { numeroProtocoloVinculado: number }>(
  'repositorio/protocolo',
);

/** Contents are in Base64, and their sizes in bytes. */
export interface FileRecord {
  numeroBinarioFrenteArquivo?: string;
  numeroTamanhoArquivoFrente?: number;
  numeroBinarioFundoArquivo?: string;
  numeroTamanhoArquivoFundo?: number;
}
/** Under the same protocol a file takes the place of the one before. */
export const requestPublishFile = change<FileRecord & { numeroProtocoloIdentificadorDocumentoDigital: number }>(
  'repositorio/publicar',
);
export const includeProtocolList = change<
  ProposalKey & { numeroProtocoloAgrupador: number; codigoEspecieDocumento: number; numeroProtocoloVinculado: number }
>('documentos/protocolos/incluir');
