/*
 * Loads a pending signature, shows its figures, guarantees and documents, and lets the customer
 * sign or delete it. `loadSigning` supplies the data for both the page and `sign`, which asks
 * about the amount, signs, and then moves on to the result. A refused signature loads everything
 * again, so that the page shows the current state.
 */
import type { ScreenProps } from '@/core/navigation';
import { onlyCurrent, useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { DeletePendency, deletionUnless } from '@/journeys/pendencies/DeletePendency';
import { findSigned } from '@/journeys/pendencies/pendencies';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { type Figures, financedFigures, mainFigures } from '../shared/figures';
import { GuaranteeCards } from '../working-capital/GuaranteeCards';
import { isWanted } from '../working-capital/isWanted';
import { SOMETHING_WRONG } from './operations';
import { documentsToRead, loadSigning, type SigningParams, signDocuments } from './signing';

/** A pending signature for a credit proposal: its contract or additional documents. */
export default function CreditDocumentSigning({ navigation, route: { params } }: ScreenProps<SigningParams>) {
  const query = onlyCurrent(useAskedOnce(() => loadSigning(params)));
  // This failure is part of the loaded data, so the alert can appear while the rest of the page is
  // still shown.
  useErrorAlert(query.data?.failure, { text: SOMETHING_WRONG });
  // May be undefined, and then the header has no bin.
  const deletion = deletionUnless(query.error);

  async function sign(signing: Awaited<ReturnType<typeof loadSigning>>) {
    const { valorSolicitado } = signing.statement;
    // Without an amount, or with zero, there is no loan to confirm and signing goes straight on.
    // If the customer says no, nothing is signed.
    if (valorSolicitado && !(await isWanted({ valorSolicitado }))) return;
    const { numeroSequencialOperacaoPendente } = signing.subject;
    // The pending operation's number is enough both to look up whether it was signed and to open
    // the next screen.
    const issue = { numeroSequencialOperacaoPendente };
    const isDone = await signDocuments(signing, {
      lookUp: async () => (await findSigned(issue)).signed,
      // Perhaps somebody else has signed or deleted it meanwhile.
      onEnd: ({ kind }) => kind === 'refused' && void query.refetch(),
    });
    // Replaces this screen instead of covering it, so going back doesn't lead to a document that
    // is already signed. If signing isn't done, the customer stays here.
    if (isDone) navigation.replace('PendencySigned', issue);
  }

  // The amount is tested with a ternary because `0 && …` would leave a bare 0 among the views.
  // Without an amount, the headline and both lists of figures are left out, while guarantees,
  // notes and missing documents can still appear.
  return (
    <ReadAndAccept
      header={
        <NavbarHeader title="Assinar documentos" rightIconButtons={deletion && { iconProps: { name: 'bin' }, ...deletion }} />
      }
      query={query}
      documentsOf={(signing) => documentsToRead(signing, navigation)}
      onSign={(signing) => void sign(signing)}
    >
      {({ statement, guarantees, lacksGuarantees, requirement, missing, subject }) => (
        <>
          <DeletePendency issue={subject} effect="O crédito também é cancelado." navigation={navigation} />
          {statement.valorSolicitado ? (
            <>
              <AmountHead amount={inReais(statement.valorSolicitado)} text={statement.nomeLinhaCredito} />
              <Details details={mainFigures(statement as Figures)} />
              <Details title="O que é financiado" details={financedFigures(statement as Figures)} />
            </>
          ) : null}
          {guarantees && <GuaranteeCards guarantees={guarantees} />}
          {lacksGuarantees && <Note>Não foi possível consultar as garantias agora.</Note>}
          {requirement ? <Note>{requirement}</Note> : null}
          {missing.length > 0 && <Note>{`Ainda falta entregar: ${missing.map((each) => each.nomeDocumento).join(', ')}.`}</Note>}
        </>
      )}
    </ReadAndAccept>
  );
}
