/*
 * Translates the insurer's questions into those of the quote screens, and the answers back into
 * replies. The link between both directions is the id: question 105 becomes "auto 105", and
 * writeReplies reads the number after the space. A change to the format must be made in both
 * places.
 */
import { type Answers, askedOf, type QuoteQuestion } from '../quote/questions/questions';
import type { WireQuestion, WireReply } from './records';

/** Leaves out questions that have their own fields on the screen. */
export const removeQuestionsInView = (questions: WireQuestion[], codes = [105, 289, 285, 240]) =>
  questions.filter(({ codigoQuestaoQuestionario }) => !codes.includes(codigoQuestaoQuestionario));

const KINDS: Record<string, QuoteQuestion['kind']> = { CPF: 'document', DATA: 'date' };

/**
 * Calls itself for the questions that follow an answer, to any depth. A list of answers makes a
 * choice, whatever codigoTipoResposta says, and an unknown type becomes a text field.
 */
export const readQuestions = (questions: WireQuestion[]): QuoteQuestion[] =>
  questions.map(({ codigoQuestaoQuestionario, textoQuestao, codigoTipoResposta = '', listaResposta }) => ({
    id: `auto ${codigoQuestaoQuestionario}`,
    title: textoQuestao,
    kind: listaResposta ? 'choice' : (KINDS[codigoTipoResposta] ?? 'text'),
    options: listaResposta?.map(({ codigoResposta, textoResposta, listaQuestao = [] }) => ({
      id: codigoResposta,
      label: textoResposta,
      followUps: readQuestions(listaQuestao),
    })),
  }));

/**
 * Sends only the first value given for a question, trimmed. A question without an answer is still
 * sent, with an empty text.
 */
export const writeReplies = (questions: WireQuestion[], answers: Answers = {}): WireReply[] =>
  askedOf(readQuestions(questions), answers).map(({ id }) => ({
    codigoQuestaoQuestionario: Number(id.split(' ')[1]),
    textoResposta: answers[id]?.[0]?.trim() ?? '',
  }));
