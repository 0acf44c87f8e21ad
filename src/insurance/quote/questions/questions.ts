import { StringUtil } from '@/core/text';
import { cnpjError, cpfError } from '@/design-system/masks/mask';

export interface QuestionOption {
  id: string;
  label: string;
  description?: string;
  /** It can't be marked beside others: "Nenhuma". */
  isExclusive?: boolean;
  /** Sent when it is chosen, where only one can be. */
  tag?: string;
  followUps?: Question[];
}

export interface Question {
  /** Unique in the whole quote. */
  id: string;
  title: string;
  /** A "story" takes several lines. "numbers" are several whole ones, such as ages. A "date" is "DD/MM/YYYY"; a "document" (CPF or CNPJ) and a "cep" are digits. */
  kind: 'choice' | 'choices' | 'list' | 'text' | 'story' | 'number' | 'numbers' | 'amount' | 'date' | 'document' | 'cep';
  options?: QuestionOption[];
  /** The answer until the customer gives another: a default, or what a quote that is resumed already holds. */
  initial?: string[];
  isOptional?: boolean;
  /** Of a typed text or number. */
  maxLength?: number;
}

/** By question: the options chosen, or the one text that was typed. An amount is in reais, "1234.5". */
export type Answers = Record<string, string[] | undefined>;

export interface QuestionPage {
  title: string;
  subtitle?: string;
  questions: Question[];
  /** A screen beside the table that helps with an answer, such as a search. */
  help?: { label: string; screen: string };
  /** Later pages ask the follow-up questions. */
  defersFollowUps?: boolean;
  /** Tells of a missing answer in the place of the fields. */
  tellIncomplete?(): void;
}

/** The pages of a step. */
export type Questionnaire<Draft> = (draft: Draft) => Promise<QuestionPage[]>;

export const chosenOptions = ({ id, options = [] }: Question, answers: Answers = {}) =>
  options.filter((option) => answers[id]?.includes(option.id));

/** The questions with the follow-ups that their answers call for. What was said under an option that is no longer chosen drops out. */
export const askedOf = (questions: Question[], answers: Answers = {}): Question[] =>
  questions.flatMap((question) => [
    question,
    ...chosenOptions(question, answers).flatMap(({ followUps = [] }) => askedOf(followUps, answers)),
  ]);

export const isAnswered = ({ id }: Question, answers: Answers = {}) => Boolean(answers[id]?.some((text) => text.trim()));

/** What keeps the customer from going on. */
export function problemOf(question: Question, answers: Answers = {}): string | undefined {
  if (!isAnswered(question, answers)) return question.isOptional ? undefined : 'Responda para continuar.';
  const [text = ''] = answers[question.id] ?? [];
  if (question.kind === 'document') return (text.length > 11 ? cnpjError(text) : cpfError(text)) || undefined;
  if (question.kind === 'cep' && text.length !== 8) return 'Informe os 8 números do CEP.';
}

/** The answers, with the initial one of each question that the customer hasn't touched. */
export function withInitials(questions: Question[], answers: Answers = {}): Answers {
  const initials = (asked: Question[]): [string, string[] | undefined][] =>
    asked.flatMap(({ id, initial, options = [] }) => [
      [id, initial],
      ...initials(options.flatMap(({ followUps = [] }) => followUps)),
    ]);
  return { ...Object.fromEntries(initials(questions).filter(([, initial]) => initial)), ...answers };
}

/** The marks after a press: an exclusive option and the others drive each other out. */
export function marksAfter({ options = [] }: Question, before: string[], marked: string[]): string[] {
  const isExclusive = (id: string) => options.some((option) => option.id === id && option.isExclusive);
  const added = marked.find((id) => !before.includes(id));
  return added && isExclusive(added) ? [added] : marked.filter((id) => !isExclusive(id));
}

/** An answer as the customer reads it. */
export function writeAnswer(question: Question, answers: Answers = {}): string {
  const given = answers[question.id] ?? [];
  if (question.options?.length)
    return chosenOptions(question, answers)
      .map(({ label }) => label)
      .join(', ');
  return question.kind === 'amount' ? given.map((reais) => StringUtil.formatMoneyInReal(Number(reais))).join() : given.join(', ');
}
