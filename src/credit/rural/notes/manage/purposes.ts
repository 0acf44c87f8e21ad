import { NoteState } from '../codes';
import type { ListedNote } from '../operations';

/** Why the customer looks at the notes. */
export type Purpose = 'follow' | 'settle' | 'cancel';

/** The states in which a note serves the purpose. Without any, all do. */
const states: Partial<Record<Purpose, string[]>> = { settle: [NoteState.RELEASED], cancel: [NoteState.ISSUED] };

export const notesFor = (purpose: Purpose, notes: ListedNote[]) =>
  notes.filter(({ textoEstadoCedula }) => states[purpose]?.includes(textoEstadoCedula) ?? true);

export const purposeTexts: Record<Purpose, { title: string; empty: string }> = {
  follow: { title: 'Suas cédulas', empty: 'Você ainda não emitiu nenhuma cédula' },
  settle: { title: 'Qual cédula você quer liquidar?', empty: 'Nenhuma cédula para liquidar' },
  cancel: { title: 'Qual cédula você quer cancelar?', empty: 'Nenhuma cédula pode ser cancelada' },
};
