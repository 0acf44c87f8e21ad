import { expect, test } from 'vitest';
import { cardsOf, NEW_LOAN } from './loans';
import type { Loan } from './operations';

const loan = { numeroContratoOperacao: '1' } as Loan;
test.each([
  ['none yet', [], 0, [NEW_LOAN]],
  ['one, and the bank would lend more', [loan], 500, [loan, NEW_LOAN]],
  ['one, and no limit left', [loan], 0, [loan]],
  ['one, and no word on the limit', [loan], undefined, [loan, NEW_LOAN]],
])('%s', (_, listaOperacao, valorLimiteDisponivel, cards) => {
  expect(cardsOf({ operacoes: { listaOperacao }, limites: { valorLimiteDisponivel } })).toEqual(cards);
});
