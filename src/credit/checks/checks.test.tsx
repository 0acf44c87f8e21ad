/*
 * Tests the custody list, the pictures and the cashing of cheques against the sandbox bank. The
 * first test goes through the screens, the second through the bank's clock and the account's
 * entries.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { futureEntriesOf } from '@/sandbox';
import { enterAsCompany, prepareCompanyCredit } from '../testing';
import { consultCheckImage, consultReceivedImage, listChecks } from './operations';
import { checkScreens } from './screens';

prepareCompanyCredit(checkScreens);

test("a rejected check comes from the archive, and if one side can't be loaded, the other is still shown", async () => {
  await enterAsCompany('CustodyChecks');
  let asked = 0;
  // Only the first picture request fails. The front is first in SIDES, so it is the side that
  // fails, while the back passes through to the sandbox.
  gateway.at(consultReceivedImage, (pass) => (asked++ === 0 ? answering(422, { error: 'Imagem em recuperação' })(pass) : pass()));
  await press('Bufê Dona Zélia');
  await see('Imagem em recuperação');
  await screen.findByLabelText('Verso do cheque');
  expect(screen.queryByLabelText('Frente do cheque')).toBeNull();
  expect(gateway.sent(consultCheckImage)).toBe(0);
});

test('a check is announced and then cashed on its date, whether anybody has looked at the list or not', async () => {
  const { accounts } = await sandbox.logIn('aurora');
  const [{ entries }] = accounts;
  // Entries count in cents: 4.280 reais are 428_000. The rejected cheque is not announced.
  expect(
    futureEntriesOf(accounts[0], sandbox.bank.clock.now()).filter(({ description }) => /Cheque/.test(description)),
  ).toMatchObject([
    { amount: 428_000, counterpart: 'Hotel Ipê Amarelo' },
    { amount: 193_550, counterpart: 'Escola Pequeno Saber' },
  ]);
  // Thirteen days pass the cheque due after 12 days but not the one due after 27.
  sandbox.bank.clock.advance(13);
  expect(entries.filter(({ description }) => description === 'Cheque compensado')).toMatchObject([{ amount: 428_000 }]);
  expect((await listChecks()).map(({ nomeEmitente }) => nomeEmitente)).toEqual(['Escola Pequeno Saber', 'Bufê Dona Zélia']);
});
