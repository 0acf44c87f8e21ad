/*
 * Follows a company's transfer of R$ 7.000,00 through both signatures. The first user orders it,
 * which counts as the first signature, and the second user finds it among the pendencies and
 * confirms it. The balance is compared after each step.
 */
import { expect, test } from 'vitest';
import { requestPendencies } from '@/base/profile/pendencies/operations';
import { makeTransfer, validateTransfer, type WireTransfer } from '@/payments/transfers/operations';
import { startSandbox } from '@/sandbox';
import { confirmPendencie } from './operations';

test("a company's large transfer leaves the account when a second user has signed it, and not before", async () => {
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('aurora', 1);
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
  // The first user has nothing left to sign, so for this user the list of pendencies is refused as
  // empty.
  await expect(requestPendencies({})).rejects.toThrow('não possui pendências');

  await logIn('aurora', 2);
  const waiting = await requestPendencies({});
  const transfer = waiting.find(({ valorOperacao }) => valorOperacao === '7.000,00');
  await confirmPendencie({ numeroSequencialOperacaoPendente: transfer?.numeroSequencialOperacaoPendente ?? 0 }, '11223344');
  // The balance is in cents, so the whole R$ 7.000,00 leaves at once with the second signature.
  expect(accounts[0].balance).toBe(before - 700_000);
});
