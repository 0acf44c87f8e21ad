/*
 * Lists the bank's reasons for refusing a company's proof of address, fetched by the protocol
 * number in the route, with a hint on what to send if there are none.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { getRefusalNotesList } from './operations';

export default function AddressRefusalNotesScreen({ route: { params } }: ScreenProps<{ protocolNumber: number }>) {
  const { protocolNumber } = params;
  // The parameter has to keep this name, because the request's path contains a placeholder called
  // protocolNumber.
  const query = useAnswer(getRefusalNotesList, { protocolNumber });
  return (
    <ScreenContainer header="Motivo da recusa">
      <Loaded
        query={query}
        listIn={({ listaOcorrencia }) => listaOcorrencia}
        empty={{ iconName: 'file-document', title: 'Nenhum motivo informado', text: 'Envie um comprovante recente e legível.' }}
      >
        {(_, notes) => notes.map(({ textoOcorrencia }) => <Note key={textoOcorrencia}>{textoOcorrencia}</Note>)}
      </Loaded>
    </ScreenContainer>
  );
}
