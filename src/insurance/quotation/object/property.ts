import { rowOf } from '../../quote/product';
import type { QuestionPage } from '../../quote/questions/questions';
import type { QuotationDraft } from '../draft';
import type { QuotationOperations } from '../operations';
import { askedQuestions, withAnswers } from './questionary';
import { saveInsuredObject } from './saveInsuredObject';

const questionaryOf = ({ questionary }: QuotationDraft) => rowOf(questionary, 'the questions about the property');

export const questionPages = (draft: QuotationDraft): QuestionPage[] => [
  { title: 'Como é o imóvel?', questions: askedQuestions(questionaryOf(draft)) },
];

/** Puts what is known of the property on record, which the plans and their prices follow. */
export async function saveAnswers(operations: QuotationOperations, draft: QuotationDraft) {
  const id = await saveInsuredObject(operations, draft, withAnswers(questionaryOf(draft), draft.answers));
  return { currentInsuredObject: { id } };
}
