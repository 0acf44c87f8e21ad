import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { showNewBalance } from '@/journeys/balances/showNewBalance';
import { showDocument } from '@/journeys/documents/showDocument';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { type DocumentToRead, ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { type Figures, mainFigures } from '../shared/figures';
import { formatNumberToCurrency } from '../shared/format';
import { fetchDocument, loadSigning, type Signing, type SigningParams, signDocuments } from './signing';

interface Props {
  navigation: Navigation;
  route: { params: SigningParams };
}

/** A pendency of a credit proposal: its contract, or further documents of it. */
export default function CreditDocumentSigning({ navigation, route: { params } }: Props) {
  const queryKey = ['credit signing', params.operationType, params.numeroProposta];
  const query = useQuery({ queryKey, queryFn: () => loadSigning(params), gcTime: 0 }, queryClient);

  // One that the dossier lacks can't be opened, and so keeps the signature locked.
  const documentsOf = (signing: Signing): DocumentToRead[] =>
    signing.documents.map(({ numeroSequencialDocumento, nomeDocumento, file }) => ({
      id: `${numeroSequencialDocumento}/${file?.numeroVersaoDocumento}`,
      name: nomeDocumento,
      open: () =>
        showDocument(async () => file && fetchDocument(signing, file), { fileName: `${nomeDocumento}.pdf` }, navigation),
    }));

  async function sign(signing: Signing) {
    if (!(await signDocuments(signing))) return;
    navigation.goBack();
    void queryClient.invalidateQueries({ predicate: (other) => other.queryKey[0] !== queryKey[0] });
    showNewBalance();
  }

  return (
    <ReadAndAccept
      header={<NavbarHeader title="Assinar documentos" />}
      query={query}
      documentsOf={documentsOf}
      onSign={(signing) => void sign(signing)}
    >
      {({ statement, requirement, missing }) => (
        <>
          {statement.valorSolicitado ? (
            <>
              <AmountHead amount={formatNumberToCurrency(statement.valorSolicitado)} text={statement.nomeLinhaCredito} />
              <Details details={mainFigures(statement as Figures)} />
            </>
          ) : null}
          {requirement ? <Note>{requirement}</Note> : null}
          {missing.length > 0 && <Note>{`Ainda falta entregar: ${missing.map((each) => each.nomeDocumento).join(', ')}.`}</Note>}
        </>
      )}
    </ReadAndAccept>
  );
}
