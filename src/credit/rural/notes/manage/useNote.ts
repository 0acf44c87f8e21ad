import { useAnswer } from '@/core/query';
import { type ErrorSheet, useErrorSheet } from '../failures';
import { findNote, type NoteAddress } from '../findNote';

export function useNote({ numeroLimiteOperacionalCliente, codigoContratoOperacao }: NoteAddress, sheet: ErrorSheet) {
  const query = useAnswer(findNote, { numeroLimiteOperacionalCliente, codigoContratoOperacao });
  useErrorSheet(sheet, query);
  return query;
}
