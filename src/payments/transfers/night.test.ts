import { afterEach, expect, test, vi } from 'vitest';
import { startSandbox } from '@/sandbox';
import { makeTransfer, validateTransfer, type WireTransfer } from './operations';

afterEach(() => void vi.useRealTimers());

test('at night, transfers to others share the limit of Pix, unless they are scheduled', async () => {
  vi.setSystemTime(new Date(2031, 2, 10, 21));
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('dalva');
  bank.move({ to: accounts[0], amount: 500_000, description: 'Depósito' });
  const ask = (valor: string, data = '10/03/2031') =>
    validateTransfer({
      bancoDestino: '999',
      agenciaDestino: '1234-5',
      contaDestino: '45678-9',
      tipoConta: 'contaCorrente',
      propriaContaDestino: false,
      valor,
      data,
      tipoContaOrigem: 'contaCorrente',
    } as WireTransfer);
  const { tokenTransacional = '' } = await ask('600,00');
  await makeTransfer({ tokenTransacional }, '11223344');
  await expect(ask('400,01')).rejects.toThrow(/limite noturno permite até R\$ 400,00/);
  await ask('400,00');
  await ask('900,00', '11/03/2031');
});
