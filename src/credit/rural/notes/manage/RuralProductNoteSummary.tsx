import type { ScreenProps } from '@/core/navigation';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import type { NoteAddress } from '../findNote';
import { NotePage } from '../NotePage';
import { NoteAction } from './NoteAction';
import { noteFacts } from './noteFacts';
import { SinglePayment } from './SinglePayment';
import { useNote } from './useNote';

/** A note that is repaid in full on its due date. */
export default function RuralProductNoteSummary({ navigation, route }: ScreenProps<NoteAddress>) {
  const query = useNote(route.params);
  return (
    <NotePage
      title={`Cédula ${route.params.codigoContratoOperacao}`}
      footer={query.data && <NoteAction note={query.data} navigation={navigation} />}
    >
      <Loaded query={query}>
        {(note) => (
          <>
            <Details details={noteFacts(note)} />
            <SinglePayment note={note} />
          </>
        )}
      </Loaded>
    </NotePage>
  );
}
