/*
 * Holds two upload steps drawn by the same page, one for the purchase documents and one for the
 * proof of the entrance. Each works on its own list in the draft, and useFiles supplies the page
 * with that list and the ways to change it and move on.
 */
import { writeMoney } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { DocumentsPage } from '../documents/DocumentsPage';
import { type Draft, supplierFlow } from '../flow';
import { descriptionsFor } from '../purposes';

/**
 * The name selects the list that is both read and written. An update starts from an empty list if
 * the draft has none under this id.
 */
function useFiles(props: FlowProps, name: 'files' | 'receipts') {
  const { id, draft, change, next } = useFlow(supplierFlow, props);
  const { navigation } = props;
  return {
    draft,
    navigation,
    files: draft[name],
    // The preview calls this later, so it must use the current list of files.
    onChange: (update: (files: Draft[typeof name]) => Draft[typeof name]) =>
      change({ [name]: update(supplierFlow.drafts.getState()[id]?.[name] ?? []) }),
    // Nothing is handed to next, as onChange has already put the files in the draft.
    onSent: () => next(),
  };
}

export default function CreditLetterSendDocuments(props: FlowProps) {
  const { draft, ...page } = useFiles(props, 'files');
  return (
    <DocumentsPage
      {...page}
      heading={draft.purpose.nomeTipoPagamento}
      title="Envie os documentos da compra"
      descriptions={descriptionsFor(draft.purpose.codigoTipoPagamento)}
    />
  );
}

export function CreditLetterSendTypeDocuments(props: FlowProps) {
  const { draft, ...page } = useFiles(props, 'receipts');
  const entrance = writeMoney(draft.entrance);
  return (
    <DocumentsPage
      {...page}
      heading={draft.purpose.nomeTipoPagamento}
      title="Envie o comprovante da entrada"
      descriptions={[`O recibo do vendedor ou o comprovante do pagamento de ${entrance}.`]}
    />
  );
}
