import { expect, test } from 'vitest';
import { startSandbox, unsignedFor } from '@/sandbox';
import { makeTransfer, validateTransfer, type WireTransfer } from './operations';

test("a company's large transfer leaves the account when a second user has signed it, and not before", async () => {
  const { bank, logIn } = startSandbox();
  const aurora = await logIn('aurora');
  const { accounts, users } = aurora;
  const before = accounts[0].balance;
  const asked = {
    bancoDestino: '999',
    agenciaDestino: '1234-5',
    contaDestino: '45678-9',
    tipoConta: 'contaCorrente',
    propriaContaDestino: false,
    valor: '7.000,00',
    data: bank.clock.now().toLocaleDateString('pt-BR'),
    tipoContaOrigem: 'contaCorrente',
  } as WireTransfer;
  const { tokenTransacional = '' } = await validateTransfer(asked);
  const { pendency } = await makeTransfer({ tokenTransacional }, '11223344');
  expect([pendency, accounts[0].balance]).toEqual([expect.stringContaining('precisa assinar'), before]);
  expect(unsignedFor(aurora, users[0])).toEqual([]);

  const [order] = unsignedFor(aurora, users[1]);
  expect(order).toMatchObject({ amount: 700_000, receiver: 'Marina Duarte Alves' });
  order.carryOut(users[1]);
  expect(accounts[0].balance).toBe(before - 700_000);
});
