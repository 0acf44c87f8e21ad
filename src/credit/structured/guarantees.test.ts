/*
 * Checks how pledgesOf spreads an amount over the ticked investments, with known and with unknown
 * balances.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { idOf, pledgesOf } from './guarantees';

/**
 * Each product can secure 900 cents: 90% of 1,001 is 900.9, rounded down. Only the first code
 * differs, which is enough for distinct ids.
 */
const products = [1, 2, 3].map((code) => ({
  codigoProdutoGarantia: code,
  codigoModalidadeProdutoGarantia: 1,
  codigoEspecieGarantia: 12,
  percentualAntecipacaoGarantia: 90,
  nomeProdutoGarantia: `Fundo ${code}`,
  valorSaldoDisponivel: 10.01,
}));

test.each([
  ['exactly enough', [0], 900, [[1, 900]]],
  ['one cent short', [1], 901, [[2, 900]]],
  [
    "in the list's order",
    [2, 0],
    1000,
    [
      [1, 900],
      [3, 100],
    ],
  ],
  ["an investment that isn't needed stays available", [0, 1], 500, [[1, 500]]],
])('%s', (_, places, toBlock, pledged) => {
  // A Set keeps insertion order, so places [2, 0] tick the third product first; the expected
  // result still starts with the first.
  const pledges = pledgesOf(products, new Set(places.map((place) => idOf(products[place]))), Money.fromCents(toBlock));
  expect(pledges.map(({ product, valueToBeUsed }) => [product.codigoProdutoGarantia, valueToBeUsed])).toEqual(pledged);
});

test("if the bank doesn't tell how much an investment is worth, the first one is offered for the whole loan", () => {
  const unknown = products.map((product) => ({ ...product, valorSaldoDisponivel: undefined }));
  const pledges = pledgesOf(unknown, new Set(unknown.map(idOf)), Money.fromCents(5000));
  expect(pledges.map(({ valueToBeUsed }) => valueToBeUsed)).toEqual([5000]);
});
