/*
 * Checks the rules of the property quote that work without a screen or the insurer: answers about
 * the property, choice of plan and term, changed covers and the suggested instalments. Small
 * builders create just the data that a rule reads, and each test compares plain results, often
 * only ids or names.
 */
import { expect, test } from 'vitest';
import { changeCoverageValue, unchanged } from '../quote/covers/covers';
import {
  applyRiskAddress,
  askedQuestions,
  type PropertyQuestion,
  withAnswers,
  writeReplies,
  writeResults,
} from './object/questionary';
import { usualInstalment } from './payment';
import { chosenPlan, computeTotalPlanDiff, type Plan, readPlan, yearsOf } from './plans/plans';

/**
 * Without `marks` the question has no options and takes free text. Otherwise the options are
 * numbered from 1, so the third mark is answer 3.
 */
const question = (questionProperty: string, marks?: boolean[]): PropertyQuestion => ({
  questionId: `Q-${questionProperty}`,
  questionProperty,
  questionTypeId: 1,
  questionTypeName: 'Texto',
  questionName: questionProperty,
  questionNumber: 1,
  options: marks?.map((selected, place) => ({ answerNumber: place + 1, text: `Opção ${place + 1}`, selected })),
});

// If several uses are marked, the last one wins; if none is, the first option is used.
test.each([
  [[false, true, true], ['3']],
  [[false, false, false], ['1']],
])('for the uses marked %j the question starts with %j', (marks, initial) =>
  expect(askedQuestions([question('obTipoDeUtilizacao', marks)])[0].initial).toEqual(initial),
);

test('the address determines its own answers, and both requests name an answer in their own way', () => {
  const address = {
    cityId: 5300108,
    city: 'Brasília',
    publicPlace: 'SQS 116',
    complement: '',
    neighborhood: '',
    uf: 'DF',
    cep: '',
  };
  const asked = [question('obNumeroLogradouro'), question('obUF'), question('obComplemento'), question('obTipo', [false, false])];
  // The customer's "SP" must lose against the address, so both requests below expect "DF".
  const answered = withAnswers(applyRiskAddress(asked, address), { 'Q-obTipo': ['2'], 'Q-obUF': ['SP'] });
  // An empty complement is null here but an empty string in the replies below.
  expect(writeResults(answered).map((each) => [each.nomeResultado, each.listaResultado])).toEqual([
    ['0', []],
    ['DF', []],
    [null, []],
    [null, [{ numeroResultado: 2 }]],
  ]);
  expect(writeReplies(answered).map((each) => [each.nomeResposta, each.listaResposta, each.quantidadeResposta])).toEqual([
    ['0', [], 0],
    ['DF', [], 0],
    ['', [], 0],
    [undefined, [{ numeroResposta: 2 }], 2],
  ]);
});

/**
 * The cast hides that `number`, `terms` and `benefits` are missing, so these plans suit only rules
 * that don't read them.
 */
const plan = (id: string, packages: string[], selected = false) =>
  ({ id, selected, assistancePackages: packages.map((name) => ({ name })) }) as Plan;

test("the customer's choice of a plan comes first, then the insurer's, then the plan's position", () => {
  const plans = [plan('A', []), plan('B', []), plan('C', [])];
  expect(chosenPlan(plans, plan('C', []))?.id).toBe('C');
  // A choice that has vanished doesn't fall back to a default, which would replace it unnoticed.
  expect(chosenPlan(plans, plan('gone', []))).toBeUndefined();
  expect(chosenPlan([plans[0], plans[1], plan('C', [], true)])?.id).toBe('C');
  expect([chosenPlan(plans)?.id, chosenPlan(plans.slice(0, 1))?.id, chosenPlan([])?.id]).toEqual(['B', 'A', undefined]);
});

test("customers only choose a term that can be saved, so that they don't read two years and get one", () => {
  // The terms are listed as 2, 1 on purpose: the default of one year below proves that they get
  // sorted.
  const offered = {
    nomeIdentificadorPlano: 'A',
    nomeIdentificadorChassi: 'C',
    nomePlano: 'Essencial',
    numeroPlano: 1,
    indicadorPlanoSelecionado: false,
    listaDesconto: [2, 1].map((numeroTempoPeriodicidade) => ({ numeroTempoPeriodicidade, percentualDesconto: 0 })),
  };
  const listaPeriodicidade = [{ nomeIdentificadorPeriodicidade: 'ANUAL' }];
  const plans = [{ ...offered, listaPeriodicidade }, offered].map(readPlan);
  expect(plans.map(({ terms }) => terms.length)).toEqual([2, 0]);
  // Three years aren't sold, so the shortest term is used instead.
  expect([undefined, 2, 3].map((term) => yearsOf(plans[0], term))).toEqual([1, 2, 1]);
});

test("the most complete plan is described by what the selected one doesn't include", () => {
  const plans = [plan('A', ['Chaveiro']), plan('C', ['Chaveiro', 'Chaveiro', 'Hotel'])];
  // One "Chaveiro" cancels only one of the two, so the second still counts as an extra.
  expect(computeTotalPlanDiff(plans, plans[0]).map(({ name }) => name)).toEqual(['Chaveiro', 'Hotel']);
  expect(computeTotalPlanDiff(plans, plans[1])).toEqual([]);
});

test("a coverage changed twice has one entry, and an amount outside its limits isn't accepted", () => {
  const cover = (id: string) => ({ id, name: id, value: 100, minimum: 50, maximum: 500, isSelected: true });
  const steps: [string, number][] = [
    ['fire', 200],
    ['theft', 300],
    ['fire', 400],
    ['fire', 900],
  ];
  const { covers, changed } = steps.reduce(
    (choice, [id, value]) => changeCoverageValue(choice, id, value),
    unchanged([cover('fire'), cover('theft')]),
  );
  // 900 exceeds the maximum of 500: it stays visible as the value, but the change still says 400.
  // The old value is the one before the last accepted change, 200, not the initial 100.
  expect(covers.map(({ value }) => value)).toEqual([900, 300]);
  expect(changed.map(({ id, value, oldValue }) => [id, value, oldValue])).toEqual([
    ['fire', 400, 200],
    ['theft', 300, 100],
  ]);
});

test('up to eleven options start with the fewest instalments, more with the most, however the insurer sorts them', () => {
  const options = Array.from({ length: 12 }, (_, place) => {
    return { id: String(place + 1), label: '', payments: Array(place + 1).fill(100), item: {} };
  });
  // Leaving out the single payment gives eleven options, 2 to 12, and the fewest is expected; all
  // twelve lead to 12.
  for (const all of [options, options.toReversed()])
    expect([all.filter(({ id }) => id !== '1'), all].map((offered) => usualInstalment(offered)?.id)).toEqual(['2', '12']);
});
