/*
 * Runs the overdraft journey against the sandbox bank: raising a limit, a second account, pending
 * approval, failed loading and an expired session. Most steps go through the screens, while
 * `gateway.at` swaps single answers and `gateway.sent` counts requests. The sandbox keeps money in
 * cents, whereas the operations and the text fields use reais. The rules in `limit.ts` that decide
 * about lost answers, slider steps and messages are also called directly.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ACCESS_EXPIRED } from '@/core/errors';
import { EventBus } from '@/core/events';
import { press, see, stack } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without } from '@/journeys/testing';
import { openAccount, unsignedFor } from '@/sandbox';
import { enterAsCompany, givePassword, prepareCompanyCredit } from '../testing';
import { hasTaken, showsUserMessage, stepIn } from './limit';
import { changeOverdraftLimit, consultOverdraftLimit, type OverdraftData } from './operations';
import { overdraftScreens } from './screens';

prepareCompanyCredit(overdraftScreens);

// The first signature leaves the limit as it was. The second one is given directly in the sandbox,
// and completes the order that `changeOverdraftLimit` left waiting.
test("a company's higher overdraft limit requires two signatures, and isn't possible on a newly released phone", async () => {
  const { account, customer } = await enterAsCompany('OverdraftLimit');
  fireEvent.change(await screen.findByRole('textbox', { name: 'Novo limite' }), { target: { value: '12.500,00' } });
  await press('Alterar limite');
  await givePassword();
  await see(/^Outra pessoa da empresa precisa assinar/);
  expect(account.overdraft).not.toBe(1_250_000);
  // The hint depends on who is logged in: the person who has signed reads that someone else must,
  // the other one that it's their turn.
  await sandbox.logIn('aurora', 2);
  expect((await consultOverdraftLimit()).textoMensagem).toMatch(/^Você precisa assinar/);
  const [, second] = customer.users;
  sandbox.bank.signOrder(customer, unsignedFor(customer, second)[0], second);
  expect(account.overdraft).toBe(1_250_000);

  // The count is taken before Bento enters, because `useLimits` must not ask for limits on an
  // unauthorised phone.
  const asked = gateway.sent(consultOverdraftLimit);
  await enterAsCompany('OverdraftLimit', 'bento');
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer', 'OverdraftLimitQuarentine']));
  expect(gateway.sent(consultOverdraftLimit)).toBe(asked);
});

test("a second account doesn't get the same limit again", async () => {
  const { marina } = sandbox.bank.customers;
  // Of the 500_000 cents a person can get, 300_000 are used up by this account. That leaves
  // 200_000 for the first one, the R$ 2.000,00 expected below.
  openAccount({ owner: marina, branch: '1234-5', number: '90001-1', overdraft: 300_000 });
  marina.accounts[0].overdraft = 0;
  await enterAsCompany('OverdraftLimit', 'marina');
  await see('R$ 2.000,00');
  // After a lost answer, the current limit tells whether the change has reached the bank.
  const now = await consultOverdraftLimit();
  expect(hasTaken(now, 0)).toBe(true);
  // Only a change that wasn't pending before can be the lost one.
  const pending = { ...now, indicadorPendencia: 'S' };
  // The limit is still 0, not 500, so the pending flag has to decide. It proves the change only if
  // `before` is known and wasn't pending.
  expect([now, pending, undefined].map((before) => hasTaken(pending, 500, before))).toEqual([true, false, false]);
});

// Either sign is enough for `isPending`: the flag "S", or a current limit that differs from the
// 12500 asked for. A missing limit differs too.
test.each([
  ['the bank says so at once', answering(200, { valorLimiteAtual: 1000, indicadorPendencia: 'S' })],
  ['only the limits tell it', without('valorLimiteAtual', 'indicadorPendencia')],
])("a limit that still has to be approved isn't shown as changed if %s", async (_when, answer) => {
  gateway.at(changeOverdraftLimit, answer);
  await enterAsCompany('OverdraftLimit');
  fireEvent.change(await screen.findByRole('textbox', { name: 'Novo limite' }), { target: { value: '12.500,00' } });
  await press('Alterar limite');
  await givePassword();
  await see('O novo limite ainda não vale');
});

test("if the limits can't be loaded, the customer is told and goes back", async () => {
  gateway.at(consultOverdraftLimit, answering(503, { error: 'Fora do ar' }));
  await enterAsCompany('OverdraftLimit');
  await see('Hmm...');
  await press(/^(ok|fechar)$/i);
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
});

test('if the session has expired at the bank, the customer is led to a new login instead of back', async () => {
  const expired = vi.fn();
  EventBus.subscribe(ACCESS_EXPIRED, 'test', expired);
  gateway.at(consultOverdraftLimit, answering(401));
  await enterAsCompany('OverdraftLimit');
  await press(/^ok$/i);
  await waitFor(() => expect(expired).toHaveBeenCalledOnce());
  // The limit screen stays on the stack, which shows that closing the message didn't also navigate
  // back.
  expect(stack()).toEqual(['HomeTabContainer', 'OverdraftLimit']);
});

test('the slider only uses a published number as its step, and the message is only shown if there is no other one', () => {
  const summaries = ['{"stepMultiple":50}', '{"stepMultiple":"50"}', '{"stepMultiple":0}', '{}', 'null', '{', undefined];
  // "null" is valid JSON, but taking a property from null throws, so it ends in the same catch as
  // the broken "{". `undefined` becomes "{}" through the default parameter.
  expect(summaries.map((summary) => stepIn(summary))).toEqual([50, 100, 100, 100, 100, 100, 100]);
  const others = [{}, { indicadorOferta: 'S' }, { indicadorPendencia: 'S' }, { indicadorInterrupcaoTransacao: 'S' }];
  const none = { indicadorExibicaoTela: 'S', indicadorOferta: 'N', indicadorPendencia: 'N', indicadorInterrupcaoTransacao: 'N' };
  const shown = others.map((other) => showsUserMessage({ ...none, ...other } as OverdraftData));
  expect(shown).toEqual([true, false, false, false]);
});
