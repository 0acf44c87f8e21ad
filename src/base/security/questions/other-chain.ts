import type { QuestionChain } from '@/journeys/questions/chain';
import { NUMBER } from '../texts';

export interface OtherOption {
  textItemQuestion: string;
  textInfoItemQuestion?: string;
  codeQuestionNext: number;
  /** "N": the customer doesn't want the account locked, and is asked once more. */
  indicatorLock?: 'S' | 'N';
}

export interface OtherQuestion {
  codeQuestion: number;
  /** May carry an addition, parted by the complement separator. */
  textQuestion: string;
  listOption: OtherOption[];
}

export const otherChain: QuestionChain<OtherOption> = {
  answer: (option) => option,
  isLast: ({ codeQuestionNext }) => codeQuestionNext === NUMBER.END_QUESTION,
};

/** The question that the last answer leads to. */
export function currentQuestion(questions: OtherQuestion[], answers: OtherOption[]): OtherQuestion | undefined {
  const last = answers.at(-1);
  return last ? questions.find(({ codeQuestion }) => codeQuestion === last.codeQuestionNext) : questions[0];
}
