/** The differences between questionnaires in which each option leads to the next question. */
export interface QuestionChain<Option, Answer = Option> {
  /** Converts an option into the answer that is stored. */
  answer(option: Option, typed: string): Answer;
  /** Whether the option needs a text as well. */
  needsText?(option: Option): boolean;
  /** Whether the questionnaire ends with this option. */
  isLast(option: Option): boolean;
}

type NextStep<Answer> =
  | { kind: 'choose' }
  | { kind: 'type' }
  /** There was no question to answer. */
  | { kind: 'leave'; answers: Answer[] }
  | { kind: 'ask' | 'end'; answers: Answer[] };

interface Answered<Option, Answer> {
  options: Option[];
  chosen?: Option;
  typed?: string;
  /** The previous answers. */
  answers?: Answer[];
}

/** Decides what happens when the customer continues after a question. */
export function nextStep<Option, Answer>(
  chain: QuestionChain<Option, Answer>,
  { options, chosen, typed = '', answers = [] }: Answered<Option, Answer>,
): NextStep<Answer> {
  if (options.length === 0) return { kind: 'leave', answers };
  if (!chosen) return { kind: 'choose' };
  if (chain.needsText?.(chosen) && !typed) return { kind: 'type' };
  return { kind: chain.isLast(chosen) ? 'end' : 'ask', answers: [...answers, chain.answer(chosen, typed)] };
}
