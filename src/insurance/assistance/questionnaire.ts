import type { AnsweredQuestion, AssistanceOption, AssistanceQuestion, FormType } from './records';

// The customer's path through the insurer's questions. Each answer decides which question comes next.

const TYPED: FormType[] = [
  'FORM_TYPE_TEXT',
  'FORM_TYPE_PICKER',
  'FORM_TYPE_TEXT_AND_PICKER',
  'FORM_TYPE_TEXT_NUMBER',
  'FORM_TYPE_TEXT_ONLY_NUMBER',
];

/** Questions of a type that this version of the app doesn't know have options, unless they come with fields. */
export const isTyped = ({ tipoPergunta, campos }: AssistanceQuestion) => Boolean(campos?.length) || TYPED.includes(tipoPergunta);

/** There is nothing to choose, so the question is answered automatically and never shown. */
const isAnsweredAlone = (question: AssistanceQuestion) =>
  Boolean(question.perguntaPreparacao) || (!isTyped(question) && question.respostas.length <= 1);

const findQuestion = (questions: AssistanceQuestion[], id?: number) =>
  questions.find(({ perguntaId }) => String(perguntaId) === String(id));

/** No answer leads to it. The insurer may list it anywhere. */
const firstQuestion = (questions: AssistanceQuestion[]) =>
  questions.find(
    ({ perguntaId }) =>
      !questions.some(({ respostas }) => respostas.some((each) => String(each.proximaPerguntaId) === String(perguntaId))),
  ) ?? questions.at(0);

/** Replaces an earlier answer to the same question, and removes all answers after it. */
export function withAnswer(results: AnsweredQuestion[], result: AnsweredQuestion): AnsweredQuestion[] {
  const place = results.findIndex(({ questionId }) => questionId === result.questionId);
  return [...(place < 0 ? results : results.slice(0, place)), result];
}

const chosenOptions = ({ respostas }: AssistanceQuestion, { answer }: AnsweredQuestion): AssistanceOption[] =>
  Array.isArray(answer) ? respostas.filter((_, place) => answer.includes(place)) : respostas.slice(0, 1);

/** Finds the next question for the customer, if there is one. Questions without a choice are answered automatically. */
export function goForward(
  questions: AssistanceQuestion[],
  results: AnsweredQuestion[],
): { results: AnsweredQuestion[]; next?: AssistanceQuestion } {
  const last = results.at(-1);
  const from = findQuestion(questions, last?.questionId);
  const next = from && last ? findQuestion(questions, chosenOptions(from, last)[0]?.proximaPerguntaId) : firstQuestion(questions);
  // Prevents an endless loop if a question comes up again.
  if (!next || results.some(({ questionId }) => questionId === next.perguntaId)) return { results };
  if (!isAnsweredAlone(next)) return { results, next };
  return goForward(questions, [...results, { questionId: next.perguntaId, answer: [0] }]);
}

/** Removes the customer's last answer and all automatic ones after it. Returns undefined at the first question. */
export function goBack(
  questions: AssistanceQuestion[],
  results: AnsweredQuestion[],
): { results: AnsweredQuestion[]; next: AssistanceQuestion } | undefined {
  const place = results.findLastIndex(({ questionId }) => {
    const question = findQuestion(questions, questionId);
    return question && !isAnsweredAlone(question);
  });
  const next = findQuestion(questions, results[place]?.questionId);
  return next && { results: results.slice(0, place), next };
}

/** The field whose text already describes the whole answer. */
const FIELD_RESPONSE_DESCRIPTION = 'descricaoResposta';

/** Converts an answer to the insurer's format: one record per chosen option, or a single one for all typed fields. */
export function buildAnswerList(question: AssistanceQuestion, result: AnsweredQuestion): object[] {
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

export const answersOf = (questions: AssistanceQuestion[], results: AnsweredQuestion[]) =>
  results.flatMap((result) => {
    const question = findQuestion(questions, result.questionId);
    return question ? [{ perguntaId: result.questionId, respostas: buildAnswerList(question, result) }] : [];
  });

/** The reason for the request, taken from the first question. Typed answers don't give a reason. */
export function getReason(questions: AssistanceQuestion[], [first]: AnsweredQuestion[]): string {
  const question = findQuestion(questions, first?.questionId);
  if (!question || isTyped(question)) return '';
  if (question.multiplasRespostas) return question.razaoPergunta ?? '';
  return chosenOptions(question, first)[0]?.razaoResposta ?? '';
}
