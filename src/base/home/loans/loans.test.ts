import { expect, test } from 'vitest';
import { cardsOf, NEW_LOAN } from './loans';
import type { Loan } from './operations';

const loan = { numeroContratoOperacao: '1' } as Loan;
test.each([
  ['none yet', [], 0, [NEW_LOAN]],
  ['a loan, and the bank offers more', [loan], 500, [loan, NEW_LOAN]],
  ['a loan without any limit left', [loan], 0, [loan]],
  ['a loan with an unknown limit', [loan], undefined, [loan, NEW_LOAN]],
])('%s', (_, listaOperacao, valorLimiteDisponivel, cards) => {
  expect(cardsOf({ operacoes: { listaOperacao }, limites: { valorLimiteDisponivel } })).toEqual(cards);
});
