/*
 * Tests the custody screens and the cashing of cheques against the sandbox bank. Some tests change
 * the bank's own records or its clock and then check what the open screen, the account's entries
 * or the list request says.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { bankChanged } from '@/core/query';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { chequesOf, futureEntriesOf } from '@/sandbox';
import { enterAsCompany, prepareCompanyCredit } from '../testing';
import { consultChequeImage, consultReceivedImage, listCheques } from './operations';
import { chequeScreens } from './screens';

prepareCompanyCredit(chequeScreens);

test("a rejected cheque comes from the archive, and if one side can't be loaded, the other is still shown", async () => {
  await enterAsCompany('CustodyCheques');
  let asked = 0;
  // The counter fails the first request only. SIDES starts with the front, so the front is refused
  // and the back passes.
  gateway.at(consultReceivedImage, (pass) => (asked++ === 0 ? answering(422, { error: 'Imagem em recuperação' })(pass) : pass()));
  await press('Bufê Dona Zélia');
  await see('Imagem em recuperação');
  await screen.findByLabelText('Verso do cheque');
  expect(screen.queryByLabelText('Frente do cheque')).toBeNull();
  expect(gateway.sent(consultChequeImage)).toBe(0);
});

test('an open cheque shows what the bank says now', async () => {
  const { customer } = await enterAsCompany('CustodyCheques');
  await press('Hotel Ipê Amarelo');
  await see('R$ 4.280,00');
  // Changes the bank's stored cheque in place. Amounts are in cents here, so 420_000 must appear
  // as R$ 4.200,00.
  Object.assign(chequesOf(customer)[0], { amount: 420_000 });
  // The screen does not watch the bank; this call makes it ask again. The same is needed after the
  // clock moves.
  bankChanged();
  await see('R$ 4.200,00');
  sandbox.bank.clock.advance(13);
  bankChanged();
  await see('Este cheque não está mais em custódia');
});

test('a cheque is announced and then cashed on its date, whether anybody has looked at the list or not', async () => {
  const { accounts } = await sandbox.logIn('aurora');
  const [{ entries }] = accounts;
  expect(
    futureEntriesOf(accounts[0], sandbox.bank.clock.now()).filter(({ description }) => /Cheque/.test(description)),
  ).toMatchObject([
    { amount: 428_000, counterpart: 'Hotel Ipê Amarelo' },
    { amount: 193_550, counterpart: 'Escola Pequeno Saber' },
  ]);
  // Thirteen days pass the cheque due after 12 days, but not the other accepted one, which stays
  // in the list with the rejected one.
  sandbox.bank.clock.advance(13);
  expect(entries.filter(({ description }) => description === 'Cheque compensado')).toMatchObject([{ amount: 428_000 }]);
  expect((await listCheques()).map(({ nomeEmitente }) => nomeEmitente)).toEqual(['Escola Pequeno Saber', 'Bufê Dona Zélia']);
});
