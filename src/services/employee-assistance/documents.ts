import { Money } from '@/core/text';
import { ASEDocumentType, ASERequestType } from './kinds';
import type { SentDocument } from './operations';

/** A file with what it proves. */
export interface AssistanceDocument {
  id: string;
  object: { base64: string; type: ASEDocumentType; format?: string };
  /** "DD/MM/YYYY" */
  date: string;
  /** In cents. */
  value: number;
}

/** One that is already there keeps its place, and takes the new file, date and value. */
export const withDocument = (documents: AssistanceDocument[], changed: AssistanceDocument) =>
  documents.some(({ id }) => id === changed.id)
    ? documents.map((each) => (each.id === changed.id ? changed : each))
    : [...documents, changed];

export const getSumValueFromReceipts = (receipts: Pick<AssistanceDocument, 'value'>[]) =>
  receipts.reduce((sum, { value }) => sum + value, 0);

const removeLineBreaker = (text: string) => text.replace(/[\r\n]/g, '');

export const toSend = ({ object, date, value }: AssistanceDocument): SentDocument => ({
  conteudo: removeLineBreaker(object.base64),
  dataEmissao: date,
  codigoTipoDocumento: object.type,
  valor: value / 100,
  format: object.format ?? '',
});

/** What a new request says of its first document: a budget has an amount, a prescription only its day. */
export function firstDocumentFieldsByType(type: ASERequestType, document?: Pick<AssistanceDocument, 'date' | 'value'>) {
  const isDental = type === ASERequestType.Dental;
  return {
    dataOrcamento: (isDental && document?.date) || '',
    dataLaudoMedico: (type === ASERequestType.Ophthalmological && document?.date) || '',
    valorOrcamento: isDental && document ? Money.reais(document.value) : 0,
  };
}

export const documentNames: Record<ASEDocumentType, string> = {
  [ASEDocumentType.Budget]: 'Orçamento',
  [ASEDocumentType.Prescription]: 'Receita médica',
  [ASEDocumentType.Receipt]: 'Comprovante',
};
