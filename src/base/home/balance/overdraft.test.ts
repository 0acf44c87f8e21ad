/*
 * Passes overdraftUse a record with one account and a limit of 1.000,00, then turns the result
 * into a percentage.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { BalanceTypeConstants as types } from '@/journeys/balances';
import { overdraftUse, usedPercentage } from './overdraft';

// Owing 500,00 is half the limit; owing 1.500,00 stops at 100. Zero days rule out use, while
// absent days leave it to the account's own balance.
test.each([
  ['-500,00', -50_000, 3, 50],
  ['-1.500,00', -150_000, 3, 100],
  // An investment counts on the home, but the account still owes the same.
  ['-500,00', -20_000, 3, 50],
  ['0,00', 0, 3, undefined],
  ['-500,00', -50_000, 0, undefined],
  ['-500,00', -50_000, undefined, 50],
  ['0,00', -20_000, undefined, undefined],
])('with %s in the account and %i cents on the home, for %s days, the overdraft is used by %s per cent', (...given) => {
  const [valor, shown, days, percentage] = given;
  const saldos = [
    { tipo: types.saldoCC.tipo, nomeItem: 'Conta corrente', valor },
    { tipo: types.chequeEspecial.tipo, nomeItem: 'Limite', valor: '1.000,00', valorDisponivel: '1.000,00' },
  ];
  const use = overdraftUse({ gruposSaldos: [{ codigoTipo: 1, saldos }], quantidadeDiasUsoLimite: days }, Money.fromCents(shown));
  // Without a use or a limit this stays undefined.
  expect(use?.limit && usedPercentage(use.used, use.limit)).toBe(percentage);
});
