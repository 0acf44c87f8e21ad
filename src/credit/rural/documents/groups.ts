import type { IconPropsType } from '@/design-system/components/icon/Icon';
import type { DownloadDocuments, PendingDocument, PendingDocuments } from './operations';

interface DocumentGroup {
  title: string;
  /** Without them, the group contains the documents in all states that no other group has. */
  codes?: number[];
  /** Shown below each name. The bank's reason for returning a document is on the screen where it's sent again. */
  text?: string;
  /** The customer can send the document, or send it again. */
  isOpen?: boolean;
}

const TO_SEND = 1;
const IN_ANALYSIS = 3;
const RETURNED = 4;
/** The bank doesn't always give a reason. */
export const isReturned = ({ codigoEstadoDocumento }: PendingDocument) => codigoEstadoDocumento === RETURNED;

/** Grouped by the state that the bank sends. */
export const documentGroups: DocumentGroup[] = [
  { title: 'Documentos devolvidos', codes: [RETURNED], text: 'Imagem não validada, encaminhe novamente.', isOpen: true },
  { title: 'Documentos para enviar', codes: [TO_SEND, 2], isOpen: true },
  { title: 'Em análise', codes: [IN_ANALYSIS], text: 'Aguarde, a imagem está sendo validada.' },
  { title: 'Validados', codes: [5] },
  // The customer may have to send these, too. If not, the bank refuses them.
  { title: 'Outros documentos', isOpen: true },
];
const grouped = documentGroups.flatMap(({ codes = [] }) => codes);

const icons: Record<number, IconPropsType | undefined> = {
  2: { name: 'file-document' },
  [IN_ANALYSIS]: { name: 'alarm-clock', status: 'warning' },
  [RETURNED]: { name: 'close', status: 'critical' },
  5: { name: 'check', status: 'success' },
};
export const iconOfState = (code: number) => icons[code];

export const documentsIn = ({ codes }: DocumentGroup, { listaDocumento = [] }: PendingDocuments): PendingDocument[] =>
  listaDocumento.filter(({ codigoEstadoDocumento: state }) => (codes ? codes.includes(state) : !grouped.includes(state)));

/** Whether the bank is still looking at a document. */
export const isWaiting = ({ listaDocumento = [] }: PendingDocuments) =>
  listaDocumento.some(({ codigoEstadoDocumento }) => codigoEstadoDocumento === IN_ANALYSIS);

const totalOf = (pending: PendingDocuments, download?: DownloadDocuments) =>
  Number(pending.quantidadeTotalDocumento) + Number(download?.quantidadeTotalDocumento ?? 0);

/** Whether the customer still has to send anything for analysis. */
export function shouldDisplayFooter(pending: PendingDocuments, download?: DownloadDocuments): boolean {
  const count = (code: number) => documentsIn({ title: '', codes: [code] }, pending).length;
  const sizes = [count(IN_ANALYSIS), count(5), download?.listaDocumento?.length ?? 0];
  return ![...sizes, sizes[0] + sizes[1] + sizes[2]].includes(totalOf(pending, download));
}
