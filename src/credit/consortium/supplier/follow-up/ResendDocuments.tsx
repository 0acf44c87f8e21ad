/*
 * Collects new documents for a payment whose documents were returned. `DocumentsPage` first sends
 * the files, which puts the bank's numbers into the store, and then calls `hand`, which attaches
 * those numbers to the payment. The files are dropped only after that has succeeded.
 */
import { scopedStore } from '@/core/state';
import { order } from '@/journeys/order/order';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../../shared/CreditPage';
import type { ConsortiumProps } from '../../navigation';
import type { AttachedFile, ChangeFiles } from '../documents/attachments';
import { DocumentsPage } from '../documents/DocumentsPage';
import { resendDocuments } from '../operations';
import { descriptionsFor } from '../purposes';
import { findPayment, type PaymentKey, usePayment } from './payments';

/** The chosen files by the number of their payment. They are kept while the customer uses other parts of the app. */
const useFiles = scopedStore<Record<number, AttachedFile[] | undefined>>('session', () => ({}));

export default function CreditLetterResendDocuments({ navigation, route }: ConsortiumProps<PaymentKey>) {
  const key = route.params.customParam;
  const { numeroSolicitacao } = key;
  const query = usePayment(key);
  // Follows the store, so that the page shows each added file and each number.
  const files = useFiles((all) => all[numeroSolicitacao]) ?? [];
  const heading = `Pagamento ${numeroSolicitacao}`;

  // Reads the store at the time of the call. `hand` runs after the upload, when `files` from the
  // earlier render still lacks the new numbers.
  const filesNow = () => useFiles.getState()[numeroSolicitacao] ?? [];
  const change: ChangeFiles = (update) => useFiles.setState({ [numeroSolicitacao]: update(filesNow()) });

  async function hand() {
    // Files without a number contribute nothing, because `flatMap` flattens the empty array away.
    const listaDocumento = filesNow().flatMap(({ numeroDocumento }) => numeroDocumento ?? []);
    const done = await order<object>({
      repeatable: true,
      send: () => resendDocuments({ numeroSolicitacao, listaDocumento }),
      async lookUp() {
        const now = await findPayment(numeroSolicitacao);
        // The resend counts as received only if the payment lists every number sent. With 3101 and
        // 3102 sent, a payment that lists only 3101 gives undefined.
        return listaDocumento.every((document) => now.listaDocumento.includes(document)) ? now : undefined;
      },
    });
    // The files stay in the store, so the customer can try again without choosing them anew.
    if (!done) return;
    useFiles.setState({ [numeroSolicitacao]: undefined });
    navigation.goBack();
  }

  return query.data ? (
    <DocumentsPage
      navigation={navigation}
      heading={heading}
      title="Envie os documentos de novo"
      descriptions={descriptionsFor(query.data.codigoTipoPagamento)}
      reason={query.data.textoMotivo}
      files={files}
      onChange={change}
      onSent={hand}
    />
  ) : (
    <CreditPage heading={heading}>
      <Loaded query={query}>{() => null}</Loaded>
    </CreditPage>
  );
}
