/*
 * Lists the customer's notes for one purpose: following, settling or cancelling. All notes under
 * the operational limit are loaded, and notesFor then picks those that suit the purpose, which
 * also decides the title and the empty text. Tapping a note opens its settlement or its own
 * screen.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { NoteType } from '../codes';
import { wordsOf } from '../failures';
import { type NoteAddress, notesOfLimit } from '../findNote';
import { NotePage } from '../NotePage';
import { consultarLimiteOperacional, type ListedNote } from '../operations';
import { openSettlement } from './openSettlement';
import { notesFor, type Purpose, purposeTexts } from './purposes';

/**
 * The requests run one after the other because the list needs the limit's number from the first
 * answer. That number is then added to each note, since opening a note later requires it as part
 * of the address. If the bank gives no number, 0 is used for both.
 */
async function findNotes() {
  const { numeroLimiteOperacionalCliente = 0 } = await consultarLimiteOperacional();
  const listed = await notesOfLimit({ numeroLimiteOperacionalCliente });
  return listed.map((note) => ({ ...note, numeroLimiteOperacionalCliente }));
}

export default function RuralProductNoteList({ navigation, route }: ScreenProps<{ purpose: Purpose }>) {
  const { purpose } = route.params;
  const query = useAnswer(findNotes);
  useErrorAlert(query.error, wordsOf(query.error));
  const { title, empty } = purposeTexts[purpose];

  function open(note: ListedNote & NoteAddress) {
    // Settling skips the note's own screen. Following and cancelling both open that screen, chosen
    // by the type of note.
    if (purpose === 'settle') return void openSettlement(note, navigation);
    const { numeroLimiteOperacionalCliente, codigoContratoOperacao, codigoTipoCedula } = note;
    navigation.navigate(codigoTipoCedula === NoteType.INSTALMENTS ? 'RuralProductNoteDetail' : 'RuralProductNoteSummary', {
      numeroLimiteOperacionalCliente,
      codigoContratoOperacao,
    });
  }

  // Stays undefined until the data arrives, which keeps loading distinct from an empty list.
  const notes = query.data && notesFor(purpose, query.data);
  const issue = { label: 'Emitir cédula', onPress: () => navigation.navigate('RuralProductNoteFirstStep') };
  // The title is dropped only for a loaded list without notes; during loading the length is
  // undefined, so the title remains. LoadedRows gets the filtered notes in place of the query's
  // own data, so a customer who has notes, but none for this purpose, also sees the empty state.
  // Only the 'follow' purpose offers issuing a note there.
  return (
    <NotePage title={notes?.length === 0 ? undefined : title}>
      <LoadedRows
        query={{ ...query, data: notes }}
        empty={{ iconName: 'file-document', ...empty, action: purpose === 'follow' ? issue : undefined }}
      >
        {(note) => (
          <NavigationLine
            key={note.codigoContratoOperacao}
            label={`Cédula ${note.codigoContratoOperacao}`}
            description={`${note.nomeMercadoria} · ${sentenceCase(note.textoEstadoCedula)}`}
            value={inReais(note.valorContratoOperacao)}
            onPress={() => open(note)}
          />
        )}
      </LoadedRows>
    </NotePage>
  );
}
