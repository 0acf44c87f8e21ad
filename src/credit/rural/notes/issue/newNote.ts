import { Money } from '@/core/text';
import type { NoteDraft } from '../flow';
import type { ListedNote, NoteKey } from '../operations';

/** Used after a lost answer. Finds a new note with the same amount that wasn't there before the order. */
export function newNote(before: ListedNote[], now: ListedNote[], { valorContratoOperacao = 0 }: NoteDraft): NoteKey | undefined {
  const known = new Set(before.map(({ codigoContratoOperacao }) => codigoContratoOperacao));
  const amount = Money.cents(valorContratoOperacao);
  const found = now.find((note) => !known.has(note.codigoContratoOperacao) && Money.cents(note.valorContratoOperacao) === amount);
  return found && { codigoContratoOperacao: found.codigoContratoOperacao };
}
