import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RepetitionFrequency } from '@/journeys/series/series';
import { settingsOf } from '@/pix/limits/book/sandbox';
import { dayText, startSandbox, unsignedFor } from '@/sandbox';
import { makeTransfer, validateTransfer, type WireTransfer } from './operations';

let sandbox: ReturnType<typeof startSandbox>;
let aurora: Awaited<ReturnType<typeof sandbox.logIn>>;
beforeEach(async () => {
  vi.setSystemTime(new Date(2031, 2, 10, 21));
  sandbox = startSandbox();
  aurora = await sandbox.logIn('aurora');
  sandbox.bank.move({ to: aurora.accounts[0], amount: 2_000_000, description: 'Depósito' });
});
afterEach(() => void vi.useRealTimers());

async function transfer(to: Partial<WireTransfer> = {}) {
  const { tokenTransacional = '' } = await validateTransfer({
    bancoDestino: '999',
    agenciaDestino: '1234-5',
    contaDestino: '45678-9',
    tipoConta: 'contaCorrente',
    propriaContaDestino: false,
    valor: '7.000,00',
    data: '10/03/2031',
    tipoContaOrigem: 'contaCorrente',
    ...to,
  } as WireTransfer);
  return makeTransfer({ tokenTransacional }, '11223344');
}
const waiting = () => unsignedFor(aurora, aurora.users[1]).filter(({ amount }) => amount === 700_000);
const sign = () => sandbox.bank.signOrder(aurora, waiting()[0], aurora.users[1]);

test("a company's large transfer leaves the account when a second user has signed it, and not before", async () => {
  const [account] = aurora.accounts;
  const before = account.balance;
  const { pendency } = await transfer();
  expect([pendency, account.balance]).toEqual([expect.stringContaining('Falta a assinatura'), before]);
  expect(waiting()).toMatchObject([{ receiver: 'Marina Duarte Alves' }]);
  sign();
  expect(account.balance).toBe(before - 700_000);
});

test('transfers that wait for a signature count towards the limit of the night in which they are signed', async () => {
  settingsOf(aurora).night.value = 1_000_000;
  await transfer();
  await transfer();
  sign();
  expect(sign).toThrow('limite noturno');
  expect(waiting()).toHaveLength(1);
  vi.setSystemTime(new Date(2031, 2, 11, 9));
  sign();
  expect(waiting()).toEqual([]);
});

test('a monthly transfer that is signed late still ends on the day that the first user has chosen', async () => {
  vi.setSystemTime(new Date(2031, 2, 10, 9));
  await transfer({ periodicidade: RepetitionFrequency.MONTHLY, quantidade: 3 });
  expect(waiting()).toMatchObject([
    { conditions: expect.arrayContaining(['A segunda vez é em 10/04/2031, e a última em 10/05/2031']) },
  ]);
  vi.setSystemTime(new Date(2031, 2, 20, 9));
  sign();
  const [account] = aurora.accounts;
  expect(account.entries.at(-1)).toMatchObject({ amount: -700_000 });
  const days = account.scheduled.filter(({ amount }) => amount === 700_000).map(({ date }) => dayText(date));
  expect(days).toEqual(['10/04/2031', '10/05/2031']);
});

test('whoever signs a transfer reads to which account it goes, and so does whoever reads the statement, if the holder is unknown', async () => {
  const elsewhere = { bancoDestino: '318', agenciaDestino: '0412', contaDestino: '77777-7', cpfCnpj: '39053344705' };
  vi.setSystemTime(new Date(2031, 2, 10, 9));
  await transfer({ ...elsewhere, tipoTransferencia: 'TED' });
  const account = 'Banco Serra Azul, agência 0412, conta 77777-7';
  expect(waiting()).toMatchObject([{ receiver: account, conditions: [expect.stringContaining('390.533.447-05')] }]);
  sign();
  expect(aurora.accounts[0].entries.at(-1)).toMatchObject({ description: 'TED enviada', counterpart: account });
});
