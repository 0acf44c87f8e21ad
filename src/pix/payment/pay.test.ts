/*
 * Runs whole payments against a simulated bank and compares what the customer is told with what
 * really left the account. `start` gives each test a new bank and a prepared draft, `pay` sends it
 * through `pixOrder` and `settle`, and `spent` reads the account entries made since. Tests then
 * disturb a request, move the clock or change the draft between those steps, so the order of the
 * lines within a test matters.
 */
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { FeatureFlag } from '@/core/features';
import { KovRNUtils } from '@/core/shell';
import { type Cents, Money } from '@/core/text';
import { findFutureEntries } from '@/journeys/balances';
import { settle } from '@/journeys/order/settle';
import { ENDLESS, RepetitionFrequency } from '@/journeys/series/series';
import { bankDay } from '@/journeys/source/bankDay';
import { answering, hurry, rewritten, silent, standBefore } from '@/journeys/testing';
import { bonds, startSandbox } from '@/sandbox';
import { cancelPixPayment, cancelSecuritySchedule } from '../cancellation/operations';
import { chargeOfCode } from '../charges/record/sandbox';
import { sampleCodes } from '../scan/sandbox';
import { consultPaymentState } from '../shared/askState';
import { dayForBank } from '../shared/dayForBank';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { AccountOrigin, type PaymentOrigin } from '../shared/tables';
import { getTransactionDetailV4 } from '../statement/detail/operations';
import { getTransactions } from '../statement/operations';
import { paymentBody } from './consult';
import { instalmentSource, withFirstPlan } from './credit/plans';
import { type Consult, decide, type Outcome, type PixDraft } from './draft';
import { remitPayment } from './operations';
import { followPayment, pixOrder } from './pay';
import { consultIdentifier } from './payee/consultIdentifier';
import { useOutcome } from './result/useOutcome';
import { prepare } from './value/prepare';

/**
 * The password that the simulated bank accepts. The test for a wrong password uses a different
 * one.
 */
const PASSWORD = '11223344';
const source = { kind: AccountOrigin.AVAILABLE, name: 'Conta corrente' };

beforeEach(hurry);

/** Pays and returns the state with which the result screen would start. Throws if the payment is refused. */
async function pay(draft: PixDraft, password: string) {
  // `settle` passes just the prepared order to `send`, so the password is bound here.
  const payment = pixOrder(draft);
  const ending = await settle({ ...payment, send: (ready) => payment.send(password, ready) });
  if (ending.kind === 'refused') throw ending.error;
  // An ending that is neither done nor refused has no answer to read, and counts as an unknown
  // state.
  return ending.kind === 'done' ? ending.answer : { state: states.DESCONHECIDO.code };
}

/** Without her other payments. */
const futurePix = async () => (await findFutureEntries()).filter(({ descricao = '' }) => descricao.startsWith('Pix'));

/**
 * Choices override the default amount and source, because they are spread last in `decide`. The
 * bank's check already happens here, so a bad key, amount or limit makes `start` itself reject.
 */
async function start(key = 'paulo@exemplo.com.br', choices: Partial<PixDraft> = {}, origin: PaymentOrigin = 'KEY') {
  const { bank, logIn } = startSandbox();
  const marina = await logIn('marina');
  const [account] = marina.accounts;
  // Other payments of hers would distort the result if the test moves the clock.
  for (const bond of marina.bonds) bonds.endBond(bond, 'RESGATADO');
  // The loop runs over a copy, so that cancelling may take plans out of `scheduled` without
  // skipping any.
  for (const plan of [...account.scheduled]) plan.cancel();
  // Her monthly bills go on.
  const bills = new Set(account.scheduled.map(({ description }) => description));
  // `past` is a position in the list: entries after it were made during the test.
  const past = account.entries.length;
  // What she receives, such as refunds of earlier payments, doesn't count.
  const since = () => account.entries.slice(past).filter(({ amount, description }) => amount < 0 && !bills.has(description));
  // The look-up has to come first, since `decide` adds the choices to its result and `prepare`
  // then obtains the `consult` that the cast below relies on.
  const found = await consultIdentifier(key, origin);
  const draft = await prepare(decide(found, { amount: Money.cents(120.5), source, ...choices }));
  // Debits are negative, so subtracting them gives a positive sum: 0 - (-12,050) = 12,050. The sum
  // includes debits of another description, such as instalments, but the count doesn't.
  return {
    bank,
    draft: draft as PixDraft & { consult: Consult },
    /** The amount in cents, and the number of entries in the statement. */
    spent: () => [
      since().reduce((sum, { amount }) => sum - amount, 0),
      since().filter(({ description }) => description === 'Pix enviado').length,
    ],
  };
}

it('takes exactly the amount, once, and reports it as paid', async () => {
  const { draft, spent } = await start();
  expect((await pay(draft, PASSWORD)).state).toBe(states.PAGO.code);
  expect(spent()).toEqual([12_050, 1]);
});

it.each(['lost after acting', 'slow'] as const)('finds the result of a payment after a response that is %s', async (how) => {
  const { bank, draft, spent } = await start();
  // In the first case the bank has already paid when its response is lost. Sending the order again
  // could pay twice, so the result has to come from a look-up.
  bank.misbehave(remitPayment, how);
  expect((await pay(draft, PASSWORD)).state).toBe(states.PAGO.code);
  expect(spent()).toEqual([12_050, 1]);
});

/**
 * Replaces the value of every field whose name contains "estado", in upper or lower case, and
 * leaves the others. That fits the answer to the order as well as the answer to a look-up.
 */
const inState = (code: number) => rewritten((name, value) => (/estado/i.test(name) ? code : value));

it("isn't on its way any more if the bank then has a state for it that we don't know", async () => {
  const { bank, draft } = await start();
  const line = standBefore(bank);
  line.at(remitPayment, inState(states.PENDENTE.code));
  // 77 isn't among the known states. As the order was still pending, `lookUp` takes the unknown
  // state as news and gives up the pending one.
  line.at(consultPaymentState, inState(77));
  expect((await pay(draft, PASSWORD)).state).toBe(states.DESCONHECIDO.code);
  expect(await followPayment(draft.consult.endToEndId, states.PENDENTE.code)).toBe(states.DESCONHECIDO.code);
});

// The middle column is the state in the answer to the order, which must survive in all three
// cases. An unknown state in a look-up doesn't replace "scheduled", because that one, unlike
// "pending", isn't open.
it.each([
  ['is still on its way', states.PENDENTE.code, inState(states.PENDENTE.code)],
  ["can't be read", states.PENDENTE.code, answering(503)],
  ["is one that we don't know", states.AGENDADO.code, inState(77)],
])('asks for the state of a payment as often as the bank wants, if it %s', async (_, told, reply) => {
  const { bank, draft } = await start();
  const line = standBefore(bank);
  line.at(remitPayment, inState(told));
  line.at(consultPaymentState, reply);
  const usual = FeatureFlag.getFeatureValue;
  const flags = vi.spyOn(FeatureFlag, 'getFeatureValue');
  onTestFinished(() => flags.mockRestore());
  // The flag holds a text, which `getPollParams` turns into a number. Other flags keep their usual
  // value, so that just the number of look-ups changes.
  flags.mockImplementation((name) => (name === 'PixPollQtdMax' ? '2' : usual(name)));
  expect((await pay(draft, PASSWORD)).state).toBe(told);
  expect(line.sent(consultPaymentState)).toBe(2);
});

it('without any response, waits 20 seconds for the order and 20 for all further requests together', async () => {
  const { bank, draft } = await start();
  const line = standBefore(bank);
  const asked: number[] = [];
  for (const operation of [remitPayment, consultPaymentState]) {
    // Notes the time of each request before leaving it without a response: `asked[0]` is the
    // order, `asked[1]` the first look-up.
    line.at(operation, (pass) => {
      asked.push(Date.now());
      return silent(pass);
    });
  }
  expect((await pay(draft, PASSWORD)).state).toBe(states.DESCONHECIDO.code);
  // The limit of 25 seconds leaves some room above the 20 that are expected, for each of the two
  // waits.
  expect(Date.now() - asked[1]).toBeLessThan(25_000);
  expect(asked[1] - asked[0]).toBeLessThan(25_000);
  // Two more minutes show that no request follows after the result was given: one order and one
  // look-up remain the total.
  await new Promise((resolve) => setTimeout(resolve, 120_000));
  expect(asked).toHaveLength(2);
});

it("reports the result as unknown, neither paid nor refused, while the bank can't be reached", async () => {
  const { bank, draft, spent } = await start();
  bank.misbehave(remitPayment, 'lost after acting');
  // Now the look-up fails too, so nothing tells the app that the money has left. The returned
  // function ends this disturbance.
  const reachable = bank.misbehave(consultPaymentState, 'lost after acting');
  expect((await pay(draft, PASSWORD)).state).toBe(states.DESCONHECIDO.code);
  reachable();
  // No earlier state is passed, so a failed look-up would return "unknown" here. "Paid" can only
  // come from the bank.
  expect(await followPayment(draft.consult.endToEndId)).toBe(states.PAGO.code);
  expect(spent()).toEqual([12_050, 1]);
});

it("doesn't suggest a second payment while the first may still arrive", async () => {
  const { draft } = await start();
  const outcome = { endToEndId: draft.consult.endToEndId, state: states.DESCONHECIDO.code };
  const { result } = renderHook(() => useOutcome({ ...draft, outcome }));
  // The offer to ask again appears with a delay, so the test waits for it before it checks that
  // there is no refusal.
  await vi.waitFor(() => expect(result.current.askAgain).toBeDefined());
  expect(result.current).toMatchObject({ state: states.DESCONHECIDO.code, refusal: undefined });
});

it('a payment for a later day is at most scheduled, even if the bank only says that the order was successful', async () => {
  const { draft } = await start();
  const outcome = { endToEndId: draft.consult.endToEndId, state: states.PAGO.code };
  // The outcome is the same for both days and says "paid". Just the date of the draft decides
  // whether that is shown as paid or as scheduled.
  const stateOn = (date: string) => renderHook(() => useOutcome({ ...draft, date, outcome })).result.current.state;
  expect([draft.date, bankDay(1)].map(stateOn)).toEqual([states.PAGO.code, states.AGENDADO.code]);
});

it('only pays once, even if the same payment is ordered several times', async () => {
  const { draft, spent } = await start();
  // All three orders share one draft and so one `endToEndId`. Two are sent at the same time, the
  // third after both have ended.
  await Promise.all([pay(draft, PASSWORD), pay(draft, PASSWORD)]);
  await pay(draft, PASSWORD);
  expect(spent()).toEqual([12_050, 1]);
  // Even if the amount is changed, it is still the payment that was sent.
  await expect(prepare(decide(draft, { amount: Money.cents(90) }))).rejects.toThrow('Este Pix já foi enviado');
});

it('pays what the customer reads, even if that has changed since the bank checked it', async () => {
  const { draft, spent } = await start();
  // The draft still holds the bank's check for 120.50. `pixOrder` prepares it again with 125.50,
  // and 12,550 cents are taken.
  await pay({ ...draft, amount: Money.cents(125.5) }, PASSWORD);
  expect(spent()).toEqual([12_550, 1]);

  // Instalments were calculated for one amount.
  const financed = await prepare(await withFirstPlan((await start(undefined, { source: instalmentSource })).draft));
  // The message is the one `pixOrder` gives for a loan without a plan: the plan for 120.50 must
  // not be kept for 125.50.
  await expect(pay({ ...financed, amount: Money.cents(125.5) }, PASSWORD)).rejects.toThrow('escolha de novo como pagar');

  const checked = await start();
  const { token, endToEndId } = checked.draft.consult;
  // This body is put together without `pixOrder`, to show that the bank itself compares the amount
  // with the one it checked under this token.
  const other = { ...(await paymentBody(checked.draft)), valor: '125.50', tokenPgr: token, endToEndPix: endToEndId };
  await expect(remitPayment(other, PASSWORD)).rejects.toThrow('não é o Pix que o banco conferiu');
  expect(checked.spent()).toEqual([0, 0]);
});

it("a phone that isn't released sends nothing, whatever its app allows, but what was scheduled before is paid", async () => {
  const { bank, draft, spent } = await start(undefined, { date: bankDay(1) });
  await pay(draft, PASSWORD);
  bank.customers.marina.device = 'NAO_AUTORIZADO';
  const found = await consultIdentifier('paulo@exemplo.com.br', 'KEY');
  // Not awaited here, because the next line examines the rejection.
  const stolen = prepare(decide(found, { amount: Money.cents(10), source }));
  await expect(stolen).rejects.toMatchObject({ message: expect.stringContaining('Enquanto este celular não for liberado') });
  // The payment scheduled for the next day falls due in these two days. The sum stays at 12,050,
  // so the 10 reais tried afterwards were never sent.
  bank.clock.advance(2);
  expect(spent()).toEqual([12_050, 1]);
});

it('nobody signs a payment that somebody else has prepared', async () => {
  const { bank, draft, spent } = await start();
  const { token, endToEndId } = draft.consult;
  const prepared = { ...(await paymentBody(draft)), tokenPgr: token, endToEndPix: endToEndId };
  // Logs another customer in to the same bank, so the token is known there but belongs to somebody
  // else.
  await startSandbox({ bank }).logIn('lia');
  await expect(remitPayment(prepared, PASSWORD)).rejects.toThrow('Este pagamento expirou');
  expect(spent()).toEqual([0, 0]);
});

it("doesn't need to know how the customer touched the screen", async () => {
  const { draft } = await start();
  // Fails just once, for the next call. `paymentBody` must still return a body instead of passing
  // the error on.
  vi.spyOn(KovRNUtils, 'getTouchType').mockRejectedValueOnce(new Error('No touch'));
  expect((await paymentBody(draft)).remoteClick).toBe('');
});

it.each([
  ['recusa@exemplo.com.br', 'O banco de quem recebe recusou este Pix. Nada saiu da sua conta.'],
  ['silencio@exemplo.com.br', 'Este Pix não foi realizado.'],
])('never treats a refusal as a payment: %s', async (key, words) => {
  const { draft, spent } = await start(key);
  await expect(pay(draft, PASSWORD)).rejects.toThrow(words);
  expect(spent()).toEqual([0, 0]);

  // The same key is accepted for a later day, since the refusal comes when the payment is due.
  // Four days later there is still no debit.
  const later = await start(key, { date: bankDay(3) });
  expect((await pay(later.draft, PASSWORD)).state).toBe(states.AGENDADO.code);
  later.bank.clock.advance(4);
  expect(later.spent()).toEqual([0, 0]);
});

it("sends nothing in the next months if the payee's bank refuses the first payment", async () => {
  // The first payment is due at once, and an endless series would follow it. If the refusal didn't
  // stop the series, `futurePix` would list the next months.
  const monthly = { repeats: true, repetition: { frequency: RepetitionFrequency.MONTHLY, count: ENDLESS } };
  const { draft } = await start('recusa@exemplo.com.br', monthly);
  await expect(pay(draft, PASSWORD)).rejects.toThrow('Nada saiu da sua conta.');
  expect(await futurePix()).toEqual([]);
});

it('shows a payment that is still being processed as such', async () => {
  const { bank, draft } = await start('demora@exemplo.com.br');
  const asked = vi.spyOn(bank, 'handle');
  expect((await pay(draft, PASSWORD)).state).toBe(states.PENDENTE.code);
  // Five is the number of look-ups that `getPollParams` falls back to. The state stays pending
  // throughout, so none of them ends the polling early.
  expect(asked.mock.calls.filter(([{ url }]) => url.includes('consultaEstadoPagamento'))).toHaveLength(5);
});

it('makes a scheduled payment on time, with its amount', async () => {
  const date = bankDay(3);
  const { draft, spent } = await start(undefined, { date });
  expect((await pay(draft, PASSWORD)).state).toBe(states.AGENDADO.code);
  expect(spent()).toEqual([0, 0]);
  // 36e5 milliseconds are an hour, so this is seven hours after the start that `newDate` gives for
  // the day of the payment.
  vi.setSystemTime(DateUtil.newDate(date).getTime() + 7 * 36e5);
  expect(await followPayment(draft.consult.endToEndId)).toBe(states.PAGO.code);
  expect(spent()).toEqual([12_050, 1]);
});

it("doesn't pay a charge that has been withdrawn since the payment was scheduled", async () => {
  const date = bankDay(3);
  const { bank, draft, spent } = await start(sampleCodes.dueLater, { date }, 'READ_QRCODE');
  expect((await pay(draft, PASSWORD)).state).toBe(states.AGENDADO.code);
  // The charge is withdrawn after scheduling, so the bank has to check it again on the day.
  // `followPayment` then throws the refusal instead of returning a state.
  Object.assign(chargeOfCode(bank, sampleCodes.dueLater) ?? {}, { isArchived: true });
  vi.setSystemTime(DateUtil.newDate(date).getTime() + 7 * 36e5);
  await expect(followPayment(draft.consult.endToEndId)).rejects.toThrow('Esta cobrança foi cancelada por quem a emitiu');
  expect(spent()).toEqual([0, 0]);
});

it('pays by instalments only with a plan that the customer has chosen', async () => {
  // The source is a loan but `instalments` is missing, so `pixOrder` stops in its own `prepare`
  // and nothing is sent.
  const { draft, spent } = await start(undefined, { source: { kind: AccountOrigin.CDC, name: 'Parcela Pix' } });
  await expect(pay(draft, PASSWORD)).rejects.toThrow('escolha de novo como pagar');
  expect(spent()).toEqual([0, 0]);
});

it("shows the bank's message if it refuses", async () => {
  const { draft, spent } = await start(undefined, { amount: Money.cents(19999.99) });
  draft.source = { ...source, variation: undefined };
  // This and the next two are refused before there is a draft, inside `start`. The wrong password
  // is noticed only when the order is sent.
  await expect(start(undefined, { amount: Money.cents(50000.01) })).rejects.toThrow('Valor acima do seu limite Pix');
  await expect(start(undefined, { amount: 0 })).rejects.toThrow('deve ser maior que R$ 0,00');
  await expect(start('ninguem@exemplo.com.br')).rejects.toThrow('Erro ao consultar dados no Bacen');
  await expect(pay(draft, '99999999')).rejects.toThrow('Senha incorreta');
  expect(spent()).toEqual([0, 0]);
});

it("is debited once when it's due, followed by the next one of the series", async () => {
  const repetition = { frequency: RepetitionFrequency.WEEKLY, count: 3 };
  const { bank, draft, spent } = await start(undefined, { date: bankDay(3), repeats: true, repetition });
  await pay(draft, PASSWORD);
  expect((await futurePix()).map(({ descricao }) => descricao)).toEqual(Array(3).fill('Pix agendado para Paulo Menezes'));
  // Each pair has the days to advance and the payments made by then. The days add up to 2, 3, 9,
  // 10 and 100, around due days 3, 10 and 17, so each payment is checked just before and on its
  // day.
  for (const [days, times] of [
    [2, 0],
    [1, 1],
    [6, 1],
    [1, 2],
    [90, 3],
  ]) {
    bank.clock.advance(days);
    expect(spent()).toEqual([times * 12_050, times]);
    // What is paid leaves the list of future entries: after the second payment one of three is
    // left.
    expect(await futurePix()).toHaveLength(3 - times);
  }
});

it("repeats without an end until it's cancelled", async () => {
  const repetition = { frequency: RepetitionFrequency.WEEKLY, count: ENDLESS };
  const { bank, draft, spent } = await start(undefined, {
    amount: Money.cents(1),
    date: bankDay(1),
    repeats: true,
    repetition,
  });
  await pay(draft, PASSWORD);
  // 140 days with a first payment on day 1 and one every 7 days: the 20th is on day 134 and the
  // 21st would be on day 141. 20 payments of 100 cents make 2,000.
  bank.clock.advance(20 * 7);
  expect(spent()).toEqual([2000, 20]);

  const other = await start(undefined, { date: bankDay(1), repeats: true, repetition });
  await pay(other.draft, PASSWORD);
  const { date, consult } = other.draft;
  const first = { valor: 120.5, dataPagamento: dayForBank(date), identificadorBacen: consult.endToEndId };
  // Ends the whole series although it names just the first payment, unlike `cancelPixPayment` in
  // the next test.
  await cancelSecuritySchedule(first);
  expect(await futurePix()).toEqual([]);
  const { listaLancamentos } = await getTransactions({ quantidade: 1 });
  expect(listaLancamentos?.[0].descricao).toBe('Pix cancelado');
  other.bank.clock.advance(200);
  expect(other.spent()).toEqual([0, 0]);
});

it('goes on with the next one if only the first of a series was cancelled', async () => {
  const repetition = { frequency: RepetitionFrequency.WEEKLY, count: 3 };
  const { bank, draft, spent } = await start(undefined, { date: bankDay(1), repeats: true, repetition });
  await pay(draft, PASSWORD);
  const { date, consult } = draft;
  await cancelPixPayment({ valor: 120.5, dataPagamento: dayForBank(date), identificadorBacen: consult.endToEndId });
  // The payments were due on days 1, 8 and 15. The first is cancelled, so two are left within 30
  // days.
  bank.clock.advance(30);
  expect(spent()).toEqual([2 * 12_050, 2]);
});

it("appears once among the loans if it's financed, and its instalments are debited monthly", async () => {
  const { bank, draft, spent } = await start(undefined, { source: instalmentSource });
  const financedPix = await prepare(await withFirstPlan(draft));
  await pay(financedPix, PASSWORD);
  // Ordered twice on purpose: a repeated order must not take out a second loan.
  await pay(financedPix, PASSWORD);
  const financed = bank.customers.marina.loans.filter(({ line }) => line.name === 'Parcela Pix');
  expect(financed).toMatchObject([{ amount: 12_050, count: 3 }]);
  // The loan pays the recipient, so nothing leaves the account yet. After 32 days the first
  // instalment of 42.15 is debited, which isn't a "Pix enviado" and leaves the count at 0.
  expect(spent()).toEqual([0, 0]);
  bank.clock.advance(32);
  expect(spent()).toEqual([4215, 0]);
});

it('reduces the limit of the card used, and is refused above that limit', async () => {
  const byCard = async (amount: Cents) => {
    const { bank, draft, spent } = await start(undefined, {
      amount,
      source: { kind: AccountOrigin.CREDIT_CARD, name: 'Cartão' },
    });
    const [, card] = bank.customers.marina.cards;
    const before = card.available;
    const chosen = {
      financed: amount,
      cardId: card.id,
      name: card.name,
      ending: card.ending,
      monthlyRate: '3,99% a.m.',
      total: amount,
    };
    // A refusal is ignored here, because the returned numbers show whether the payment went
    // through.
    await pay({ ...draft, card: chosen }, PASSWORD).catch(() => {});
    const { listaLancamentos } = await getTransactions({ quantidade: 1 });
    const [{ codigoIdentificadorPagamento = '' }] = listaLancamentos ?? [];
    const detail = await getTransactionDetailV4({ codigoIdentificadorPagamento });
    // The latest entry of the statement lacks the payer's account type exactly if the card was
    // used. After a refusal the latest entry is an earlier one, which has it.
    expect(detail.codigoTipoContaPagador === undefined).toBe(card.available < before);
    // The fall of the card's limit, then the sum and count from the account, which a card payment
    // leaves at 0.
    return [before - card.available, ...spent()];
  };
  // 10,000 cents take 10,437 from the limit, so the bank adds 437 to what `total` says. 6,000
  // reais are above the limit and change nothing.
  expect(await byCard(Money.cents(100))).toEqual([10_437, 0, 0]);
  expect(await byCard(Money.cents(6000))).toEqual([0, 0, 0]);
});

it('lends the money for a Pix under analysis once the bank has let it pass', async () => {
  const { bank, draft } = await start('analise@exemplo.com.br', { source: instalmentSource });
  const { marina } = bank.customers;
  // Gives the due day of the first instalment of each loan of this kind, so an empty list means
  // that no money was lent.
  const owed = () =>
    marina.loans
      .filter(({ line }) => line.name === instalmentSource.name)
      .map(({ instalments: [{ due }] }) => DateUtil.format(due));
  const financed = await withFirstPlan(draft);
  const { state, endToEndId = '' } = (await pay(financed, PASSWORD)) as Outcome;
  // While the bank examines the payment there must be no loan, or the customer would owe money for
  // a Pix that may still be refused.
  expect([state, owed()]).toEqual([states.ANALISE_SEGURANCA.code, []]);
  bank.clock.advance(4);
  // The entries are evaluated in order, so the loans are read after the look-up. The first
  // instalment must be due on the day that the chosen plan showed.
  expect([await followPayment(endToEndId), owed()]).toEqual([states.PAGO.code, [financed.instalments?.firstDay]]);
});
