/*
 * Checks the path through a questionnaire, the conversion of answers and the meaning of service
 * models, without any screens or requests. Most cases share one small questionnaire, in which
 * question 1 branches to 2 or 5. Answers are given as positions, so [0] means the first option,
 * whatever its id is.
 */
import { expect, test } from 'vitest';
import { answerIn, fieldsOf } from './fields';
import { isAskedHere, isRedirected, isUnlimited } from './models';
import { answersOf, buildAnswerList, getReason, goBack, goForward, withAnswer } from './questionnaire';
import type { AssistanceQuestion, ServiceDetails } from './records';

const option = (id: number, next?: number) => ({
  respostaId: id,
  descricaoResposta: `Opção ${id}`,
  ordemResposta: id,
  razaoResposta: `Razão ${id}`,
  proximaPerguntaId: next,
});
const question = (
  perguntaId: number,
  respostas: AssistanceQuestion['respostas'],
  more: Partial<AssistanceQuestion> = {},
): AssistanceQuestion => ({
  perguntaId,
  descricaoPergunta: `Pergunta ${perguntaId}`,
  tipoPergunta: 'FORM_TYPE_MULTIPLE_CHOICES',
  respostas,
  ...more,
});
/**
 * A typed question still has one option, which carries the id 50 for the answer. The two last
 * labels are among the optional ones, once accents and capitals are removed.
 */
const address = question(5, [option(50)], {
  tipoPergunta: 'FORM_TYPE_TEXT',
  campos: [
    { nome: 'rua', rotulo: 'Rua' },
    { nome: 'numero', rotulo: 'Número' },
    { nome: 'cep', rotulo: 'CEP (opcional)' },
    { nome: 'pontoref', rotulo: 'Ponto de referência' },
  ],
});
const people = question(6, [option(60)], {
  tipoPergunta: 'FORM_TYPE_TEXT_ONLY_NUMBER',
  campos: [{ nome: 'pessoas', rotulo: 'Pessoas' }],
});
/**
 * Option 10 leads over 2 and 3 to 4, and option 11 leads to 5. Question 2 is automatic despite its
 * two options because it is marked as preparation, and 3 because it has just one. Nothing leads to
 * 6.
 */
const questions = [
  question(1, [option(10, 2), option(11, 5)]),
  question(2, [option(20, 3), option(21, 3)], { perguntaPreparacao: true }),
  question(3, [option(30, 4)]),
  question(4, [option(40), option(41), option(42)], { multiplasRespostas: true, razaoPergunta: 'Várias' }),
  address,
  people,
];
const ids = ({ results }: { results: { questionId: number }[] }) => results.map(({ questionId }) => questionId);

test('questions with only one possible answer are skipped, going forwards and backwards', () => {
  expect(goForward(questions, []).next?.perguntaId).toBe(1);
  // Question 4 is now listed first, but 3 leads to it. The start is still 1, the first question in
  // the list that no answer leads to.
  expect(goForward([questions[3], ...questions], []).next?.perguntaId).toBe(1);
  const after = goForward(questions, [{ questionId: 1, answer: [0] }]);
  // Position 0 of question 1 leads to 2. Both 2 and 3 are then answered with [0], and 4 is the
  // next with a real choice.
  expect([ids(after), after.next?.perguntaId]).toEqual([[1, 2, 3], 4]);
  // Skips the automatic answers to 3 and 2 and removes the one to 1 as well, so question 1 is
  // asked again with no results left.
  const back = goBack(questions, after.results);
  expect([back?.results, back?.next.perguntaId]).toEqual([[], 1]);
  expect(goBack(questions, [])).toBeUndefined();
});

test('changing an answer removes those that depended on the old one, and a circular questionnaire ends', () => {
  const { results } = goForward(questions, [{ questionId: 1, answer: [0] }]);
  // The new answer cuts off those to 2 and 3. Question 5 is typed, so it is shown although it has
  // only one option.
  const other = goForward(questions, withAnswer(results, { questionId: 1, answer: [1] }));
  expect([ids(other), other.next?.perguntaId]).toEqual([[1], 5]);
  // Question 2 has one option and is answered automatically. It leads back to 1, which already has
  // an answer, so the path stops there.
  const ring = [question(1, [option(1, 2), option(2, 2)]), question(2, [option(3, 1)])];
  expect(goForward(ring, [{ questionId: 1, answer: [0] }]).next).toBeUndefined();
  // Nobody could answer a question without options.
  expect(
    goForward([question(1, [option(1, 2), option(2, 2)]), question(2, [])], [{ questionId: 1, answer: [0] }]).next,
  ).toBeUndefined();
});

test('answers are sent as the selected options or as everything that was typed', () => {
  // The spaces around the street are removed, and the field `pontoref`, which has no value, is
  // missing from the answer.
  const given = { '5.rua': [' Flores '], '5.numero': ['10'], '5.cep': ['70040010'] };
  expect(answerIn(address, given)).toEqual({ rua: 'Flores', numero: '10', cep: '70.040-010' });
  const typed = { questionId: 5, answer: { rua: 'Flores', numero: '10', DescricaoResposta: 'Casa' } };
  // `DescricaoResposta` is recognized in spite of its capital letter. It is sent as a field, but
  // its text "Casa" is not repeated in the joined description.
  expect(buildAnswerList(address, typed)).toEqual([{ ...typed.answer, respostaId: 50, descricaoResposta: '/Flores/10' }]);
  expect(answersOf(questions, [{ questionId: 4, answer: [0, 2] }])).toMatchObject([
    { perguntaId: 4, respostas: [{ respostaId: 40 }, { respostaId: 42 }] },
  ]);
  expect(buildAnswerList(people, { questionId: 6, answer: { pessoas: '3' } })).toMatchObject([{ pessoas: '3', respostaId: 60 }]);
  expect(fieldsOf(address).map(({ isOptional }) => isOptional)).toEqual([false, false, true, true]);
  const brand = (opcoes: string[]) => fieldsOf({ ...address, campos: [{ nome: 'marca', rotulo: 'Marca', opcoes }] })[0].kind;
  expect([brand(['Boreal']), brand([])]).toEqual(['list', 'text']);
  // A type outside the known ones, without fields, falls back to its options.
  const [unknown] = fieldsOf({ ...questions[0], tipoPergunta: 'ESCALA' as never });
  expect(unknown).toMatchObject({ kind: 'choice', options: [{ label: 'Opção 10' }, { label: 'Opção 11' }] });
});

test.each([
  [{ questionId: 1, answer: [1] }, 'Razão 11'],
  [{ questionId: 4, answer: [0, 1] }, 'Várias'],
  [{ questionId: 5, answer: { rua: 'Flores' } }, ''],
])('the first answer %j gives the reason "%s"', (result, reason) => {
  // The second result would give "Razão 10", so these cases also show that only the first one
  // counts.
  expect(getReason(questions, [result, { questionId: 1, answer: [0] }])).toBe(reason);
});

// The expected values are in the order asked here, redirected, unlimited. Capitals and outer
// spaces in the code don't matter for the contact and redirect models, and a service without a
// code can only be requested by contacting the insurer.
test.each([
  ['ASSISTENCIA_MODELO_000000', [false, false, false]],
  ['ASSISTENCIA_MODELO_000004', [true, false, false]],
  ['ASSISTENCIA_MODELO_000004_ILIMITADO', [true, false, true]],
  ['ASSISTENCIA_MODELO_000009_SERVICO_REDIRECT', [false, true, false]],
  [' Assistencia_Modelo_000000 ', [false, false, false]],
  [' Assistencia_Modelo_000009_Servico_Redirect ', [false, true, false]],
  [undefined, [false, false, false]],
])('how customers get help with a service of the model %s', (codigo, ways) => {
  const service = { fluxo: { nome: 'Chaveiro', codigo } } as ServiceDetails;
  expect([isAskedHere, isRedirected, isUnlimited].map((is) => is(service))).toEqual(ways);
});
