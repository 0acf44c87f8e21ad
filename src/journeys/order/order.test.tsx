import { cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { ACCESS_EXPIRED, GENERAL_ERROR_MESSAGE, SESSION_ERROR_MESSAGE } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { gateway } from '@/core/request';
import { KovRNConnection, KovRNSecureStorage } from '@/core/shell';
import { customerSecrets } from '@/core/storage';
import { Money } from '@/core/text';
import { KovUser, keepSecret } from '@/core/user';
import { areScreensCovered, OverlayHost } from '@/design-system/overlay';
import { answer, refuse, startSandbox } from '@/sandbox';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { pressEnter, type } from '../flow/testing';
import type { Movement } from '../movement/movement';
import { answering, type Gateway, hurry, lostAfter, pretendKit, silent, standBefore } from '../testing';
import { lostOrders } from './lostOrders';
import { newIn } from './newIn';
import { giveOrder, order } from './order';
import { NOT_SENT, settle } from './settle';
import { sign, signEach } from './sign';

type Bill = { id: string };
const pay = gateway('teste').post<Bill, { recibo: string }>('v1/paga');
const find = gateway('teste').post<Bill, { recibo: string }>('v1/procura');

beforeEach(hurry);

async function start() {
  KovUser.clear();
  const paid: string[] = [];
  const customer = pretendKit();
  const { bank, logIn } = startSandbox({
    answers: [
      answer(pay, ({ body: { id } }) => {
        if (id === 'overdue') throw refuse(422, 'Boleto vencido');
        paid.push(id);
        return { recibo: id };
      }),
      answer(find, ({ body: { id } }) => {
        if (!paid.includes(id)) throw refuse(404, 'Não localizado');
        return { recibo: id };
      }),
    ],
  });
  await logIn('marina');
  render(<OverlayHost />);
  const goesTo = vi.spyOn(KovNavigation, 'reset').mockClear();
  const marks = vi.spyOn(KovReinforcementAnimation, 'hide').mockClear();
  return { ...standBefore(bank), logIn, customer, paid, goesTo, marks };
}

const bill = (id = 'light', password?: string) => ({
  title: { does: 'pay', amount: Money.cents(120), payee: id } satisfies Movement,
  send: () => pay({ id }, password),
});
const traceable = (id = 'light') => ({ ...bill(id), lookUp: () => find({ id }) });
const signed = (id: string) => ({ ...bill(id), send: (password: string) => pay({ id }, password) });
const UNCERTAIN = (id = 'light') =>
  `Ainda não sabemos se “Pagar R$ 120,00 para ${id}” deu certo. Confira no extrato antes de fazer de novo.`;

test.each<[string, Gateway, string?]>([
  ['a bare 408', answering(408)],
  ['a 500 with a message', answering(500, { error: 'Erro interno' }), 'Erro interno'],
  ['a 504 with a message', answering(504, { error: 'Tempo esgotado' }), 'Tempo esgotado'],
  ["a gateway's error page", answering(502, '<html>')],
  ["a gateway's 404 after the bank has acted", (pass) => pass().then(() => answering(404, '<html>')(pass))],
  ['an unreadable success', answering(200, '<html>')],
  ['a success without content', answering(200)],
  ['a success whose content is null', answering(200, { response: null })],
  ['a lost connection', lostAfter],
  ['no response', silent],
])(
  "after %s the result is unknown: it's shown neither as a success nor as a failure, and the customer goes to the home",
  async (_, how, bankText) => {
    const { at, sent, customer, goesTo, marks } = await start();
    at(pay, how);
    expect(await giveOrder(bill())).toEqual({ kind: 'unknown', bankText });
    expect([sent(pay), marks.mock.calls.length, areScreensCovered()]).toEqual([1, 0, false]);
    expect(goesTo.mock.lastCall?.[1]).toMatchObject([{ name: 'HomeTabContainer' }]);
    expect(customer.saw).toEqual([UNCERTAIN() + (bankText ? `\n\nO banco informou: “${bankText}”` : '')]);
  },
);

test('if nothing comes back, customers read that the connection is slow, and learn within 45 seconds that nobody knows', async () => {
  const { at } = await start();
  at(pay, silent);
  at(find, silent);
  const begin = Date.now();
  const ending = giveOrder(traceable());
  await screen.findByText(/^A conexão está lenta/, {}, { timeout: 40_000 });
  expect(await ending).toMatchObject({ kind: 'unknown' });
  expect(Date.now() - begin).toBeLessThan(45_000);
});

/** What the bank hasn't sent. */
const { account } = {} as { account: { name: string } };

test('if our code fails on the answer to an order, the result is unknown, and nothing is sent again', async () => {
  const read = () => account.name as never;
  const send = () => pay({ id: 'light' }).then(read);
  const typed = () => keepSecret('11223344');
  const faults: [string, () => Promise<unknown>][] = [
    ['its answer', () => order({ ...bill(), send })],
    ['its signed answer', () => sign({ ...bill(), typed: typed(), send })],
    ['its state', () => order({ ...traceable(), isUnderWay: read })],
  ];
  for (const [name, give] of faults) {
    const { paid, customer, goesTo } = await start();
    expect([name, await give(), paid, customer.saw, areScreensCovered()]).toEqual([
      name,
      undefined,
      ['light'],
      [UNCERTAIN()],
      false,
    ]);
    expect(goesTo.mock.lastCall?.[1]).toMatchObject([{ name: 'HomeTabContainer' }]);
    cleanup();
  }

  // Before that, it's certain that nothing was sent.
  const { paid, customer, goesTo } = await start();
  expect(await order({ ...bill(), prepare: read })).toBeUndefined();
  expect([paid, customer.saw, goesTo.mock.calls]).toEqual([[], [GENERAL_ERROR_MESSAGE], []]);
});

test.each([
  [422, 'Boleto vencido'],
  [500, 'G123 SALDO INSUFICIENTE'],
  [500, 'Senha bloqueada, excedeu tentativas com erro.'],
])('%i "%s" is a refusal: the customer sees a cross, reads it and stays on the screen', async (status, error) => {
  const { at, sent, customer, goesTo, marks } = await start();
  at(pay, answering(status, { error }));
  expect(await giveOrder(traceable())).toMatchObject({ kind: 'refused' });
  expect([customer.saw, marks.mock.lastCall?.[0], sent(find), goesTo.mock.calls]).toEqual([[error], false, 0, []]);
  at(pay);
  expect(await giveOrder(traceable())).toEqual({ kind: 'done', answer: { recibo: 'light' } });
  expect(marks.mock.lastCall?.[0]).toBe(true);
});

test('if the session has expired the customer is led to the login, whatever the order does about refusals', async () => {
  const { at, sent, customer, goesTo } = await start();
  const expired = vi.fn();
  const stop = EventBus.subscribe(ACCESS_EXPIRED, expired, expired);
  const tell = vi.fn(() => true);
  const typed = () => keepSecret('11223344');
  const onEnd = vi.fn();
  const orders: [string, () => Promise<unknown>][] = [
    ['an order', () => order({ ...traceable(), tell, onEnd })],
    ['a check before it', () => order({ ...bill(), prepare: () => pay({ id: 'light' }), tell, onEnd })],
    ['a signed order', () => sign({ ...bill(), typed: typed(), tell, onEnd })],
  ];
  at(pay, answering(401, { error: '' }));
  for (const [name, give] of orders) {
    expect([name, await give(), onEnd.mock.lastCall]).toEqual([name, undefined, [{ kind: 'given up' }]]);
    onEnd.mockClear();
  }
  expect([expired.mock.calls.length, sent(pay), tell.mock.calls]).toEqual([orders.length, orders.length, []]);
  expect(customer.saw).toEqual(orders.map(() => SESSION_ERROR_MESSAGE));

  // The payment may have been made, so an expired session during the look-up says nothing about it.
  at(pay, lostAfter);
  at(find, answering(401, { error: '' }));
  expect((await giveOrder({ ...traceable('water'), tell })).kind).toBe('unknown');
  expect([customer.saw.at(-1), goesTo.mock.calls.length]).toEqual([UNCERTAIN('water'), 1]);
  stop();
});

test.each([
  [{ pendencia: { mensagemCliente: 'Veja em Pendências.', numeroPendencia: '7' } }, 'Veja em Pendências.'],
  [{ pendencia: { numeroPendencia: 7 } }, 'Outra pessoa da empresa precisa assinar em “Pendências”.'],
])('if another user of the company has to sign too, the customer leaves the screen and can see %o', async (answer, text) => {
  const { at, customer, goesTo, marks } = await start();
  at(pay, answering(200, answer));
  const tell = vi.fn(() => true);
  expect(await giveOrder({ ...bill('light', 'senha'), tell })).toEqual({ kind: 'given up' });
  await screen.findByText(text);
  expect([customer.saw, tell.mock.calls, marks.mock.calls]).toEqual([[], [], []]);
  expect(goesTo.mock.lastCall?.[1]).toMatchObject([{ name: 'HomeTabContainer' }]);
});

test("an order whose amount the bank hasn't sent is never given", async () => {
  const { sent, customer } = await start();
  expect(await order({ ...bill(), title: { does: 'pay', amount: undefined } })).toBeUndefined();
  expect([sent(pay), customer.saw]).toEqual([0, [expect.stringContaining('O banco não enviou todos os dados')]]);
});

test.each([
  { pendencia: { mensagemCliente: '', numeroPendencia: 0 } },
  { pendencia: { mensagemCliente: '', numeroPendencia: '000' } },
])('with %o, the bank has carried out the order', async (answer) => {
  const { at } = await start();
  at(pay, answering(200, answer));
  expect((await giveOrder(bill('light', 'senha'))).kind).toBe('done');
});

test('a question about pendencies is answered, and not left to anybody', async () => {
  const { at } = await start();
  const detalhe = { mensagemCliente: 'Falta assinar.', numeroPendencia: 7 };
  at(find, answering(200, { detalhe }));
  expect(await find({ id: 'light' })).toEqual({ detalhe });
});

test('after each order that the bank may have carried out, everything about money is reloaded', async () => {
  const { at, paid } = await start();
  const findPaid = async () => [...paid];
  const { result } = renderHook(() => useAnswer(findPaid).data);
  await order(bill());
  await vi.waitFor(() => expect(result.current).toEqual(['light']));
  at(pay, lostAfter);
  await order({ ...bill('water'), repeatable: true });
  await vi.waitFor(() => expect(result.current).toEqual(['light', 'water']));
});

test('an empty response to a signed order means that its result is unknown, unless the operation allows empty responses', async () => {
  const { at } = await start();
  const quiet = gateway('teste').post<Bill>('v1/paga', { mayBeEmpty: true });
  at(pay, answering(200));
  expect((await settle({ send: () => pay({ id: 'light' }, '11223344').then(() => true) })).kind).toBe('unknown');
  expect((await settle({ send: () => quiet({ id: 'light' }, '11223344') })).kind).toBe('done');
});

test("an error in the app after the order was sent isn't a refusal", async () => {
  await start();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect((await settle({ send: () => pay({ id: 'light' }).then((paid: any) => paid.no.such) })).kind).toBe('unknown');
});

test('an error before the order was sent is a refusal, and nothing needs to be looked up', async () => {
  const { at, sent, customer } = await start();
  at(find, silent);
  expect((await giveOrder({ ...bill(), prepare: () => find({ id: 'light' }) })).kind).toBe('refused');
  expect([customer.saw, sent(pay)]).toEqual([[NOT_SENT], 0]);
  // The connection isn't to blame if the bank answers.
  at(find, answering(500));
  await giveOrder({ ...bill(), prepare: () => find({ id: 'light' }) });
  expect(customer.saw.at(-1)).toMatch(/^Nada foi enviado, porque o banco/);
});

test('without a network nothing is sent, so the customer learns that', async () => {
  const { sent, customer } = await start();
  vi.spyOn(KovRNConnection, 'isOffline').mockResolvedValueOnce(true).mockRejectedValueOnce(new Error("The phone can't tell"));
  expect((await giveOrder(bill())).kind).toBe('refused');
  expect([customer.saw, sent(pay)]).toEqual([[NOT_SENT], 0]);
  expect((await giveOrder(bill())).kind).toBe('done');
});

test('an order whose response was lost is looked up, at once and before the customer gives another one like it', async () => {
  const { at, sent, paid, customer, goesTo } = await start();
  at(pay, lostAfter);
  expect(await order(traceable('water'))).toEqual({ kind: 'done', answer: { recibo: 'water' } });
  await order(traceable('water')); // the second one is wanted too
  expect(paid).toEqual(['water', 'water']);

  let arrive = async () => {};
  at(pay, (pass) => {
    arrive = async () => void (await pass());
    return answering(504)(pass);
  });
  expect(await order(traceable())).toBeUndefined();
  expect(customer.saw).toEqual([UNCERTAIN()]);
  at(pay);
  const answerTo = async (title: string, press: () => HTMLElement) => {
    const given = order(traceable());
    await screen.findByText(title);
    await screen.findByText(/“Pagar R\$\s120,00 para light”.* confira no extrato /i);
    fireEvent.click(press());
    return given;
  };
  const close = () => screen.getByLabelText('Fechar');
  // Closing the question sends nothing, and the next try asks again.
  expect(await answerTo('Isso talvez já tenha sido feito', close)).toBeUndefined();
  await arrive();
  expect(await answerTo('Isso já foi pedido', close)).toBeUndefined();
  expect([sent(pay), goesTo.mock.calls.length]).toEqual([3, 1]);
  expect(await answerTo('Isso já foi pedido', () => screen.getByText('Não fazer de novo'))).toBeUndefined();
  expect([paid, goesTo.mock.calls.length]).toEqual([['water', 'water', 'light'], 2]);
  // Now the customer knows, so they're not asked again.
  expect(await order(traceable())).toMatchObject({ kind: 'done' });
});

test('what the bank has accepted but may still refuse is only done once the bank says so', async () => {
  const { at } = await start();
  const accepted = { ...traceable(), isUnderWay: ({ recibo }: { recibo?: string }) => !recibo };
  at(pay, answering(200, { protocolo: 1 }));
  at(find, answering(500));
  expect(await settle(accepted)).toEqual({ kind: 'unknown' });
  at(find, answering(200, { recibo: 'light' }));
  expect(await settle(accepted)).toMatchObject({ kind: 'done', answer: { recibo: 'light' } });
});

/** Answers the question of whether something may be done again. */
async function agree(title: string | RegExp, given: Promise<unknown>) {
  await screen.findByText(title);
  fireEvent.click(screen.getByText(/mesmo assim$/));
  return given;
}

test('customers may want an order again although nobody knows what has become of it, but only if they say so', async () => {
  const { at, paid } = await start();
  at(pay, answering(504));
  await order(bill());
  at(pay);
  await order(bill('water'));
  const other = () => order({ ...bill(), title: { ...bill().title, amount: Money.cents(50) } });
  await agree('Você já confirmou algo parecido', other());
  // That another amount was paid says nothing about the first order.
  await other();
  await agree('Isso talvez já tenha sido feito', order(bill()));
  // Now it has been sent again.
  await order(bill());
  expect(paid).toEqual(['water', 'light', 'light', 'light', 'light']);

  // Two bills may have the same payee and amount.
  const numbered = (number: string) => order({ ...bill(), title: { ...bill().title, bill: number } });
  at(pay, answering(504));
  await numbered('1');
  at(pay);
  const second = numbered('2');
  await screen.findByText(/“Pagar R\$\s120,00 para light \(código 1\)”/);
  await agree('Você já confirmou algo parecido', second);
  await agree('Isso talvez já tenha sido feito', numbered('1'));
});

test('they are also asked after a restart, for three days, and if they pay the same person in another way', async () => {
  const { at, paid, sent, logIn } = await start();
  const send = (does: Movement['does'], payee: string, amount = 120) =>
    order({ ...bill(payee), title: { does, amount: Money.cents(amount), payee } });
  const restart = async () => {
    KovUser.clear();
    await logIn('marina');
  };
  at(pay, answering(504));
  await send('send', 'Bento');
  await restart();
  // The owner of a Pix key may have another name in a transfer.
  const declined = send('transfer', 'Clara');
  fireEvent.click(await screen.findByText('Não fazer de novo'));
  await declined;
  await agree('Você já confirmou algo parecido', send('transfer', 'Clara'));
  await restart();
  at(pay);
  await agree('Você já confirmou algo parecido', send('send', 'Clara', 50));
  // The customer has already said that Clara gets as much as Bento.
  await agree(/para Clara”/, send('send', 'Clara'));
  expect(paid).toEqual(['Clara', 'Clara']);
  // That somebody else was paid as much says nothing about the first order.
  const again = agree('Isso talvez já tenha sido feito', send('send', 'Bento'));
  await agree(/para Clara”/, again);

  // Some don't wait for the answer.
  at(pay, silent);
  void send('send', 'Rui', 70);
  await vi.waitFor(() => expect(sent(pay)).toBeGreaterThan(5));
  await restart();
  at(pay);
  await agree('Isso talvez já tenha sido feito', send('send', 'Rui', 70));

  at(pay, answering(504));
  await send('send', 'Rui', 70);
  at(pay);
  await restart();
  vi.setSystemTime(Date.now() + 4 * 24 * 60 * 60_000);
  await lostOrders();
  expect(await customerSecrets().get('unknown orders')).toBe('[]');
  await send('send', 'Rui', 70);
  expect(paid).toEqual(['Clara', 'Clara', 'Bento', 'Rui', 'Rui']);
});

test('no answer of theirs tells what has become of it, so after the next restart they are asked again', async () => {
  const { at, paid, logIn } = await start();
  const restart = async () => {
    KovUser.clear();
    await logIn('marina');
  };
  at(pay, lostAfter);
  await order(bill());
  at(pay);
  await restart();
  const declined = order(bill());
  fireEvent.click(await screen.findByText('Não fazer de novo'));
  await declined;
  await restart();
  // Somebody closes the sheet for the password.
  const given = sign({ ...signed('light'), checksDevice: false });
  fireEvent.click(await screen.findByText(/mesmo assim$/));
  await screen.findByLabelText('Senha de 8 dígitos');
  fireEvent.click(screen.getByLabelText('Fechar'));
  expect(await given).toBeUndefined();
  await restart();
  await agree('Isso talvez já tenha sido feito', order(bill()));
  expect(paid).toEqual(['light', 'light']);
});

test('whoever sends as much to several people is only asked about the amount once, but always about both holders of a joint account', async () => {
  const { at, paid } = await start();
  const send = (payee: string, does: Movement['does'] = 'send', amount = 100) =>
    order({ ...bill(payee), title: { does, amount: Money.cents(amount), payee } });
  at(pay, answering(504));
  await send('Bento e Clara', 'transfer');
  at(pay);
  await agree('Você já confirmou algo parecido', send('Ana'));
  await send('Lia');
  await send('Rui', 'transfer');
  await agree(/para Bento e Clara”/, send('Clara', 'send', 80));
  await agree(/para Bento e Clara”/, send('Bento'));
  await agree('Isso talvez já tenha sido feito', send('Bento e Clara', 'transfer'));
  expect(paid).toEqual(['Ana', 'Lia', 'Rui', 'Clara', 'Bento', 'Bento e Clara']);
});

test('the question tells when it was confirmed, and where to look', async () => {
  vi.spyOn(Date, 'now').mockReturnValue(+new Date(2026, 4, 15, 12));
  const { at } = await start();
  at(pay, answering(504));
  await order(bill());
  void order(bill());
  await screen.findByText(/^Você confirmou em 15\/05, 12:00: “.+”\. .* Confira no extrato antes de fazer de novo\.$/);
  fireEvent.click(screen.getByLabelText('Fechar'));
  // What isn't in the statement is seen where the customer is led if they refrain.
  void order({ ...bill(), leave: vi.fn() });
  await screen.findByText(/ Confira antes de fazer de novo\.$/);
});

test("an order that never arrived isn't taken for an equal one that the bank shows late", async () => {
  const { at, paid } = await start();
  /** How many the bank has carried out, but doesn't show yet. */
  let hidden = 0;
  const list = async () => paid.slice(hidden).map((_, id) => ({ id }));
  const isSent = () => true;
  const give = async (gateway?: Gateway) => {
    at(pay, gateway);
    return (await giveOrder({ ...bill(), ...newIn(list, ({ id }) => id, isSent) })).kind;
  };
  const neverArrives: Gateway = (pass) => {
    hidden = 0;
    return answering(504)(pass);
  };
  expect([await give(), await give(lostAfter)]).toEqual(['done', 'done']);
  // If two of them got lost, it doesn't matter which one has arrived.
  expect([await give(neverArrives), await give(lostAfter)]).toEqual(['unknown', 'done']);

  await give();
  hidden = 1;
  expect(await give(neverArrives)).toBe('unknown');

  await give();
  hidden = 1;
  await give();
  // By now, the bank shows one of the two.
  expect(await give(neverArrives)).toBe('unknown');
});

test('what was ordered before the login is only asked about until then, and what the customer ordered is kept', async () => {
  const { at, paid, logIn } = await start();
  at(pay, answering(504));
  await order(bill());
  KovUser.clear();
  await order(bill('water'));
  at(pay);
  await logIn('marina');
  await order(bill('water'));
  await agree('Isso talvez já tenha sido feito', order(bill()));
  expect(paid).toEqual(['water', 'light']);
});

test.each([{ signs: ['pay light'] }, { signs: ['Pagar R$\u00a0120,00 para light', 'light'] }])(
  'after an update, customers are still asked about what an older version has stored, such as $signs',
  async ({ signs }) => {
    const { paid, logIn } = await start();
    const lost = { label: 'Pagar R$\u00a0120,00 para light', signs, at: Date.now() };
    await customerSecrets().put('unknown orders', JSON.stringify([lost]));
    KovUser.clear();
    await logIn('marina');
    const given = order(bill());
    await screen.findByText(/^Você confirmou em .* “Pagar R\$\s120,00 para light”/);
    fireEvent.click(screen.getByText('Não fazer de novo'));
    await given;
    expect(paid).toEqual([]);
  },
);

test('what nobody can read, or a phone that never answers, keeps nobody from paying', async () => {
  const { paid, logIn } = await start();
  const store = async (stored: string) => {
    await customerSecrets().put('unknown orders', stored);
    KovUser.clear();
    await logIn('marina');
  };
  for (const stored of ['{"a":null}', '[null]', '[{"at":9e15}]', 'x']) {
    await store(stored);
    await order(bill());
  }
  vi.spyOn(KovRNSecureStorage, 'put').mockReturnValue(new Promise(() => {}));
  await order(bill('water'));
  KovUser.clear();
  await logIn('marina');
  await order(bill('gas'));
  expect(paid).toEqual(['light', 'light', 'light', 'light', 'water', 'gas']);
});

test('what was prepared before midnight and is done after it is forgotten too', async () => {
  const { at, paid } = await start();
  vi.setSystemTime(new Date(2026, 4, 15, 23, 59, 50));
  const title = { does: 'pay', amount: Money.cents(120), payee: 'light', day: '16/05/2026' } satisfies Movement;
  at(pay, (pass) => {
    vi.setSystemTime(new Date(2026, 4, 16, 0, 0, 10));
    return pass();
  });
  await order({ ...bill(), title });
  at(pay);
  await order({ ...bill(), title: { ...title, day: '20/05/2026' } });
  expect(paid).toEqual(['light', 'light']);
});

test('what can safely be repeated says so, and is sent again at once', async () => {
  const { at, customer, paid, goesTo } = await start();
  at(pay, lostAfter);
  await order({ ...bill(), repeatable: true });
  expect(customer.saw).toEqual([expect.stringMatching(/tente de novo: nada será feito duas vezes\.$/)]);
  await order({ ...bill(), repeatable: true });
  expect([paid, goesTo.mock.calls]).toEqual([['light', 'light'], []]);
});

test("if the bank refuses an order that it may have carried out before, that doesn't mean that nothing was done", async () => {
  const { at, customer } = await start();
  const again = bill('light', '11223344');
  at(pay, lostAfter);
  expect((await giveOrder(again)).kind).toBe('unknown');
  for (const error of ['Senha incorreta', 'Esta senha é fácil de adivinhar']) {
    at(pay, answering(422, { error }));
    expect((await giveOrder(again)).kind).toBe('refused');
  }
  at(pay, answering(422, { error: 'Já foi pago' }));
  expect(await giveOrder(again)).toEqual({ kind: 'unknown', bankText: 'Já foi pago', perhapsDone: true });
  expect(customer.saw.at(-1)).toBe(`${UNCERTAIN()}\n\nO banco informou: “Já foi pago”`);
  expect((await giveOrder({ ...again, lookUp: () => find({ id: 'light' }) })).kind).toBe('done');
  expect((await giveOrder(bill('water', '11223344'))).kind).toBe('refused');

  // Once the bank has answered, the next refusal is only about the new order.
  at(pay);
  await giveOrder(again);
  at(pay, answering(422, { error: 'Já foi pago' }));
  expect((await giveOrder(again)).kind).toBe('refused');
});

test('that also applies to a refusal inside a successful response', async () => {
  const { at } = await start();
  const again = bill('light', '11223344');
  const refused = answering(200, { recibo: '', indicadorEfetivacaoTransacao: 'N' });
  at(pay, refused);
  expect((await giveOrder(again)).kind).toBe('refused');
  at(pay, lostAfter);
  expect((await giveOrder(again)).kind).toBe('unknown');
  at(pay, refused);
  expect((await giveOrder(again)).kind).toBe('unknown');
  expect((await giveOrder({ ...again, lookUp: () => find({ id: 'light' }) })).kind).toBe('done');
});

const signAll = (ids: string[]) => signEach(ids, signed, () => ({ title: bill().title }));
async function typePassword(password: string) {
  await type('Senha de 8 dígitos', password);
  await pressEnter();
}

test('each of several orders has its own result, and a wrong password is only sent once', async () => {
  const { at, sent } = await start();
  const all = signAll(['light', 'overdue', 'water']);
  await typePassword('99999999');
  await screen.findByText(/^Senha incorreta/);
  expect(sent(pay)).toBe(1);
  at(pay, (pass) => (sent(pay) === 4 ? lostAfter(pass) : pass()));
  await typePassword('11223344');
  expect(await all).toMatchObject([
    { thing: 'light', ending: { kind: 'done' } },
    { thing: 'overdue', ending: { kind: 'refused' } },
    { thing: 'water', ending: { kind: 'unknown' } },
  ]);

  // Whoever doesn't want one of them again still gets the others.
  at(pay);
  const others = signAll(['water', 'gas']);
  fireEvent.click(await screen.findByText('Não fazer de novo'));
  await typePassword('11223344');
  expect(await others).toMatchObject([{ thing: 'gas', ending: { kind: 'done' } }]);
});

test("several orders end at an expired session, which isn't told as a refusal of one of them", async () => {
  const { at, sent, customer } = await start();
  at(pay, answering(401, { error: '' }));
  const all = signAll(['light', 'water']);
  await typePassword('11223344');
  expect([await all, sent(pay), customer.saw]).toEqual([undefined, 1, [SESSION_ERROR_MESSAGE]]);
});

test.each<[string, Gateway]>([
  ['a success', (pass) => pass()],
  ['a refusal', answering(422, { error: 'Boleto vencido' })],
  ['a 504', answering(504)],
])("%s that arrives after the logout isn't shown, and nothing more is sent", async (_, how) => {
  const { at, sent, customer, goesTo } = await start();
  at(pay, (pass) => {
    KovUser.clear();
    return how(pass);
  });
  expect(await giveOrder(traceable())).toEqual({ kind: 'given up' });
  expect([customer.saw, sent(find), goesTo.mock.calls]).toEqual([[], 0, []]);
  await vi.waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
});

test('looking up an order and sending several stop at the logout', async () => {
  const { at, sent } = await start();
  at(pay, answering(504));
  at(find, (pass) => {
    setTimeout(KovUser.clear, 1000);
    return pass();
  });
  const all = signEach(
    ['light', 'water'],
    (id) => ({ ...signed(id), lookUp: () => find({ id }) }),
    () => ({ title: bill().title }),
  );
  await typePassword('11223344');
  expect(await all).toBeUndefined();
  expect(sent(pay)).toBe(1);
  expect(sent(find)).toBeLessThan(3);
});
