/*
 * Calls the rural credit calculations directly, without opening a screen, and compares them with
 * worked numbers. The records are built by small helpers here that fill in just the fields a rule
 * looks at and leave the names empty. Several cases sit right at a limit or on a decimal that
 * binary floating point can't hold, so a change in rounding or in a comparison shows up here
 * first.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { phasesOf, toBank, totalsOf, withPrice } from './budget/phases';
import { AgroCodes } from './codes';
import { preselected, productivityOptions } from './funding/productivity';
import type { PropertiesRecord, Property } from './land/operations';
import { exactAmount, problemOfAmount, problemOfArea, suggestAmount, totalOf, unitOf, withAmount } from './land/selection';
import { problemOf } from './planting/calendar';
import { sumOf } from './quantities';

test('codes are parsed in both formats', () => {
  // The table of codes works in both directions: a name gives its number and a number gives its
  // name. The last lookup goes there and back, so it holds whatever number `EM_PROPOSTA` has.
  const { CodigoAceiteCultivoBacen: codes } = AgroCodes;
  expect([codes.ACEITO, codes[2], codes[codes.EM_PROPOSTA]]).toEqual([2, 'ACEITO', 'EM_PROPOSTA']);
});

test('duplicate yields are one option, and a single option is selected automatically', () => {
  const items = [96, 110, 110].map((quantidadeProdutividadeAgropecuario) => ({
    ...{ codigoItem: 1, codigoSequencialEmpreendimento: 1, textoDescricaoItem: 'Milho', nomeUnidadeMedida: 'ha' },
    ...{ quantidadeProdutividadeAgropecuario, nomeUnidadeProdutividade: 'sc/ha' },
  }));
  const options = productivityOptions(items);
  // The ids are positions after merging: the two yields of 110 leave one option, with id 1.
  expect(options.map(({ id, nomeItem }) => [id, nomeItem])).toEqual([
    [0, '96,00 sc/ha'],
    [1, '110,00 sc/ha'],
  ]);
  // Two different yields leave the choice to the customer. Without the first item, 110 and 110
  // merge into one option, and its yield is preselected.
  expect([preselected(options), preselected(productivityOptions(items.slice(1)))]).toEqual([undefined, 110]);
});

/**
 * The order of the arguments matters: start and end of planting, then start and end of the
 * harvest.
 */
const dates = (...[dataInicioPlantio, dataFimPlantio, dataInicioColheita, dataFimColheita]: string[]) => ({
  ...{ dataInicioPlantio, dataFimPlantio, dataInicioColheita, dataFimColheita },
});
// Each faulty calendar breaks one rule. In the third, the harvest starts on the very day that
// planting starts, which already counts as too early.
test.each([
  [dates('01.10.2027', '31.10.2027', '01.02.2028', '30.04.2028'), undefined],
  [dates('01.10.2027', '30.09.2027', '01.02.2028', '30.04.2028'), /plantio termina/],
  [dates('01.10.2027', '31.10.2027', '01.10.2027', '30.04.2028'), /começa antes do plantio/],
  [dates('01.10.2027', '31.10.2027', '01.02.2028', '31.01.2028'), /colheita termina/],
])('planting calendar %#', (calendar, problem) => {
  if (problem) expect(problemOf(calendar)).toMatch(problem);
  else expect(problemOf(calendar)).toBeUndefined();
});

const property = (codigoImovel: number, valorQuantidadeAreaCadastro: number): Property => ({
  ...{ codigoImovel, valorQuantidadeAreaCadastro, nomeImovel: '', nomeMunicipio: '' },
});

test('land and animals are limited to the registered ones, and each property only counts once', () => {
  const record: PropertiesRecord = {
    valorAreaBeneficiado: 64.5,
    codigoUnidadeMedidaQuantidadeAreaImovel: 2,
    nomeUnidadeMedida: 'ha',
    listaImovel: [],
  };
  const herd = { name: 'cabeças', isWhole: true };
  // The limit itself is allowed, and a hundredth more is refused.
  expect(problemOfArea(64.5, record)).toBeUndefined();
  expect(problemOfArea(64.51, record)).toBe('Área maior que a cadastrada no sistema, o máximo deve ser 64.5 HA');
  expect(
    problemOfArea(61, {
      ...record,
      valorAreaBeneficiado: 60,
      codigoUnidadeMedidaQuantidadeAreaImovel: 1,
      nomeUnidadeMedida: 'cabeças',
    }),
  ).toBe('Quantidade de animais maior que a cadastrada no sistema, o máximo deve ser 60 cabeças');
  expect(problemOfAmount(42, property(1, 42), herd)).toBeUndefined();
  expect(problemOfAmount(43, property(1, 42), herd)).toBe(
    'Quantidade de animais maior que a cadastrada no sistema, o máximo deve ser 42 cabeças',
  );
  expect(problemOfAmount(43, property(1, 42), unitOf(record))).toMatch(/^Área maior .* 42,00 ha$/);
  // The register has four decimals. 12.3456 rounds to 12.35, so a customer who types 12.35 means
  // the whole property, while 12.36 is too much.
  expect([12.35, 12.36].map((typed) => problemOfAmount(typed, property(1, 12.3456), unitOf(record)))).toEqual([
    undefined,
    expect.stringMatching(/^Área maior/),
  ]);
  // A typed 12.35 becomes the registered 12.3456 again. 12.34 is really less than the whole, and
  // stays.
  expect([exactAmount(12.35, 12.3456), exactAmount(12.34, 12.3456)]).toEqual([12.3456, 12.34]);

  const first = withAmount([], 1, 0.1);
  // The second amount for property 2 replaces the 5, so there are two entries. A plain 0.1 + 0.2
  // wouldn't equal 0.3 exactly, so the total has to be rounded.
  const both = withAmount(withAmount(first, 2, 5), 2, 0.2);
  expect([both.length, totalOf(both)]).toEqual([2, 0.3]);
  // 64.5 − 0.1 leaves 64.4 to place. The suggestion is the smaller of that and the property's own
  // area: 64.4 of 120, but 30 of 30.
  expect([suggestAmount(first, 64.5, property(2, 120)), suggestAmount(first, 64.5, property(2, 30))]).toEqual([64.4, 30]);
  expect(sumOf([0.1, 0.2, -0.3])).toBe(0);
});

test('the totals of a budget match its phases to the cent', () => {
  const phase = (codigoFaseProducao: number, valorInsumo: number, valorServico: number) => ({
    ...{ codigoFaseProducao, nomeFaseProducao: '', valorInsumo, valorServico, valorTotal: 0 },
  });
  const phases = phasesOf({
    quantidadeOrcamento: 2,
    quantidadeAreaUnidade: 10,
    listaOrcamento: [phase(1, 100, 20), phase(2, 50, 0)],
  });
  // In cents. Goods (100 + 50) and services (20) are per hectare, while the general total covers
  // all 10 hectares: 170 × 10 = 1,700 reais. The `valorTotal` of 0 in each phase has no influence.
  expect(totalsOf(phases, 10)).toEqual({ goods: 15_000, services: 2_000, general: 170_000 });
  // 33 cents × 2.5 = 82.5, which rounds up to 83. The phase that wasn't changed keeps the total of
  // 0 that it came with.
  const changed = withPrice(phases, 2, { goods: Money.cents(0.33) }, 2.5);
  expect(changed.map(({ total }) => total)).toEqual([0, 83]);
  expect(toBank(changed)[1]).toMatchObject({ valorInsumo: '0.33', valorServico: '0', valorTotal: '0.83' });
});
