/*
 * Checks that events at the practice bank reach the customer as messages. Each test logs in, sets
 * up an event, moves the bank's clock forward and reads the list through the same operation as the
 * app. The newest message is expected first.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { getIncluirSolicitacao } from '../cards/operations';
import { getNotificacoes } from './operations';

// Noon on 28 December 2026, close enough to the new year for the tests to cross it. Only Date is
// faked, so real timers keep running.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 11, 28, 12) }));

/**
 * Starts a new bank for each test and reduces messages to title, day and text for easy comparison.
 */
async function logIn() {
  pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  const list = async () =>
    (await getNotificacoes({ siglaAgencia: 'MII' })).map(({ titulo, data, texto }) => [titulo, data, texto]);
  return { bank, list, accounts: bank.customers.helena.accounts };
}

test('if the account cannot pay a scheduled transfer, the customer learns it', async () => {
  const { bank, list, accounts } = await logIn();
  const [from] = accounts;
  // Due on 30 December. Advancing three days passes that date, and the amount exceeds the balance
  // by 100, so the payment must fail.
  const date = DateUtil.addDays(bank.clock.now(), 2);
  const terms = { from, amount: from.balance + 100, currency: 'USD', description: 'Wire transfer', counterpart: 'Ann Reed' };
  bank.schedule({ ...terms, date });
  bank.clock.advance(3);
  // The pattern leaves the amount open, because it depends on the sample balance.
  const [title, day, text] = (await list())[0];
  expect([title, day]).toEqual(['Transferência agendada não foi feita', '2026-12-30']);
  expect(text).toMatch(/^US\$ [\d.]+,\d\d para Ann Reed\. Saldo insuficiente\.$/);
});

test('if the account cannot pay the card statement, the customer learns it', async () => {
  const { bank, list, accounts } = await logIn();
  const [from] = accounts;
  // Empties the account, so nothing is left for the statement. Fourteen days lead to 11 January,
  // past the message's date of the 8th.
  bank.move({ from, amount: from.balance, currency: 'USD', description: 'Withdrawal' });
  bank.clock.advance(14);
  expect((await list())[0]).toEqual([
    'A fatura do cartão não foi paga',
    '2027-01-08',
    'US$ 132,70 para Kovara Miami. Saldo insuficiente.',
  ]);
});

test('a new card is announced when it is on its way', async () => {
  const { bank, list } = await logIn();
  // The titles are checked before and after one day, which shows that the order alone doesn't
  // announce the card.
  await getIncluirSolicitacao({ siglaAgencia: 'MII', numeroConta: '30044-8', codigoModalidadeEntrega: 1 });
  const titles = async () => (await list()).map(([title]) => title);
  expect(await titles()).not.toContain('Seu cartão está a caminho');
  bank.clock.advance(1);
  expect(await titles()).toContain('Seu cartão está a caminho');
});

test('the tax form of a year comes at the end of the following January', async () => {
  const { bank, list } = await logIn();
  const forms = async () =>
    (await list()).filter(([title]) => /informe de juros/.test(title)).map(([title, day]) => [title, day]);
  // In December 2026 the latest form is the one for 2025, dated the January before.
  expect(await forms()).toEqual([['Seu informe de juros de 2025 está pronto', '2026-01-31']]);
  // Thirty-five days lead to 1 February 2027, just after the next form. The exact comparison also
  // requires that the form for 2025 is no longer listed.
  bank.clock.advance(35);
  expect(await forms()).toEqual([['Seu informe de juros de 2026 está pronto', '2027-01-31']]);
});
