/*
 * Lists the company's power documents with their expiry dates and marks those that need renewal.
 * Whether one is due comes from the bank's flag through isDue, not from comparing the date with
 * today. One due document is enough to show the note about renewing at the branch.
 */
import { useAnswer } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { getArticleList, isDue } from './operations';

/** Documents that show who may act for the company. */
export default function PowerDocumentsScreen() {
  const query = useAnswer(getArticleList);
  // Documents have no number of their own, so name and date together form the key; two powers of
  // attorney with different dates stay apart. A date such as "30.06.2024" is shown as
  // "30/06/2024", and a document without one gets no description.
  return (
    <ScreenContainer header="Documentos de poderes">
      <Loaded
        query={query}
        empty={{ iconName: 'file-document', title: 'Nenhum documento', text: 'Contratos e procurações aparecem aqui.' }}
      >
        {(documents) => (
          <>
            <CardRows>
              {documents.map((each) => (
                <SimpleLine
                  key={`${each.nomeDocumento} ${each.dataValidade}`}
                  label={each.nomeDocumento}
                  prefixIconProps={{ name: 'file-document' }}
                  description={each.dataValidade && `Vale até ${each.dataValidade.replaceAll('.', '/')}`}
                  errorMessage={isDue(each) ? 'Precisa de renovação' : undefined}
                />
              ))}
            </CardRows>
            {documents.some(isDue) && <Note>Para renovar, entregue a nova versão do documento na sua agência.</Note>}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
