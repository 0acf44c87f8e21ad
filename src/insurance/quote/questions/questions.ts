import type { ScreenFor } from '@/core/navigation';
import { inReais } from '@/core/text';
import { cnpjError, cpfError } from '@/design-system/masks/mask';
import { stillOffered } from '@/journeys/asking/stillOffered';

export interface QuestionOption {
  id: string;
  label: string;
  description?: string;
  /** Can't be combined with other options, for example "Nenhuma". */
  isExclusive?: boolean;
  /** An analytics token for choosing this option. Only for questions with a single answer. */
  tag?: string;
  followUps?: QuoteQuestion[];
}

export interface QuoteQuestion {
  /** Must be unique within the quote. */
  id: string;
  title: string;
  /**
   * "story" is a text with several lines, and "numbers" are several whole numbers, for example ages. Dates are "DD/MM/YYYY".
   * "document" (CPF or CNPJ) and "cep" contain only digits.
   */
  kind: 'choice' | 'choices' | 'list' | 'text' | 'story' | 'number' | 'numbers' | 'amount' | 'date' | 'document' | 'cep';
  options?: QuestionOption[];
  /** The answer until the customer gives another one: a default, or the answer from an earlier quote. */
  initial?: string[];
  isOptional?: boolean;
  /** For typed texts and numbers. */
  maxLength?: number;
  /** More properties for the field, for example the `last` possible day. */
  control?: Record<string, any>;
}

/** By the question's id: the selected options, or the typed text. Amounts are in reais, for example "1234.5". */
export type Answers = Record<string, string[] | undefined>;

export interface QuestionPage {
  title: string;
  subtitle?: string;
  questions: QuoteQuestion[];
  /** Why known answers couldn't be filled in. The customer is told, and can answer anyway. */
  failure?: Error;
  /** A screen outside the usual order that helps with the answer, for example a search. */
  help?: { label: string; screen: ScreenFor<{ flow: string }> };
  /** Asks the follow-up questions on later pages. */
  defersFollowUps?: boolean;
  /** Shows a message for missing answers, after which customers find them marked. */
  tellIncomplete?(): void;
}

/** Returns the pages of a step. */
export type Questionnaire<Draft> = (draft: Draft) => Promise<QuestionPage[]>;

/** For several numbers in one text. "4 e 11" and "4;11" are two of them, and not 411. */
export const readNumbers = (typed: string): string =>
  typed.replace(/\s*(?<!\p{L})e(?!\p{L})|[;./-]/giu, ',').replace(/[^\d, ]/g, '');

export const chosenOptions = ({ id, options = [] }: QuoteQuestion, answers: Answers = {}) =>
  options.filter((option) => answers[id]?.includes(option.id));

/** All questions, including the follow-up questions for the chosen options. Follow-up questions of other options are left out. */
export const askedOf = (questions: QuoteQuestion[], answers: Answers = {}): QuoteQuestion[] =>
  questions.flatMap((question) => [
    question,
    ...chosenOptions(question, answers).flatMap(({ followUps = [] }) => askedOf(followUps, answers)),
  ]);

/** The options that an insurer describes may have numbers as ids. */
export const isAnswered = ({ id }: QuoteQuestion, answers: Answers = {}) =>
  Boolean(answers[id]?.some((text) => String(text).trim()));

/** Returns the reason why the customer can't continue. It names the question, because screen readers say it on its own. */
export function problemOf(question: QuoteQuestion, answers: Answers = {}): string | undefined {
  if (!isAnswered(question, answers)) return question.isOptional ? undefined : `Responda “${question.title}” para continuar.`;
  const [text = ''] = answers[question.id] ?? [];
  if (question.kind === 'document') return (text.length > 11 ? cnpjError(text) : cpfError(text)) || undefined;
  if (question.kind === 'cep' && text.length !== 8) return 'Informe os 8 números do CEP.';
}

/**
 * Adds the initial answers to questions that the customer hasn't answered. Answers that aren't among the options are left out, because
 * the customer couldn't see them: the insurer may no longer offer them, or know more codes from an earlier insurance than the app.
 */
export function withInitials(questions: QuoteQuestion[], answers: Answers = {}): Answers {
  const all = (asked: QuoteQuestion[]): QuoteQuestion[] =>
    asked.flatMap((question) => [question, ...all((question.options ?? []).flatMap(({ followUps = [] }) => followUps))]);
  const current = all(questions).flatMap(({ id, initial, options = [] }) => {
    const given = answers[id];
    const seen = (answer: string[] = []) => (options.length > 0 ? stillOffered(answer, options) : answer);
    const left = seen(given);
    if (given && left.length === given.length) return [];
    const answer = left.length ? left : seen(initial);
    return given || answer.length ? [[id, answer.length ? answer : undefined]] : [];
  });
  return { ...answers, ...Object.fromEntries(current) };
}

/** Returns the new selection. Choosing an exclusive option removes all others, and the other way round. */
export function marksAfter({ options = [] }: QuoteQuestion, before: string[], marked: string[]): string[] {
  const isExclusive = (id: string) => options.some((option) => option.id === id && option.isExclusive);
  const added = marked.find((id) => !before.includes(id));
  return added && isExclusive(added) ? [added] : marked.filter((id) => !isExclusive(id));
}

/** The answer as text for the customer. */
export function writeAnswer(question: QuoteQuestion, answers: Answers = {}): string {
  const given = answers[question.id] ?? [];
  if (question.options?.length)
    return chosenOptions(question, answers)
      .map(({ label }) => label)
      .join(', ');
  return question.kind === 'amount' ? given.map((reais) => inReais(Number(reais))).join() : given.join(', ');
}
