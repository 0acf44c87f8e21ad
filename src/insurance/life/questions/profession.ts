/*
 * Offers the insurer's professions as a single list question and reads the chosen code back from
 * the draft.
 */
import type { QuestionPage } from '../../quote/questions/questions';
import type { LifeDraft } from '../draft';
import { listProfessions } from '../operations';

/**
 * The page stores the answer under this id and professionOf reads it there, so both must use it.
 */
const PROFESSION = 'profession';

export async function professionPages(): Promise<QuestionPage[]> {
  const { listaProfissao } = await listProfessions();
  const options = listaProfissao.map(({ codigoProfissao, textoProfissao }) => ({
    id: String(codigoProfissao),
    label: textoProfissao,
  }));
  return [{ title: 'Qual é a sua profissão?', questions: [{ id: PROFESSION, title: 'Profissão', kind: 'list', options }] }];
}

/**
 * Option ids are text, hence the conversion. Without an answer the result is NaN.
 */
export const professionOf = ({ answers }: LifeDraft) => Number(answers?.[PROFESSION]?.[0]);
