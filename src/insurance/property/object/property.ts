/*
 * Links the property questions in the draft to the page that asks them and to the insured object
 * that stores them. The questions must have been loaded into the draft before either function
 * runs.
 */
import type { QuestionPage } from '../../quote/questions/questions';
import { mustHave } from '../../quote/quote';
import type { PropertyDraft } from '../draft';
import type { PropertyOperations } from '../operations';
import { askedQuestions, withAnswers } from './questionary';
import { saveInsuredObject } from './saveInsuredObject';

const questionaryOf = ({ questionary }: PropertyDraft) => mustHave(questionary, 'the questions about the property');

export const questionPages = (draft: PropertyDraft): QuestionPage[] => [
  { title: 'Como é o imóvel?', questions: askedQuestions(questionaryOf(draft)) },
];

/** Saves the answers about the property. Plans and prices depend on them. */
export async function saveAnswers(operations: PropertyOperations, draft: PropertyDraft) {
  // The whole list is sent, including the address questions that the page leaves out. Their
  // results were filled in earlier and pass through withAnswers unchanged.
  const id = await saveInsuredObject(operations, draft, withAnswers(questionaryOf(draft), draft.answers));
  return { currentInsuredObject: { id } };
}
