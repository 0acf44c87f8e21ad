/*
 * Decides which notes suit what the customer wants to do, and holds the matching texts. One table
 * of rules by purpose serves both single states and whole lists.
 */
import { NoteState } from '../codes';
import type { ListedNote } from '../operations';

/** What the customer wants to do with the notes. */
export type Purpose = 'follow' | 'settle' | 'cancel';

/** Before the money arrives, a note can have other states than the known ones. */
const notCancellable: string[] = [NoteState.RELEASED, NoteState.SETTLED, NoteState.CANCELLED];

/**
 * Settling names the one state it needs, while cancelling names the states that rule it out. So an
 * unknown state such as "EM ANÁLISE" can be cancelled but not settled.
 */
export const isPossible: Record<Purpose, (state: string) => boolean> = {
  follow: () => true,
  settle: (state) => state === NoteState.RELEASED,
  cancel: (state) => !notCancellable.includes(state),
};

/**
 * Keeps the order of the notes, and their full type for callers with more fields.
 */
export const notesFor = <Note extends ListedNote>(purpose: Purpose, notes: Note[]) =>
  notes.filter(({ textoEstadoCedula }) => isPossible[purpose](textoEstadoCedula));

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
