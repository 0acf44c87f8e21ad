/*
 * Frame for the screen of a single note: loads it, shows its facts and offers the action its state
 * permits. The caller supplies the payments section as a function, which is called with the note
 * once it has loaded.
 */
import type { ReactNode } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { wordsOf } from '../failures';
import { findNote, type NoteAddress, type RuralNote } from '../findNote';
import { NotePage } from '../NotePage';
import { NoteAction } from './NoteAction';
import { noteFacts } from './noteFacts';

interface Props extends ScreenProps<NoteAddress> {
  /** The note's payments. */
  children(note: RuralNote): ReactNode;
}

/** A note with its payments, and what the customer can do with it. */
export function KnownNote({ navigation, route: { params }, children }: Props) {
  const { numeroLimiteOperacionalCliente, codigoContratoOperacao } = params;
  // Only the two address fields are passed on. findNote spreads its address over the bank's data
  // last, so any other route parameter would replace a field of the note.
  const query = useAnswer(findNote, { numeroLimiteOperacionalCliente, codigoContratoOperacao });
  useErrorAlert(query.error, wordsOf(query.error));
  return (
    <NotePage
      title={`Cédula ${codigoContratoOperacao}`}
      footer={query.data && <NoteAction note={query.data} navigation={navigation} />}
    >
      <Loaded query={query}>
        {(note) => (
          <>
            <Details details={noteFacts(note)} />
            {children(note)}
          </>
        )}
      </Loaded>
    </NotePage>
  );
}
