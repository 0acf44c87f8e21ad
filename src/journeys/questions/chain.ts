/** What differs between questionnaires whose options lead from one question to the next. */
export interface QuestionChain<Option, Answer = Option> {
  /** What is kept of a chosen option. */
  answer(option: Option, typed: string): Answer;
  /** The option can't be taken without a typed text. */
  needsText?(option: Option): boolean;
  /** No question follows. */
  isLast(option: Option): boolean;
}

type NextStep<Answer> =
  | { kind: 'choose' }
  | { kind: 'type' }
  /** There was nothing to answer. */
  | { kind: 'leave'; answers: Answer[] }
  | { kind: 'ask' | 'end'; answers: Answer[] };

interface Answered<Option, Answer> {
  options: Option[];
  chosen?: Option;
  typed?: string;
  /** Those given before. */
  answers?: Answer[];
}

/** What follows when the customer goes on from a question. */
export function nextStep<Option, Answer>(
  chain: QuestionChain<Option, Answer>,
  { options, chosen, typed = '', answers = [] }: Answered<Option, Answer>,
): NextStep<Answer> {
  if (options.length === 0) return { kind: 'leave', answers };
  if (!chosen) return { kind: 'choose' };
  if (chain.needsText?.(chosen) && !typed) return { kind: 'type' };
  return { kind: chain.isLast(chosen) ? 'end' : 'ask', answers: [...answers, chain.answer(chosen, typed)] };
}
