import { type Cents, Money, writeMoney } from '@/core/text';
import { ASEDocumentType, ASERequestType } from './kinds';
import type { SentDocument } from './operations';

/** A file with its type, date and value. */
export interface AssistanceDocument {
  id: string;
  object: { base64: string; type: ASEDocumentType; format?: string };
  /** "DD/MM/YYYY" */
  date: string;
  /** In cents. */
  value: Cents;
}

/** Why this document isn't enough for the amount that the employee asks for. */
export const estimateProblem = ({ object, value }: Pick<AssistanceDocument, 'object' | 'value'>, wanted: Cents) =>
  object.type === ASEDocumentType.Budget && value < wanted
    ? `O orçamento precisa chegar aos ${writeMoney(wanted)} que você pediu.`
    : undefined;

/** Replaces the document with the same id, or adds a new one. */
export const withDocument = (documents: AssistanceDocument[], changed: AssistanceDocument) =>
  documents.some(({ id }) => id === changed.id)
    ? documents.map((each) => (each.id === changed.id ? changed : each))
    : [...documents, changed];

export const getSumValueFromReceipts = (receipts: Pick<AssistanceDocument, 'value'>[]) =>
  Money.sum(receipts.map(({ value }) => value));

export const toSend = ({ object, date, value }: AssistanceDocument): SentDocument => ({
  conteudo: object.base64,
  dataEmissao: date,
  codigoTipoDocumento: object.type,
  valor: Money.reais(value),
  format: object.format ?? '',
});

/** The fields for the first document of a request: a cost estimate has a date and an amount, a prescription only a date. */
export function firstDocumentFieldsByType(type: ASERequestType, document?: Pick<AssistanceDocument, 'date' | 'value'>) {
  const isDental = type === ASERequestType.Dental;
  return {
    dataOrcamento: (isDental && document?.date) || '',
    dataLaudoMedico: (type === ASERequestType.Ophthalmological && document?.date) || '',
    valorOrcamento: isDental && document ? Money.reais(document.value) : 0,
  };
}

const names: Record<ASEDocumentType, string> = {
  [ASEDocumentType.Budget]: 'Orçamento',
  [ASEDocumentType.Prescription]: 'Receita médica',
  [ASEDocumentType.Receipt]: 'Comprovante',
};

/** The bank may know other types than those that customers send here. */
export const documentName = (type: ASEDocumentType): string => names[type] ?? 'Documento';
