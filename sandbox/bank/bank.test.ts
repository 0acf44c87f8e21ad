import { afterEach, expect, test, vi } from 'vitest';
import { findParameters, findPilots } from '@/base/login/operations';
import { KovAccountType } from '@/core/accounts';
import { listOperations } from '@/core/operations/listOperations';
import { gateway } from '@/core/request';
import { installShell } from '@/core/shell';
import { KovUser } from '@/core/user';
import { type Account, ANY, answer, answerAnyone, cents, openAccount, reais, refuse, startSandbox, usableOf } from '@/sandbox';
import type { NamedAccount } from './ledger';
import { coreAnswers, type FeatureSandbox } from './requests/core-answers';
import { checkPassword, newPasswords } from './requests/passwords';

const teste = gateway('teste');
const readBalance = teste.get<void, { saldo: number }>('v1/saldo');
const pay = teste.post<{ valor: number; agencia: string; conta: string }>('v1/paga', { signed: true, mayBeEmpty: true });
const payTwice = teste.post<typeof bread>('v1/paga-duas', { signed: true, mayBeEmpty: true });
const logOut = teste.post('v1/sai', { changes: true });
const echo = teste.get<{ id: string; token: string; valor: number; lista: string[] }>('v1/eco/{id}/texto', {
  headers: { 'X-Token': '{token}' },
});
const readVisitor = teste.get<void, { id: string }>('v1/visitante');
const readNews = teste.get<void, void>('v1/novidades', { mayBeEmpty: true });

const bread = { valor: 19.99, agencia: '12345', conta: '80321-0' };

const answers = [
  answer(readBalance, ({ account }) => ({ saldo: reais(account.balance) })),
  answer(pay, ({ body, account, bank, password }) => {
    const to = bank.findAccount({ branch: body.agencia, number: body.conta });
    if (!to || !password) throw refuse(404, 'Conta não encontrada', { providencia: 'Confira os números.' });
    bank.move({ from: account, to, amount: cents(body.valor), description: 'Transferência' });
  }),
  answer(payTwice, async ({ account: from, bank, body }) => {
    for (const amount of [cents(body.valor), usableOf(from) + 1]) bank.move({ from, amount, description: 'Compra' });
  }),
  answer(logOut, ({ session }) => session.logOut()),
  answerAnyone(echo, ({ body }) => body),
  answerAnyone(readVisitor, ({ session }) => ({ id: session.visitor() })),
  answerAnyone(readNews, () => new Promise((answered) => setTimeout(answered, 20))),
];

afterEach(() => vi.useRealTimers());

test("customers on several phones see each other's changes", async () => {
  const marina = startSandbox({ answers });
  await expect(readBalance()).rejects.toMatchObject({ code: '401' });
  await marina.logIn('marina');
  const { saldo: hers } = await readBalance();

  const shop = startSandbox({ bank: marina.bank });
  await shop.logIn('aurora', 2);
  const { saldo: theirs } = await readBalance();

  installShell(marina.phone);
  await pay(bread, '11223344');
  expect((await readBalance()).saldo).toBeCloseTo(hers - 19.99);
  await logOut();
  await expect(readBalance()).rejects.toMatchObject({ code: '401' });

  installShell(shop.phone);
  expect((await readBalance()).saldo).toBeCloseTo(theirs + 19.99);
});

test('the bank recognises a phone whose login has ended, and tells it from others', async () => {
  const { bank, logIn } = startSandbox({ answers });
  const known = await readVisitor();
  await logIn('marina');
  await logOut();
  expect(await readVisitor()).toEqual(known);
  startSandbox({ bank });
  expect(await readVisitor()).not.toEqual(known);
});

test("whoever has used a phone before doesn't share the login of the next customer, and can't end it either", async () => {
  const { bank, logIn } = startSandbox({ answers });
  await readVisitor();
  const handle = vi.spyOn(bank, 'handle');
  const lastLetter = () => handle.mock.lastCall?.[0] ?? expect.unreachable();
  await readVisitor();
  const earlier = lastLetter();
  await logIn('marina');
  await readBalance();
  const question = lastLetter();
  expect((await bank.handle(earlier)).headers).not.toHaveProperty('Set-Cookie');
  expect(await bank.handle({ ...question, headers: { ...question.headers, cookie: earlier.headers.cookie } })).toMatchObject({
    status: 401,
  });
  expect(await bank.handle(question)).toMatchObject({ status: 200 });
});

test.each<[NamedAccount, string?]>([
  [{ number: '45678-9' }, 'current account'],
  [{ branch: '1234', number: '0456789', variation: 0 }, 'current account'],
  [{ branch: '4321-5', number: '45678-9' }],
  [{ number: '45678' }],
  [{ number: 45678, hasNoDigit: true, isSavings: true }, 'savings'],
  [{ branch: '12345', number: '45678-9', variation: '51' }, 'savings'],
  [{ number: '45678-9', isSavings: false, variation: 51 }, 'savings'],
  [{ number: '45678-9', isSavings: true, variation: '73' }],
  [{ number: '62230-4', isSavings: true }],
  [{ number: '70009-6' }, 'savings alone'],
  [{ number: '70009-6', isSavings: false }],
])('a request that names %j means the %s', (named, expected) => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  openAccount({ owner: marina, branch: '1234-5', number: '70009-6', type: KovAccountType.POUPANCA });
  const [account, savings, , alone] = marina.accounts;
  const names = new Map([
    [account, 'current account'],
    [savings, 'savings'],
    [alone, 'savings alone'],
  ]);
  const found = bank.findAccount(named);
  expect(found && names.get(found)).toBe(expected);
});

test('a request from before the login that is answered late leaves the customer logged in', async () => {
  const { logIn } = startSandbox({ answers });
  const news = readNews().catch(() => {}); // the app no longer wants it after the login
  await logIn('marina');
  await news;
  await new Promise((resolve) => setTimeout(resolve, 40));
  await expect(readBalance()).resolves.toBeTruthy();
});

test.each(['marina', 'aurora', 'rafael', 'lia', 'helena', 'otavio'] as const)(
  '%s is logged in on the phone and at the bank',
  async (name) => {
    const { logIn } = startSandbox({ answers });
    const customer = await logIn(name);
    expect(KovUser.currentClient?.nickname).toBe(customer.mainHolder.name);
    expect([KovUser.isPJ(), KovUser.isNaoCorrentista()]).toEqual([customer.mode === 'PJ', customer.mode === 'NC']);
    const balance = readBalance();
    if (customer.accounts.length) expect(await balance).toEqual({ saldo: customer.accounts[0].balance / 100 });
    else await expect(balance).rejects.toMatchObject({ code: '422' });
  },
);

test('a wrong password is refused, and the third in a row blocks it', async () => {
  const { bank, logIn } = startSandbox({ answers });
  const { accounts } = await logIn('marina');
  const before = accounts[0].balance;
  for (const typed of ['99999999', '88888888', '777777']) await expect(pay(bread, typed)).rejects.toMatchObject({ code: '403' });
  await pay(bread, '11223344');
  expect(accounts[0].balance).toBe(before - 1999);

  const passwords = newPasswords('12345678', '123456', '1234');
  for (const message of ['Senha incorreta', 'Senha incorreta', 'Senha bloqueada']) {
    expect(() => checkPassword(passwords, '00000000')).toThrow(message);
  }
  expect(() => checkPassword(passwords, '12345678')).toThrow('Senha bloqueada');
  checkPassword(passwords, '123456');
  expect(bank.customers.otavio.users[0].passwords[8].wrong).toBe(0);
});

test.each(['-5', '"-5"', '"x"', '1e999'])(
  'an answer that only compares an amount with its limit never reads %s',
  async (sent) => {
    const compare = answer(pay, ({ body }) => {
      if (cents(body.valor) > 10_000) throw refuse(422, 'Valor acima do limite');
    });
    const { bank, logIn } = startSandbox({ answers: [compare] });
    await logIn('marina');
    await pay(bread, '11223344');
    const { handle } = bank;
    bank.handle = (letter) => handle({ ...letter, text: letter.text.replace('19.99', sent) });
    await expect(pay(bread, '11223344')).rejects.toThrow(/inválid/);
  },
);

test('an order that the bank refuses halfway moves no money', async () => {
  const { logIn } = startSandbox({ answers });
  await logIn('marina');
  const before = await readBalance();
  await expect(payTwice(bread, '11223344')).rejects.toThrow('Saldo insuficiente');
  expect(await readBalance()).toEqual(before);
});

test('the ledger always adds up, even after a refusal', () => {
  const { bank } = startSandbox();
  const accounts = Object.values(bank.customers).flatMap((customer) => customer.accounts);
  for (const { entries, balance, overdraft } of accounts) {
    expect(entries.length).toBeGreaterThan(6);
    expect(entries.reduce((sum, { amount }) => sum + amount, 0)).toBe(balance);
    expect(Math.min(...entries.map((entry) => entry.balance))).toBeGreaterThanOrEqual(-overdraft);
    expect(entries).toEqual(entries.toSorted((a, b) => a.date.getTime() - b.date.getTime()));
  }

  const { marina, lia, helena } = bank.customers;
  const [from] = marina.accounts;
  const [to] = lia.accounts;
  const kept = () => accounts.map(({ balance, entries }) => [balance, entries.length]);
  const before = kept();
  const refused: [Account | undefined, Account | undefined, number][] = [
    [from, to, 0],
    [from, to, -100],
    [from, to, 0.5],
    [from, to, Number.NaN],
    [from, to, usableOf(from) + 1],
    [from, from, 100],
    [from, helena.accounts[0], 100],
    [undefined, undefined, 100],
  ];
  for (const [source, target, amount] of refused) {
    expect(() => bank.move({ from: source, to: target, amount, description: 'Teste' })).toThrow();
  }
  expect(kept()).toEqual(before);
});

test.each([
  ['fail', '500', 0],
  ['nonsense', '200', 0],
  ['lost after acting', 'NETWORK_ERROR', 1999],
  ['slow', 'TIMEOUT', 1999],
] as const)('a bank that was told to behave like "%s"', async (how, code, paid) => {
  const { bank, logIn } = startSandbox({ answers });
  const { accounts } = await logIn('marina');
  const before = accounts[0].balance;
  const behave = bank.misbehave(pay, how);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const outcome = expect(pay(bread, '11223344')).rejects.toMatchObject({ code });
  await vi.advanceTimersByTimeAsync(60_000);
  await outcome;
  expect(accounts[0].balance).toBe(before - paid);
  behave();
  await pay(bread, '11223344');
});

test('an answer receives what was sent, in the address, the headers or the body', async () => {
  startSandbox({ answers });
  const sent = { id: 'a/b ç', token: 'recibo nº 5 – pago', lista: ['x'] };
  expect(await echo({ ...sent, valor: 5 })).toEqual({ ...sent, valor: '5' });
});

test.each([
  [{ canal: 'APP', conta: { numero: 0 }, token: 't' }, undefined],
  [{ canal: 'WEB', conta: { numero: 0 }, token: 't' }, 'canal'],
  [{ canal: 'APP', conta: { numero: null } }, 'conta.numero, X-Token'],
  [{ token: 't' }, 'canal, conta.numero'],
])('a request is refused without the required fields and headers: %j', async (sent, lacking) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const send = teste.post<object>('v1/envia', { headers: { 'X-Token': '{token}' } });
  const give = vi.fn(() => ({}));
  startSandbox({
    answers: [answerAnyone(send, give, { fields: { canal: 'APP', 'conta.numero': ANY }, headers: { 'X-Token': ANY } })],
  });
  const refusal = await send(sent).then(
    () => undefined,
    ({ message }) => message,
  );
  expect(refusal).toBe(lacking && `Requisição inválida: ${lacking}`);
  expect(give).toHaveBeenCalledTimes(lacking ? 0 : 1);
});

test('features add their operations, parameters and pilots to what the app requests when it starts', async () => {
  const pix = { opr: 'PIX', rn: true, target: 'PixHome', targetBundle: 'pix', loginRequired: true };
  const features: FeatureSandbox[] = [{ operations: [pix], pilots: ['PIX_SAQUE'] }, { parameters: { USAR_PIX: 'true' } }];
  const everyExport = async (name: keyof FeatureSandbox) => features.flatMap((feature) => (feature[name] ?? []) as any);
  const { bank } = startSandbox({ answers: coreAnswers(everyExport) });
  bank.customers.aurora.pilots = ['PGTO'];
  expect(await listOperations()).toEqual([{ ...pix, params: [] }]);
  expect(await findParameters()).toEqual({ parametros: { USAR_PIX: 'true' } });
  expect(await findPilots({ chavePJ: 'KE100002' })).toEqual([{ nomeAplicativo: 'PIX_SAQUE' }, { nomeAplicativo: 'PGTO' }]);
  expect(await findPilots({ dependenciaOrigem: '12345', numeroContratoOrigem: '908173' })).toEqual([
    { nomeAplicativo: 'PIX_SAQUE' },
  ]);
});
