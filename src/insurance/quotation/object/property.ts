/*
 * Turns the questions kept in the draft into a single page for the shared questions step, and
 * saves the answers as the insured object. The address step must have stored the questions first.
 */
import type { QuestionPage } from '../../quote/questions/questions';
import { mustHave } from '../../quote/quote';
import type { QuotationDraft } from '../draft';
import type { QuotationOperations } from '../operations';
import { askedQuestions, withAnswers } from './questionary';
import { saveInsuredObject } from './saveInsuredObject';

const questionaryOf = ({ questionary }: QuotationDraft) => mustHave(questionary, 'the questions about the property');

export const questionPages = (draft: QuotationDraft): QuestionPage[] => [
  { title: 'Como é o imóvel?', questions: askedQuestions(questionaryOf(draft)) },
];

/** Saves the answers about the property. Plans and prices depend on them. */
export async function saveAnswers(operations: QuotationOperations, draft: QuotationDraft) {
  // The answers are merged into the questions before saving; the id that comes back is what the
  // cover requests later send.
  const id = await saveInsuredObject(operations, draft, withAnswers(questionaryOf(draft), draft.answers));
  return { currentInsuredObject: { id } };
}
