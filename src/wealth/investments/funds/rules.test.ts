/*
 * Pins down the rules of the fund screens: filtering and sorting the catalogue, listing families,
 * the closing time for investing, and the file names of fund documents. The cases run on three
 * small funds and a faked clock, so they depend on neither the bank nor the time of day.
 */
import { expect, test, vi } from 'vitest';
import { bankMinute, isTimeLimitExpired } from './application/closingTime';
import { type FundFilter, filterFunds, getFilterQuantity, getFundFamilies, NO_FILTER } from './catalogue/filter';
import type { Fund } from './operations';
import { FUND_DOCUMENTS, fileOf } from './position/actions';

const fund = (name: string, family: string, code: number, risk: number, least: number, year: number) =>
  ({
    nomeReduzidoFundo: name,
    textoTipoFamiliaFundo: family,
    codigoTipoFamiliaFundo: code,
    codigoTipoRiscoFundo: risk,
    valorAplicacaoMinimo: least,
    percentualRentabilidadePrimeiroAno: year,
  }) as Fund;
/**
 * Ações and Pré lie on either side of a minimum of 500, and the order by return differs from the
 * order by risk.
 */
const funds = [fund('DI', 'Fixa', 1, 10, 1, 9), fund('Ações', 'Bolsa', 2, 40, 500, 14), fund('Pré', 'Fixa', 3, 20, 499.99, 11)];

// By default the highest return comes first (14, 11, 9), while 'risk' puts the lowest first. The
// count adds up the chosen values, so two risks count as 2, and neither the sorting nor the search
// counts.
test.each<[Partial<FundFilter>, string, string[], number]>([
  [{}, '', ['Ações', 'Pré', 'DI'], 0],
  [{ currentSort: 'risk' }, '', ['DI', 'Pré', 'Ações'], 0],
  [{}, 'ACOES', ['Ações'], 0],
  [{ initialValue: 500 }, '', ['Ações'], 1],
  [{ query: { codigoTipoFamiliaFundo: [], codigoTipoRiscoFundo: ['10', '20'] } }, '', ['Pré', 'DI'], 2],
  [{ query: { codigoTipoFamiliaFundo: ['2'], codigoTipoRiscoFundo: ['10'] } }, '', [], 2],
])('the filter %j with the search "%s"', (chosen, search, names, count) => {
  const filter = { ...NO_FILTER, ...chosen };
  expect(filterFunds(funds, filter, search).map((each) => each.nomeReduzidoFundo)).toEqual(names);
  expect(getFilterQuantity(filter)).toBe(count);
});

test('a family is listed once, with its first code', () => {
  expect(getFundFamilies(funds)).toEqual([
    { name: 'Fixa', cod: 1 },
    { name: 'Bolsa', cod: 2 },
  ]);
});

// Brasília is three hours behind UTC and investing ends five minutes early: with a closing time of
// 16:00, 18:54:59 UTC (15:54:59) is in time and 18:55:00 is too late. 01:30 UTC is still 22:30 of
// the evening before. Without a closing time there is no answer.
test.each([
  ['16:00:00', '18:58:59', true],
  ['16:00', '18:55:00', true],
  ['16:00', '18:54:59', false],
  ['16:00', '17:58:00', false],
  ['16:00', '01:30:00', true],
  [undefined, '15:00:00', undefined],
])("if a fund closes at %s in Brasília, at %s UTC it's too late: %s", (closing, utc, isExpired) => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`2026-05-15T${utc}Z`) });
  expect(isTimeLimitExpired(closing, bankMinute())).toBe(isExpired);
  vi.useRealTimers();
});

// The number has 13 digits. Padded to 14 it starts with 04123001, which follows the document's
// prefix in the file name.
test('a document is found by the first part of the CNPJ, even without its leading zero', () => {
  expect(fileOf(FUND_DOCUMENTS[0], 4_123_001_000_190)).toBe('REG04123001.pdf');
});
