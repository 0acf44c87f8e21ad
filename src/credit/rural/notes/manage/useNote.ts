import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { FAILURE } from '../../requests';
import { type ErrorSheet, useErrorSheet } from '../failures';
import { type ConsultedNote, consultarCPR, type NoteKey } from '../operations';

async function consult(key: NoteKey): Promise<ConsultedNote> {
  const note = await consultarCPR(key);
  if (!note.codigoContratoOperacao) throw new KovError(FAILURE);
  return note as ConsultedNote;
}

export function useNote({ codigoContratoOperacao }: NoteKey, sheet: ErrorSheet) {
  const query = useAnswer(consult, { codigoContratoOperacao });
  useErrorSheet(sheet, query);
  return query;
}
