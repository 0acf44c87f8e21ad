import { type AssistanceOption, type AssistanceQuestion, FORM_TYPES, type Result } from './records';

// The way of a customer through an insurer's questionnaire. Each answer leads to the next question.

export const isTyped = ({ tipoPergunta }: AssistanceQuestion) => tipoPergunta !== FORM_TYPES.FORM_TYPE_MULTIPLE_CHOICES;

/** There is nothing to decide, so the customer never sees it. */
const isAnsweredAlone = (question: AssistanceQuestion) =>
  Boolean(question.perguntaPreparacao) || (!isTyped(question) && question.respostas.length === 1);

const findQuestion = (questions: AssistanceQuestion[], id?: number) => questions.find(({ perguntaId }) => perguntaId === id);

/** An answer that is given again takes the place of the first one. What it led to is asked anew. */
export function withAnswer(results: Result[], result: Result): Result[] {
  const place = results.findIndex(({ questionId }) => questionId === result.questionId);
  return [...(place < 0 ? results : results.slice(0, place)), result];
}

const chosenOptions = ({ respostas }: AssistanceQuestion, { answer }: Result): AssistanceOption[] =>
  Array.isArray(answer) ? respostas.filter((_, place) => answer.includes(place)) : respostas.slice(0, 1);

/** Goes on from the last result to the question that the customer sees next, if any. The ones between answer themselves. */
export function goForward(questions: AssistanceQuestion[], results: Result[]): { results: Result[]; next?: AssistanceQuestion } {
  const last = results.at(-1);
  const from = findQuestion(questions, last?.questionId);
  const next = from && last ? findQuestion(questions, chosenOptions(from, last)[0]?.proximaPerguntaId) : questions[0];
  // One that was answered already would lead round for ever.
  if (!next || results.some(({ questionId }) => questionId === next.perguntaId)) return { results };
  if (!isAnsweredAlone(next)) return { results, next };
  return goForward(questions, [...results, { questionId: next.perguntaId, answer: [0] }]);
}

/** Takes back the last answer that the customer gave, with those that came by themselves since. Gives nothing before the first. */
export function goBack(
  questions: AssistanceQuestion[],
  results: Result[],
): { results: Result[]; next: AssistanceQuestion } | undefined {
  const place = results.findLastIndex(({ questionId }) => {
    const question = findQuestion(questions, questionId);
    return question && !isAnsweredAlone(question);
  });
  const next = findQuestion(questions, results[place]?.questionId);
  return next && { results: results.slice(0, place), next };
}

/** The field of a typed answer that describes it already. */
const FIELD_RESPONSE_DESCRIPTION = 'descricaoResposta';

/** An answer as the insurer takes it: a record for each chosen option, or one for all typed fields. */
export function buildAnswerList(question: AssistanceQuestion, result: Result): object[] {
  const { answer } = result;
  if (Array.isArray(answer))
    return chosenOptions(question, result).map(
      ({ descricaoResposta, respostaId, ordemResposta, razaoResposta, proximaPerguntaId }) => ({
        descricaoResposta,
        respostaId,
        ordemResposta,
        razaoResposta,
        proximaPerguntaId,
      }),
    );
  const described = Object.entries(answer).filter(([name]) => name.toLowerCase() !== FIELD_RESPONSE_DESCRIPTION.toLowerCase());
  return [
    {
      ...answer,
      respostaId: question.respostas[0]?.respostaId,
      descricaoResposta: described.map(([, text]) => `/${text}`).join(''),
    },
  ];
}

export const answersOf = (questions: AssistanceQuestion[], results: Result[]) =>
  results.flatMap((result) => {
    const question = findQuestion(questions, result.questionId);
    return question ? [{ perguntaId: result.questionId, respostas: buildAnswerList(question, result) }] : [];
  });

/** Why the customer calls, as the first question tells. Typed answers give no reason. */
export function getReason(questions: AssistanceQuestion[], [first]: Result[]): string {
  const question = findQuestion(questions, first?.questionId);
  if (!question || isTyped(question)) return '';
  if (question.multiplasRespostas) return question.razaoPergunta ?? '';
  return chosenOptions(question, first)[0]?.razaoResposta ?? '';
}
