import { Money } from '@/core/text';
import type { NoteDraft } from '../flow';
import type { ListedNote, NoteKey } from '../operations';

/** Used after a lost answer. Finds a new note that wasn't there before the order. Its amount must be the same. */
export function newNote(before: ListedNote[], now: ListedNote[], { valorContratoOperacao = 0 }: NoteDraft): NoteKey | undefined {
  const known = new Set(before.map(({ codigoContratoOperacao }) => codigoContratoOperacao));
  const amount = Money.cents(valorContratoOperacao);
  const found = now.find(
    ({ codigoContratoOperacao, valorContratoOperacao: listed }) =>
      !known.has(codigoContratoOperacao) && Money.cents(listed) === amount,
  );
  return found && { codigoContratoOperacao: found.codigoContratoOperacao };
}
