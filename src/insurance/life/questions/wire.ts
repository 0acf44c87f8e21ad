import { KovError } from '@/core/errors';
import { type Answers, askedOf, isAnswered, type QuoteQuestion } from '../../quote/questions/questions';
import type { WireQuestionnaire } from '../records';

const KINDS: Record<string, QuoteQuestion['kind']> = {
  RADIO: 'choice',
  CHECKBOX: 'choices',
  COMBO: 'list',
  INTEGER: 'number',
  INTEGER_MULTIPLE: 'numbers',
  MONEY: 'amount',
};

/** Question numbers are only unique within a questionnaire, so the id contains both numbers. */
export const readQuestions = ({ numeroQuestionario, listaQuestao }: WireQuestionnaire): QuoteQuestion[] =>
  listaQuestao.map(({ numeroQuestao, tipoCampoQuestao, textoNomeQuestao, listaDominio = [] }) => ({
    id: `${numeroQuestionario}.${numeroQuestao}`,
    title: textoNomeQuestao,
    kind: KINDS[tipoCampoQuestao] ?? (listaDominio.length ? 'choice' : 'text'),
    options: listaDominio.map((option) => ({
      id: option.codigoItemDominio,
      label: option.textoItemDominio,
      isExclusive: /^nenhum/i.test(option.textoItemDominio),
      followUps: readQuestions({ numeroQuestionario, listaQuestao: option.listaQuestao ?? [] }),
    })),
  }));

/** The answers to all questions as JSON text. Fails if one is missing. A question that several diseases share is answered once. */
export function writeReplies(questions: QuoteQuestion[], answers: Answers = {}): string {
  const asked = [...new Map(askedOf(questions, answers).map((question) => [question.id, question])).values()];
  const open = asked.find((question) => !isAnswered(question, answers));
  if (open) throw new KovError(`Volte e responda: ${open.title}`);
  return JSON.stringify(
    asked.map(({ id }) => ({ numeroQuestao: Number(id.split('.')[1]), textoResposta: answers[id]?.join(',').trim() })),
  );
}
