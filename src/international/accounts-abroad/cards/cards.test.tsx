/*
 * Checks the cards against the sandbox's bank: activation, blocking, requests for new cards and
 * the choice of steps and statements. Most tests call the operations or plain functions directly,
 * and one renders the screen of a card. Those that need a customer start a sandbox and log in as
 * Helena before the first request. Time passes only where a test advances the bank's clock, which
 * is how requested cards get delivered.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { placeAfter } from '@/journeys/flow/steps';
import { pretendKit, rewritten, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { start } from '../frame/start';
import { abroad } from '../frame/store';
import { loadRotulos } from '../labels/language';
import CartaoExterior from './CartaoExterior';
import {
  getActivateCard,
  getCardAccounts,
  getIncluirSolicitacao,
  getIncluirSolicitacaoDependente,
  getSetCardStatus,
  obterSolicitacaoCartao,
  type Statement,
} from './operations';
import { deliveries } from './request/delivery';
import { findPerson } from './request/findPerson';
import { requestSteps } from './request/flow';
import { statementsOf } from './statement/statements';
import { shownDigits } from './status';

/**
 * The account that pays for the cards in these tests, spread into each request.
 */
const NEW_YORK = { siglaAgencia: 'NYK', numeroConta: '41275-0' };

test("a refusal by the bank isn't a success", async () => {
  pretendKit();
  await startSandbox().logIn('helena');
  // Asks the bank again on each call, so it sees the state after the step before.
  const awaiting = async () => (await getCardAccounts({ customerId: '1' })).find(({ situacao }) => situacao === 'PENDENTE');
  const { referenceId = '' } = (await awaiting()) ?? {};
  // The wrong digits must reject and also leave the card as it was, which the next line checks.
  await expect(getActivateCard({ referenceId, ultimosDigitos: '0000' })).rejects.toThrow('Os dígitos não são deste cartão');
  expect(await awaiting()).toBeDefined();
  await getActivateCard({ referenceId, ultimosDigitos: '7716' });
  expect(await awaiting()).toBeUndefined();

  await getIncluirSolicitacao({ ...NEW_YORK, codigoModalidadeEntrega: 1 });
  // The same request succeeded a line earlier, so the refusal is due to the one still open.
  await expect(getIncluirSolicitacao({ ...NEW_YORK, codigoModalidadeEntrega: 1 })).rejects.toThrow(
    'Você já tem um pedido em análise',
  );
});

test('an express card costs its fee at once, arrives within the promised days, and keeps its digits to itself until it is activated', async () => {
  pretendKit();
  const { bank, logIn } = startSandbox();
  const helena = await logIn('helena');
  const balances = () => helena.accounts.map(({ balance }) => balance);
  // The order of the accounts matters: the second one is the New York account that pays.
  const [miami, newYork] = balances();
  await getIncluirSolicitacao({ ...NEW_YORK, codigoModalidadeEntrega: 2 });
  await getIncluirSolicitacaoDependente({ ...NEW_YORK, codigoModalidadeEntrega: 1, idDependente: '900123456' });
  // The express fee is 5000 cents, USD 50.00, and is gone before any delivery. The dependent's
  // card with normal delivery adds nothing, and the Miami account stays untouched.
  expect(balances()).toEqual([miami, newYork - 5000]);
  // Skips the two cards that she has from the start, so only newly delivered ones are left.
  const holders = async () => (await getCardAccounts({ customerId: '1' })).slice(2).map(({ nomeTitular }) => nomeTitular);
  // Four days bring the express card but not the normal one, which needs the seven further days
  // below.
  bank.clock.advance(4);
  expect(await holders()).toEqual([helena.mainHolder.name]);
  expect((await obterSolicitacaoCartao())?.protocoloEmAnalise).toBeUndefined();
  // The request is no longer open, but a card delivered lately is a reason of its own to refuse
  // another.
  await expect(getIncluirSolicitacao({ ...NEW_YORK, codigoModalidadeEntrega: 1 })).rejects.toThrow('já recebeu um novo cartão');
  bank.clock.advance(7);
  expect(await holders()).toEqual([helena.mainHolder.name, 'Daniel Prado Costa']);
  const [, , own] = await getCardAccounts({ customerId: '1' });
  // The digits stay hidden before activation, as the customer has to read them off the card to
  // prove that it has arrived.
  expect(shownDigits(own)).toBe('');
  expect(shownDigits(await getActivateCard({ referenceId: own.referenceId, ultimosDigitos: '7717' }))).toBe('7717');

  // Whoever has lost that one, too, gets another.
  await getSetCardStatus({ referenceId: own.referenceId, situacao: 'BLOQUEADO' });
  await getIncluirSolicitacao({ ...NEW_YORK, codigoModalidadeEntrega: 1 });
});

// The columns are the state, the texts that must appear and those that must not. The last row
// stands for a state that the app has never heard of: nothing may be taken away from the customer
// then.
test.each([
  ['PENDENTE', ['Ativar cartão'], []],
  ['ATIVO', ['Bloquear cartão'], ['Ativar cartão', 'Desbloquear cartão']],
  ['we know nothing of', ['Ativar cartão', 'Bloquear cartão', 'Desbloquear cartão'], []],
])('a card in the state %s offers %s', async (situacao, offered, missing) => {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  await start();
  const { at, lastTo } = standBefore(bank);
  // Changes the state in the bank's answer on its way to the app, so the screen meets states that
  // the sandbox wouldn't give this card.
  at(
    getCardAccounts,
    rewritten((name, value) => (name === 'situacao' ? situacao : value)),
  );
  const [{ referenceId }] = await getCardAccounts({ customerId: '1' });
  render(<CartaoExterior route={{ name: 'CartaoExterior', params: { referenceId } }} navigation={{} as any} />);
  // Waits for what is expected first. Only then does the absence of the other texts mean anything,
  // since nothing is there while the card loads.
  for (const text of offered) await screen.findByText(text);
  for (const text of missing) expect(screen.queryByText(text)).toBeNull();
  // Only the unknown state offers three texts. The rest is about its separate line for unblocking.
  if (offered.length < 3) return;
  fireEvent.click(screen.getByText('Desbloquear cartão'));
  // Without a switch to show the result, the customer has to be told.
  await vi.waitFor(() => expect(customer.saw).toContain('Ativo'));
  expect(lastTo(getSetCardStatus)).toMatchObject({ referenceId, situacao: 'ATIVO' });
});

test('a person is found by CPF, unless the document is an SSN', async () => {
  pretendKit();
  await startSandbox().logIn('helena');
  expect(await findPerson('900123456', 'ssnNumber')).toMatchObject({ nomeCliente: 'Daniel Prado Costa' });
  expect(await findPerson('12345678909')).toMatchObject({ nomeCliente: 'Marina Duarte Alves' });
  // The same number as in the first line, now looked up as a CPF: no match gives an empty person,
  // not an error.
  expect(await findPerson('900123456')).toEqual({});
});

test.each([
  ['US', 'up to 10 business days', 'up to 3 business days'],
  ['CA', 'up to 20 business days', 'up to 7 business days'],
])('a card sent to %s takes the right time', async (textoEnderecoQuinto, normal, urgent) => {
  startSandbox();
  await loadRotulos('en-US');
  // The ids are the codes of delivery that a request carries, so 1 must stay the free one and 2
  // the one for USD 50.00.
  expect(deliveries(abroad.getState().rotulos, { textoEnderecoQuinto })).toEqual([
    { id: 1, name: 'Standard', pgto: 'Free', prev: normal },
    { id: 2, name: 'Express', pgto: 'USD 50.00', prev: urgent },
  ]);
});

test.each([
  [1, 'ConfigurarTempoHabitacao'],
  [2, 'ConfigurarValorTempoHabitacao'],
])('housing of the kind %i leads to %s', (codigoEstadoHabitacao, next) => {
  const housing = requestSteps.findIndex(({ name }) => name === 'SituacaoHabitacional');
  // placeAfter gives a position in the list of steps, which depends on the answers so far. Only
  // kind 2 comes to the step with the price.
  const place = placeAfter(requestSteps, housing, { isForDependent: false, codigoEstadoHabitacao });
  expect(requestSteps[place].name).toBe(next);
});

test("the statement before January's is December's", () => {
  // Only these two fields matter for the search, hence the cast.
  const of = (mesAno: string, referenceId = 'a') => ({ mesAno, referenceId }) as Statement;
  const all = [of('2026-12'), of('2027-01', 'b'), of('2027-01')];
  // Card "b" has a statement for the same month and must not be picked. The former month crosses
  // the year, from 2027-01 to 2026-12, so lowering the month's number alone wouldn't find it.
  expect(statementsOf(all, 'a', '2027-01')).toEqual({ statement: all[2], former: all[0] });
});
