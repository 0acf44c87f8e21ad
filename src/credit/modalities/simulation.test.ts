/*
 * Checks the amount limits at their edges and the fields of a terms request, without screens or a
 * bank.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { checkAmount, deadlinesRequest } from './simulation';

test.each([
  [0, undefined, /^Quanto você quer financiar/],
  [1, undefined, /^$/],
  [499, 500, /abaixo do limite/],
  [500, 500, /^$/],
  [9000, 500, /^$/],
  [9001, 500, /acima do limite/],
])('%i cents, from %s to 9000: %s', (amount, least, told) => {
  // Money.cents(90) is 9000 cents. An accepted amount gives undefined, which becomes empty text
  // and matches /^$/.
  expect(checkAmount(Money.fromCents(amount), { least: Money.fromCents(least), most: Money.cents(90) }) ?? '').toMatch(told);
});

test('a simulation only contains a seller if there is one', () => {
  const line = { codigoLinhaCredito: 2308, nomeLinhaCredito: 'Energia' };
  const project = { line, amount: Money.cents(1500.5), limit: Money.cents(9000), firstDue: '10/02/2027' };
  const request = { valorSolicitado: 1500.5, limiteDisponivel: 9000, dataPrimeiroVencimento: '10/02/2027' };
  const seller = { numeroConvenio: 7, cnpj: '45723174000110' };
  // toStrictEqual also fails on a key that holds undefined, so the seller's fields have to be
  // absent. The line's code is left out too, as for renewable energy.
  expect(deadlinesRequest(project)).toStrictEqual(request);
  expect(deadlinesRequest({ ...project, partner: { ...seller, nomeConvenio: 'Sol' } })).toStrictEqual({ ...request, ...seller });
});
