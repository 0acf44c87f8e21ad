/*
 * Shows the terms of the extension, has the customer read them and takes the signature. The draft
 * is reduced to a selection, and that same selection loads the terms, confirms the extension and
 * looks it up if the answer is lost. Whether there is an authorisation term decides both how many
 * documents must be read and whether `extend` has to authorise electronic signatures first.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { showDocument } from '@/journeys/documents/showDocument';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { type DocumentToRead, ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { EXTENSION } from './ExtensionPage';
import { extend, findExtended } from './extend';
import { extensionFlow, selectionOf } from './flow';
import { loadTerms, type Terms } from './terms';

/** The terms of the extension, and the signature. */
export default function StretchableOperationScene(props: FlowProps) {
  const { navigation } = props;
  const { draft, finish } = useFlow(extensionFlow, props);
  const { operation, unit, product } = draft;
  const selection = selectionOf(draft);
  const query = useAnswer(loadTerms, selection);
  // Closing the alert leaves the scene, because without terms there is nothing to sign. The error
  // is taken out of the query below so that it isn't shown a second time.
  useErrorAlert(query.error, { leave: navigation.goBack });

  // Customers who have already authorised electronic signatures get one document, the others two.
  function documentsOf({ stretchableTerm, authorizationTerm }: Terms): DocumentToRead[] {
    const document = (name: string, content: string, opensAtOnce = false) => ({
      id: name,
      name,
      opensAtOnce,
      // The name serves as title, identifier and file name, so the two names must differ.
      open: () => showDocument(content, { fileName: `${name}.pdf` }, navigation),
    });
    const term = document('Termo de prorrogação', stretchableTerm);
    // Only the authorisation opens by itself; the customer has to open the extension term.
    return authorizationTerm ? [term, document('Autorização de assinatura eletrônica', authorizationTerm, true)] : [term];
  }

  // Takes the terms that were on screen, so the authorisation follows what the customer has read.
  async function confirm({ authorizationTerm }: Terms) {
    const done = await sign({
      title: `Prorrogar a operação ${selection.numeroUnicoOperacao}`,
      length: 6,
      // The bank extends each operation only once.
      repeatable: true,
      // A missing authorisation term means that signatures are already authorised, and `extend`
      // then goes straight to the confirmation.
      send: (password) => extend(selection, authorizationTerm === undefined, password),
      // Finds the operation only if the bank marks it as extended, so a confirmation that never
      // arrived isn't taken for a success.
      lookUp: () => findExtended(selection),
    });
    // The new due date comes from the confirmation or from the operation that was looked up; both
    // carry this field.
    if (done) finish('ContractCompleted', {}, { parcelDueDate: done.answer.dataVencimentoParcela });
  }

  return (
    <ReadAndAccept
      header={EXTENSION}
      // The alert says why there are none.
      query={{ ...query, error: null }}
      documentsOf={documentsOf}
      signLabel="Prorrogar operação"
      onSign={(terms) => void confirm(terms)}
    >
      {() => (
        <Details
          title="Sua prorrogação"
          details={[
            ...fact('Operação', operation?.textoDescricaoItem),
            ...fact('Valor', inReais(operation?.valorOperacao)),
            ...fact('Vencimento atual', withSlashes(operation?.dataVencimentoParcela)),
            ...fact('Produto em garantia', product?.nomeEspecieGarantia),
            ...fact('Valor do produto', inReais(Number(product?.valorTotalProduto))),
            ...fact('Guardado em', unit?.textoDescricaoLocalizacao),
          ]}
        />
      )}
    </ReadAndAccept>
  );
}
