import { expect, test } from 'vitest';
import { gateway, service } from '@/core/request';
import { answer, answerAnyone, cents, reais, refuse, startSandbox } from '@/sandbox';

const logIn = service('ServicoTeste').post<{ who: 'marina' | 'aurora' | 'rafael'; user?: number }>('entrar');
const logOut = service('ServicoTeste').post('sair');
const readBalance = gateway('teste').get<void, { saldo: number }>('v1/saldo');
const pay = gateway('teste').post<{ valor: number; agencia: string; conta: string }, { saldo: number }>('v1/paga', {
  signed: true,
});
const readNote = gateway('teste').get<{ id: string; filter?: string[] }, any>('v1/notas/{id}/texto', {
  headers: { 'X-Token': '{token}' },
});

const answers = [
  answerAnyone(logIn, ({ body, bank, session }) => {
    const customer = bank.customers[body.who];
    session.logIn(customer, customer.users[body.user ?? 0]);
  }),
  answer(logOut, ({ session }) => session.logOut()),
  answer(readBalance, ({ account }) => ({ saldo: reais(account.balance) })),
  answer(pay, ({ body, account, bank, password }) => {
    expect(password).toBe('11223344');
    const to = bank.findAccount(body.agencia, body.conta);
    if (!to) throw refuse(404, 'Conta não encontrada', { providencia: 'Confira os números.' });
    bank.move({ from: account, to, amount: cents(body.valor), description: 'Transferência' });
    return { saldo: reais(account.balance) };
  }),
  answer(readNote, ({ body }) => body),
];

test('what one customer pays is there when the other looks', async () => {
  const { bank } = startSandbox({ answers });
  const { marina, aurora } = bank.customers;
  const [before, shopBefore] = [marina.accounts[0].balance, aurora.accounts[0].balance];

  await expect(readBalance()).rejects.toMatchObject({ code: '401' });
  await logIn({ who: 'marina' });
  expect(await readBalance()).toEqual({ saldo: before / 100 });
  await pay({ valor: 19.99, agencia: '12345', conta: '80321-0' }, '11223344');
  expect(await readBalance()).toEqual({ saldo: (before - 1999) / 100 });

  await logOut();
  await expect(readBalance()).rejects.toMatchObject({ code: '401' });
  await logIn({ who: 'aurora', user: 1 });
  expect(await readBalance()).toEqual({ saldo: (shopBefore + 1999) / 100 });
});
