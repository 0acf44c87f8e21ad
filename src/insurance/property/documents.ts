import type { Navigation } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { locatorOf, type PropertyDraft, quotationOf } from './draft';
import type { PropertyOperations } from './operations';

const planIn = (draft: PropertyDraft) => ({ nomeIdentificadorPlano: draft.plan?.id ?? '' });

/** The current state of the proposal, before it is sent. */
export const showProposal = ({ getDocumentQuotation }: PropertyOperations, draft: PropertyDraft, navigation: Navigation) =>
  showDocument(
    async () => (await getDocumentQuotation({ ...locatorOf(draft), ...planIn(draft) })).textoConteudo,
    { fileName: 'proposta.pdf' },
    navigation,
  );

/** Only a new insurance names the file with its terms. For a renewal, the plan identifies them. */
export const openClauses = ({ getPdfClause }: PropertyOperations, draft: PropertyDraft, navigation: Navigation) =>
  showDocument(
    async () => {
      const clause = { nomeIdentificadorArquivoProdutoClausula: quotationOf(draft).idProductClause };
      return (await getPdfClause({ ...planIn(draft), ...clause })).textoConteudo;
    },
    { fileName: 'condicoes-gerais.pdf' },
    navigation,
  );
