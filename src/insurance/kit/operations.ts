/*
 * Requests documents and the customer's tax number, and turns the answers into the shapes that the
 * screens use. Both document requests share one reader, so callers get the same result whichever
 * system answered. Missing content or a missing registration becomes a `KovError` here, and
 * callers needn't check for it.
 */
import { KovError } from '@/core/errors';
import { customerRegistry, formSystem, policySystem } from './systems';
import { padTaxNumber } from './texts';

interface Attachment {
  conteudo?: string;
  tipoConteudo?: string;
  mimetype?: string;
  nome?: string;
}

interface DocumentAnswer extends Attachment {
  anexo?: Attachment;
}

/** With `tipo`, this identifies a document of a proposal, otherwise a form. */
export type DocumentQuery = { tipo?: string; [more: string]: unknown };

export function adaptDocumentContent({ anexo, ...own }: DocumentAnswer) {
  // `own` is spread last, so its fields override those of `anexo`. This goes by key: a field that
  // is present in `own` wins even if its value is null. Spreading a missing `anexo` adds nothing.
  const { conteudo, tipoConteudo, mimetype, nome } = { ...anexo, ...own };
  if (!conteudo) throw new KovError('O documento ainda não está disponível.');
  return { resource: conteudo, documentType: tipoConteudo, mimetype, fileName: nome };
}

type InsuranceDocument = ReturnType<typeof adaptDocumentContent>;
const asDocument = { read: adaptDocumentContent };

export const downloadProposalDocument = policySystem.get<DocumentQuery, InsuranceDocument, DocumentAnswer>(
  'v1/proposta/documentos/download',
  asDocument,
);
export const downloadForm = formSystem.get<DocumentQuery, InsuranceDocument, DocumentAnswer>(
  'v1/download-formulario/buscar',
  asDocument,
);

/**
 * An empty `tipo` counts as missing and leads to the form system. The query is passed on whole in
 * both cases.
 */
export const downloadInsuranceDocument = ({ data }: { data: DocumentQuery }) =>
  data.tipo ? downloadProposalDocument(data) : downloadForm(data);

/** The CPF or CNPJ in the registration of the customer with this number. */
export const getClientTaxNumber = customerRegistry.get<{ key: string }, string, { cpfCgc?: number }>('v1/dadosbasicos/{key}', {
  // The registry sends a number, which can't hold leading zeros. `padTaxNumber` restores them, so
  // 191 becomes "00000000191".
  read({ cpfCgc }) {
    if (!cpfCgc) throw new KovError('Não encontramos o seu cadastro.', { nothingDone: true });
    return padTaxNumber(cpfCgc);
  },
});
