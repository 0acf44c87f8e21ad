/*
 * Checks the pure rules of working capital without a bank or a screen: how an amount is split
 * among guarantees, how guarantees and conditions are listed, how the tax is added up and how
 * document titles are written. The inputs are small lists made by helpers, with just the fields
 * that each rule reads.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { selectionEntries } from './draft';
import { documentTitle } from './formalisation/documentTitle';
import {
  describeGuarantees,
  guaranteesToAnalyse,
  listAdditionalGuarantees,
  listPersonalGuarantees,
  PERSONAL_GUARANTEE_CODE,
} from './guarantees';
import type { SpecialCondition } from './operations';
import { instalmentOptions, iofOf } from './simulation/simulation';

/**
 * Every letter but P stands for an asset. The place in the string becomes the code, so the kinds
 * in one case differ from each other.
 */
const kind = (letter: string, place: number) => ({
  codigoEspecieGarantia: place,
  codigoFormaVinculacao: 1,
  codigoEspecieGarantiaMatriz: letter === 'P' ? PERSONAL_GUARANTEE_CODE : 1,
});

// For TTT, a third is 3.333,50, cut to 3.333 whole reais. Three shares make 9.999, and the missing
// 1,50 goes to the first asset: 3.334,50. In PTT the person gets 0 and the first asset, not the
// first entry, gets the extra 0,50.
test.each([
  ['TTT', [3334.5, 3333, 3333], 0],
  ['PTT', [0, 5000.5, 5000], 0],
  ['PP', [0, 0], 0],
  ['T', [10000.5], 100],
  ['P', [0], 100],
])('things and people %s share R$ 10.000,50 as %j', (chosen, shares, committed) => {
  const list = guaranteesToAnalyse(Money.cents(10000.5), [...chosen].map(kind));
  expect(list.map(({ valorGarantia }) => valorGarantia)).toEqual(shares);
  expect(list.every((each) => each.percentualComprometidoOperacao === committed)).toBe(true);
});

test('guarantees are listed once, and people separately', () => {
  const guarantee = (codigoGarantia: number, codigoEspecieGarantia: number, nomeGarantia: string) => ({
    codigoGarantia,
    codigoEspecieGarantia,
    nomeGarantia,
  });
  // None of them names a guarantor, so the kinds are listed instead and the two "Aval" become one.
  const people = [guarantee(3865, 9, 'Aval'), guarantee(3865, 9, 'Aval'), guarantee(3865, 8, 'Fiança')];
  // Cheques shares its first code with Cartão and drops out of the additional guarantees. Débito
  // shares its second code with Cartão and drops out of the description.
  const list = [...people, guarantee(1, 1, 'Cartão'), guarantee(1, 2, 'Cheques'), guarantee(2, 1, 'Débito')];
  expect(listPersonalGuarantees(list)).toEqual(['Aval', 'Fiança']);
  expect(listAdditionalGuarantees(list).map(({ nomeGarantia }) => nomeGarantia)).toEqual(['Cartão', 'Débito']);
  expect(describeGuarantees(list)).toBe('Cartão e Cheques');
});

test('only available conditions are shown, in their original places', () => {
  // Only treatment 1 leaves the choice to the company, which keeps places 1 and 3.
  const conditions = [2, 1, 3, 1].map((codigoTipoTratamentoCondicao) => ({ codigoTipoTratamentoCondicao }) as SpecialCondition);
  expect(selectionEntries(conditions).map(({ index }) => index)).toEqual([1, 3]);
});

test('counts are written out, and the tax is the sum of its two parts', () => {
  expect(instalmentOptions(1, 3).map(({ label }) => label)).toEqual(['1 parcela', '2 parcelas', '3 parcelas']);
  // Types 34 and 35 cost 3,40 and 3,50, which makes 690 cents. The 1,20 of type 12 must not be
  // counted.
  const listaDespesa = [34, 12, 35].map((codigoTipoDespesa) => ({ codigoTipoDespesa, valorDespesa: 0.1 * codigoTipoDespesa }));
  expect([iofOf({ listaDespesa }), iofOf({ listaDespesa: [] })]).toEqual([690, 0]);
});

test.each([
  ['CEDULA DE CREDITO BANCARIO', 'Cédula de Crédito Bancário'],
  ['CONTRATO', 'Contrato'],
  ['termo E condições', 'Termo e Condições'],
])('the document %s has the title %s', (name, title) => expect(documentTitle(name)).toBe(title));
