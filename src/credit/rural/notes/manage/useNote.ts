/*
 * Loads a note by its address and alerts the customer to an error, while the caller still gets the
 * whole query.
 */
import { useAnswer } from '@/core/query';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { wordsOf } from '../failures';
import { findNote, type NoteAddress } from '../findNote';

export function useNote({ numeroLimiteOperacionalCliente, codigoContratoOperacao }: NoteAddress) {
  const query = useAnswer(findNote, { numeroLimiteOperacionalCliente, codigoContratoOperacao });
  useErrorAlert(query.error, wordsOf(query.error));
  return query;
}
