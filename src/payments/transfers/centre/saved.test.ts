/*
 * Checks which fields are read from a favourite's action, and how the variation decides the kind
 * of an account at this bank.
 */
import { expect, it } from 'vitest';
import { createTranferParms, destinationAt } from './saved';

// Unknown names, an action with a single question mark, names that objects inherit and a name
// without a value must all be left out.
it.each([
  ['aparelho:menu?acao=tela/T/entrada?banco=341&variacao=51&cor=azul', { bancoDestino: '341', variacaoDestino: '51' }],
  ['tela/T/entrada?banco=341', {}],
  ['a?b?constructor=1&__proto__=2&toString=3&banco', {}],
])('parses the favourite %s', (action, account) => {
  expect(createTranferParms(action)).toEqual(account);
});

it.each([
  ['00', '1', undefined],
  ['51', '2', '51'],
])('an account with the variation %s is of kind %s', (variacaoDestino, tipoConta, shown) => {
  expect(destinationAt('999', { variacaoDestino })).toMatchObject({ tipoConta, variacaoDestino: shown });
});
