/*
 * Opens the insurer's proposal and general conditions as documents. Each function hands
 * `showDocument` a callback that makes the request, so the draft is read, and must hold the
 * quotation, when that callback runs.
 */
import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { locatorOf, type QuotationDraft, quotationOf } from './draft';
import type { QuotationOperations } from './operations';

/** The current state of the proposal, before it is sent. */
export const showProposal = ({ getDocumentQuotation }: QuotationOperations, draft: QuotationDraft, navigation: Navigation) =>
  showDocument(
    async () => (await getDocumentQuotation({ ...locatorOf(draft), nomeIdentificadorPlano: draft.plan?.id ?? '' })).textoConteudo,
    { fileName: 'proposta.pdf' },
    navigation,
  );

/**
 * Needs just the clause id from the quotation, so it doesn't depend on a chosen plan.
 */
export const openClauses = ({ getPdfClause }: QuotationOperations, draft: QuotationDraft, navigation: Navigation) =>
  showDocument(
    async () =>
      (await getPdfClause({ nomeIdentificadorArquivoProdutoClausula: quotationOf(draft).idProductClause })).textoConteudo,
    { fileName: 'condicoes-gerais.pdf' },
    navigation,
  );
