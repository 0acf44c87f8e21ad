import { KovError } from '@/core/errors';
import { FAILURE } from '../../requests';
import type { ErrorSheet } from '../failures';
import { type ConsultedNote, consultarCPR, type NoteKey } from '../operations';
import { useNoteQuery } from '../queries';

async function consult(key: NoteKey): Promise<ConsultedNote> {
  const note = await consultarCPR(key);
  if (!note.codigoContratoOperacao) throw new KovError(FAILURE);
  return note as ConsultedNote;
}

export const useNote = ({ codigoContratoOperacao }: NoteKey, sheet: ErrorSheet) =>
  useNoteQuery(['note', codigoContratoOperacao], () => consult({ codigoContratoOperacao }), sheet);
