import { gateway } from '@/core/request';
import { record } from '../record';

const imb = gateway('imb');

export const documentStates = { TO_SEND: 1, WAITING: 2, WRONG: 3, OK: 4 } as const;

export const DocumentItem = record({
  id: ['id', ''],
  statusCode: ['codigoSituacao', 0],
  docName: ['nomeDocumento', ''],
  /** The reason why the bank has returned the document. */
  reason: ['textoMotivo', ''],
});
export type DocumentItem = ReturnType<typeof DocumentItem>;
type DocumentEntry = NonNullable<Parameters<typeof DocumentItem>[0]>;

const DocumentSection = record({ title: ['nomeGrupo', ''], data: ['documentos', [] as DocumentEntry[]] });
type SectionEntry = NonNullable<Parameters<typeof DocumentSection>[0]>;

export interface DocumentSection {
  title: string;
  data: DocumentItem[];
}
export const getProposalDocuments = imb.post<
  { numeroProposta: string },
  DocumentSection[],
  { gruposDocumentos?: SectionEntry[] }
>('v1/propostas/documentos/listar', {
  read: ({ gruposDocumentos = [] }) =>
    gruposDocumentos.map(DocumentSection).map(({ title, data }) => ({ title, data: data.map(DocumentItem) })),
});

interface Upload {
  numeroProposta: string;
  id: string;
  nomeDocumento: string;
  mime: 'PDF' | 'JPG';
  /** In Base64. */
  conteudo: string;
}
export const uploadDocument = imb.post<Upload>('v1/propostas/documentos/enviar', {
  mayBeEmpty: true,
});
