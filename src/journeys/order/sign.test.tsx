import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { gateway } from '@/core/request';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { answer, startSandbox } from '@/sandbox';
import { pressEnter, type } from '../flow/testing';
import type { Movement } from '../movement/movement';
import { CURRENT_ACCOUNT } from '../source/source';
import { pretendKit } from '../testing';
import { sign } from './sign';

const pay = gateway('teste').post<{ valor: number }, { recibo: number }>('v1/paga', { signed: true });
const paid = vi.fn(({ body }) => ({ recibo: body.valor }));

beforeEach(() => {
  KovUser.clear();
  paid.mockClear();
});

/** Presses "Pagar" and waits for the password sheet. */
async function start(name: 'marina' | 'otavio' | 'aurora' = 'marina', title: Movement | string = 'Pagar R$ 5,00') {
  const customer = pretendKit();
  const sandbox = startSandbox({ answers: [answer(pay, paid)] });
  await sandbox.logIn(name);
  render(<OverlayHost />);
  const leaves = vi.spyOn(sandbox.phone.holder, 'visitNativeScreen');
  const signed = sign({ title, repeatable: true, send: (password) => pay({ valor: 5 }, password) });
  return { ...sandbox, customer, leaves, signed };
}

async function typePassword(password: string) {
  await type('Senha de 8 dígitos', password);
  await pressEnter();
}

test('an operation is sent once, with the right password', async () => {
  const { signed } = await start();
  await typePassword('99999999');
  await screen.findByText('Senha incorreta. Você ainda tem 2 tentativas.');
  expect(paid).not.toHaveBeenCalled();

  await typePassword('11223344');
  expect(await signed).toEqual({ kind: 'done', answer: { recibo: 5 } });
  expect(paid).toHaveBeenCalledOnce();
});

test("a company's user signs a contract with the password of the key, which may contain letters", async () => {
  const { bank, logIn } = startSandbox({ answers: [answer(pay, paid)] });
  await logIn('aurora');
  bank.customers.aurora.users[0].passwords[8].text = 'Forno7am';
  render(<OverlayHost />);
  const signed = sign({
    title: 'Assinar contrato',
    repeatable: true,
    length: 8,
    send: (password) => pay({ valor: 5 }, password),
  });
  await typePassword('Forno7am');
  expect(await signed).toMatchObject({ kind: 'done' });
});

test('closing the password sheet signs nothing', async () => {
  const { signed } = await start();
  await screen.findByLabelText('Senha de 8 dígitos');
  fireEvent.click(screen.getByLabelText('Fechar'));
  expect(await signed).toBeUndefined();
  expect(paid).not.toHaveBeenCalled();
});

test('the password sheet says where the money goes, and if the account has too little', async () => {
  await start('marina', { does: 'invest', payee: 'Viagem', amount: Money.cents(1_000_000), source: CURRENT_ACCOUNT });
  const warning = await screen.findByText(/^Falta saldo na conta/);
  // Screen readers begin at the password.
  expect(warning.closest('[role=alert]')).not.toBeNull();
  expect(screen.getByLabelText('Senha de 8 dígitos').getAttribute('aria-description')).toBe('em Viagem');
});

test.each([undefined, { monthly: Money.cents(undefined as never) }])(
  'nobody signs an amount that the bank has not sent',
  async (amount) => {
    const { customer, signed } = await start('marina', { does: 'hire', amount });
    expect(await signed).toBeUndefined();
    expect(customer.saw).toEqual([expect.stringContaining('O banco não enviou todos os dados')]);
    expect(screen.queryByLabelText('Senha de 8 dígitos')).toBeNull();
  },
);

test("a phone that hasn't been released must be released before the password is requested", async () => {
  const { leaves, signed } = await start('otavio');
  expect(await signed).toBeUndefined();
  expect(screen.queryByLabelText('Senha de 8 dígitos')).toBeNull();
  expect(leaves.mock.lastCall?.[0]).toBe('tela/AutorizacaoParaTransacoesFinanceiras/entrada');
});

test("a company's employee signs with the account's password", async () => {
  const { signed } = await start('aurora');
  await screen.findByLabelText('Senha de 6 dígitos');
  fireEvent.click(screen.getByLabelText('Fechar'));
  await signed;
});
