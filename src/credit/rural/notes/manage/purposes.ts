import { NoteState } from '../codes';
import type { ListedNote } from '../operations';

/** What the customer wants to do with the notes. */
export type Purpose = 'follow' | 'settle' | 'cancel';

/** The states in which this is possible. Defaults to all. */
const states: Partial<Record<Purpose, string[]>> = { settle: [NoteState.RELEASED], cancel: [NoteState.ISSUED] };

export const notesFor = (purpose: Purpose, notes: ListedNote[]) =>
  notes.filter(({ textoEstadoCedula }) => states[purpose]?.includes(textoEstadoCedula) ?? true);

export const purposeTexts: Record<Purpose, { title: string; empty: { title: string; text: string } }> = {
  follow: {
    title: 'Suas cédulas',
    empty: { title: 'Você ainda não emitiu nenhuma cédula', text: 'Emita a primeira e receba hoje pelo que vai colher.' },
  },
  settle: {
    title: 'Qual cédula você quer liquidar?',
    empty: { title: 'Nenhuma cédula para liquidar', text: 'As cédulas aparecem aqui depois que você recebe o dinheiro.' },
  },
  cancel: {
    title: 'Qual cédula você quer cancelar?',
    empty: {
      title: 'Nenhuma cédula pode ser cancelada',
      text: 'Depois que você recebe o dinheiro, a cédula só pode ser liquidada.',
    },
  },
};
