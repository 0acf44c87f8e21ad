import { NUMBER } from '../texts';
import type { QuestionChain } from './useQuestionnaire';

export interface OtherOption {
  textItemQuestion: string;
  textInfoItemQuestion?: string;
  codeQuestionNext: number;
  /** "N" means that the customer doesn't want to block the account. This has to be confirmed. */
  indicatorLock?: 'S' | 'N';
}

export interface OtherQuestion {
  codeQuestion: number;
  /** May contain a second part after a separator. */
  textQuestion: string;
  listOption?: OtherOption[];
}

export const otherChain: QuestionChain<OtherOption> = {
  answer: (option) => option,
  isLast: ({ codeQuestionNext }) => codeQuestionNext === NUMBER.END_QUESTION,
};

/** No option leads to it. The bank may list it anywhere. */
const firstQuestion = (questions: OtherQuestion[]) =>
  questions.find(
    ({ codeQuestion }) =>
      !questions.some(({ listOption = [] }) => listOption.some(({ codeQuestionNext }) => codeQuestionNext === codeQuestion)),
  ) ?? questions.at(0);

/** The question that follows the last answer. */
export function currentQuestion(questions: OtherQuestion[], answers: OtherOption[]): OtherQuestion | undefined {
  const last = answers.at(-1);
  return last ? questions.find(({ codeQuestion }) => codeQuestion === last.codeQuestionNext) : firstQuestion(questions);
}
