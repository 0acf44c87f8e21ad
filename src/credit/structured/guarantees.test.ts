import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { idOf, pledgesOf } from './guarantees';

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
  const pledges = pledgesOf(products, new Set(places.map((place) => idOf(products[place]))), Money.fromCents(toBlock));
  expect(pledges.map(({ product, valueToBeUsed }) => [product.codigoProdutoGarantia, valueToBeUsed])).toEqual(pledged);
});
