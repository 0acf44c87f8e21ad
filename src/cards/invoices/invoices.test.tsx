/*
 * Runs the invoice screens against a simulated bank and checks both what the customer reads and
 * what the bank has recorded afterwards. Most tests log in, open a screen, and use `gateway.at` to
 * change or lose the answer of one operation, before the screen opens if its first request is
 * meant. Time matters throughout: the clock starts on 6 May 2026, between closing and due date,
 * and tests advance it by days to reach debits and later invoices. Amounts are in cents.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { tabBarIndexes } from '@/base';
import { EventBus } from '@/core/events';
import { KovClipboard, KovShare } from '@/core/files';
import { KovMarket } from '@/core/shell';
import { goBackTo, press, pressEnter, pressLabel, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway, hurry, lostAfter, rewritten, sandbox, without } from '@/journeys/testing';
import { formatCents, invoicesOf, LATE_CHARGE, readPdf, usableOf } from '@/sandbox';
import { loadCards, useRunningCommand } from '../store';
import { requestCardData } from '../store/operations';
import { logInWithCard, openCards, prepareCards } from '../testing';
import {
  detailInvoice,
  requestBillSummary,
  requestBillTransactions,
  requestCardsBills,
  requestInvoiceList,
} from './model/operations';
import { slipOf } from './model/records/sandbox';
import { copyTypedLine } from './payment/copyTypedLine';
import {
  requestAccountDebitPayment,
  requestBillPaymentDebitAccount,
  requestCardsBillBarcode,
  requestInvoiceInstallment,
} from './payment/operations';
import { InvoiceDeliveryKind, requestInvoiceDelivery, requestModifyShippingMethod } from './setup/operations';

// Bento's May invoice closed on the 3rd and is due on the 10th.
prepareCards(new Date(2026, 4, 6, 12));

/**
 * `before` runs after the login but before the screen opens. Changes to the card or the gateway
 * must be made there if the screen's first requests should already meet them.
 */
async function enter(name: string, before?: (world: Awaited<ReturnType<typeof logIn>>) => void) {
  const world = await logIn();
  before?.(world);
  await openCards(name);
  return world;
}

async function logIn() {
  const { bank } = sandbox;
  const { customer, card } = await logInWithCard('bento');
  const [account] = customer.accounts;
  // A function, because each call works the invoice out anew for the current state and time.
  // Months count from 0, so 4 is May.
  const may = () => invoicesOf(card, bank.clock.now()).filter(({ due }) => due.getMonth() === 4)[0];
  // `balance` and `available` are copies from the moment of login, to be compared with the live
  // `account` and `card` later.
  return { bank, card, account, may, balance: account.balance, available: card.available };
}

/**
 * Ignores case because the button's label is in capitals on some screens.
 */
async function payBy(way: string) {
  await press(/^Pagar fatura$/i);
  await press(way);
}

async function confirm(password: string) {
  await type(/^Senha de \d dígitos/, password);
  // The button says "Pagar" or "Agendar", so the helper serves payments for today and for a later
  // day.
  await press(/^(Pagar|Agendar) R\$/);
}

test('if the response to a payment is lost, the invoice shows that it was debited once and freed the limit', async () => {
  const { card, account, may, balance, available } = await enter('InvoiceDetail');
  // `pass()` lets the request reach the bank first; the 504 then replaces the answer. The money
  // has moved, but the app isn't told so.
  gateway.at(requestBillPaymentDebitAccount, (pass) => pass().then(() => answering(504)(pass)));
  await payBy('Débito em conta');
  await press('Continuar');
  await confirm('11223344');
  await see('Pagamento realizado');
  const { total, state } = may();
  // The invoice's total has left the account once and is available on the card again. A second
  // debit would break both equations.
  expect([state, account.balance, card.available]).toEqual(['PAGA', balance - total, available + total]);
  // The app has to find out the result by asking, not by sending the payment again.
  expect(gateway.sent(requestBillPaymentDebitAccount)).toBe(1);
  await pressLabel('Fechar');
  await see('Paga');
});

// The two screens use different lists and payment operations, and ask for passwords of different
// length: eight digits on the older one, six on the newer.
test.each([
  ['CardCentralV2', requestCardsBills, requestBillPaymentDebitAccount, '11223344'],
  ['Invoice', requestInvoiceList, requestAccountDebitPayment, '112233'],
])(
  '%s pays the latest closed invoice, although the bank still sends what was left of earlier ones and has no summary',
  async (name, list, payment, password) => {
    // Turns paid invoices into partly paid ones, as if something were left of them. The closed
    // invoice of May isn't paid yet and stays untouched, so it must still be the one that gets
    // paid.
    const inPart = (bill: any) =>
      bill.codigoEstadoFatura === 'PAGA' ? { ...bill, codigoEstadoFatura: 'PGTO PARCIAL', valorPagamentoFatura: 1 } : bill;
    gateway.at(
      list,
      rewritten((member, value) => (member.startsWith('faturas') ? (value as object[]).map(inPart) : value)),
    );
    // Without a summary, the amounts have to come from the list.
    gateway.at(requestBillSummary, answering(404));
    gateway.at(payment, (pass) => pass().then(() => answering(504)(pass)));
    const { may } = await enter(name);
    await payBy('Débito em conta');
    await press('Continuar');
    await confirm(password);
    await see('Pagamento realizado');
    expect(may().state).toBe('PAGA');
  },
);

test('an amount above one million is sent correctly, and an "N" doesn\'t count as a payment', async () => {
  const { may } = await enter('InvoiceDetail', ({ card, bank }) => {
    // In cents: the limit becomes R$ 9.000.000,00 and the purchase R$ 7.500.000,00, so the invoice
    // still has a rest after the payment below. The transfer gives the account enough money for
    // it.
    card.limit = 900_000_000;
    bank.move({ to: card.owner.accounts[0], amount: 200_000_000, description: 'Herança' });
    card.purchases[1].amount = 750_000_000;
  });
  await payBy('Débito em conta');
  await press('Outro valor');
  // The digits are read as cents, so this is R$ 1.234.567,89, with two thousands separators that
  // must not distort the amount sent.
  await type('Valor', '123456789');
  await press('Continuar');
  await confirm('11223344');
  await pressLabel('Fechar');
  expect(may().paid).toBe(123_456_789);

  // This line needs a payment and a remaining debt, so it shows that the screen has the new state
  // before the second payment begins.
  await see('Falta pagar');
  gateway.at(requestBillPaymentDebitAccount, answering(200, { centralCartoesV2: { indicadorEfetivacaoTransacao: 'N' } }));
  await payBy('Débito em conta');
  await press('Continuar');
  await confirm('11223344');
  await see('Pagamento não efetivado');
});

test("a payment for a later day isn't called failed because the bank hasn't debited it yet", async () => {
  // The summary doesn't have to repeat what is in the list of invoices.
  gateway.at(requestBillSummary, without('dataVencimentoFatura', 'valorSaldoFaturaContaCartao'));
  await enter('InvoiceDetail');
  // The same "N" as in the test before. For a payment on 8 May, two days ahead, it merely means
  // that nothing has been debited yet.
  gateway.at(requestBillPaymentDebitAccount, answering(200, { centralCartoesV2: { indicadorEfetivacaoTransacao: 'N' } }));
  await payBy('Débito em conta');
  await press('Quando');
  await pressLabel(/^8 de maio/);
  await press(/^Confirmar$/i);
  await press('Continuar');
  await confirm('11223344');
  await see(/lançamentos futuros da conta/);
  expect(screen.queryByText('Pagamento não efetivado')).toBeNull();
});

test('the newer payment by debit warns below the minimum, shows a refusal at the password, and ends on the home', async () => {
  // "Invoice" is the newer screen, which pays through requestAccountDebitPayment and asks for six
  // digits.
  const { bank, account, may } = await enter('Invoice');
  await payBy('Débito em conta');
  await press('Outro valor');
  // One real, which is below the minimum and therefore has to be confirmed with "Continuar assim".
  await type('Valor', '100');
  await press('Continuar');
  await press('Continuar assim');
  // Takes the balance and the whole overdraft, so not even R$ 1,00 can be debited.
  bank.move({ from: account, amount: account.balance + account.overdraft, description: 'Saque' });
  await confirm('112233');
  await see(/Saldo insuficiente/);
  // The refusal has to appear beside the password, where the customer can try again, and not as a
  // dialog over it.
  expect(screen.queryByRole('dialog')).toBeNull();
  // Exactly the 100 cents of the payment, so the same order succeeds on the second attempt.
  bank.move({ to: account, amount: 100, description: 'Depósito' });
  await confirm('112233');
  await see('Autenticação');
  expect([may().paid, may().state]).toEqual([100, 'PGTO ABAIXO MIN']);

  // Replaced by an empty function, so no store page opens. Both spies are set before closing,
  // since closing is what triggers the calls.
  const rate = vi.spyOn(KovMarket, 'openMarketReview').mockImplementation(() => {});
  const events = vi.spyOn(EventBus, 'publish');
  await pressLabel('Fechar');
  await waitFor(() => expect(rate).toHaveBeenCalledOnce());
  const wanted = events.mock.calls.find(([topic]) => topic === 'CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY');
  expect(wanted?.[1]).toEqual({ index: tabBarIndexes.HOME });
});

test("an invoice whose total the bank leaves out isn't one of R$ 0,00", async () => {
  // Both sources must lack the total; if one had it, the screen could still show it.
  for (const operation of [requestCardsBills, requestBillSummary]) gateway.at(operation, without('valorSaldoFaturaContaCartao'));
  await enter('InvoiceDetail');
  await see('—');
  expect(screen.queryByText('R$ 0,00')).toBeNull();
});

test('the newer screen can pay although the amounts are only in the list', async () => {
  const amounts = ['valorSaldoFaturaContaCartao', 'valorPagamentoFatura', 'valorPagamentoMinimoFatura'];
  // The newer screen's detail comes without amounts and due date, so what it pays has to be taken
  // from the list.
  gateway.at(detailInvoice, without(...amounts, 'dataVencimentoFatura'));
  const { may } = await enter('Invoice');
  await payBy('Débito em conta');
  await press('Continuar');
  // Set just before the password, so a summary requested after the payment lacks the amounts as
  // well. The success mustn't depend on them.
  gateway.at(requestBillSummary, without(...amounts, 'valorPagamentoAgendado'));
  await confirm('112233');
  await see('Pagamento realizado');
  expect(may().state).toBe('PAGA');
});

// Two different outcomes: an explicit "N" is a payment that wasn't made, while an answer without a
// receipt leaves it open.
test.each([
  ["says that it wasn't", { indicadorEfetivacaoTransacao: 'N' }, 'Pagamento não efetivado'],
  ['sends no receipt', { status: 'recebido' }, 'Sem confirmação'],
])("the newer payment isn't shown as made if the bank %s", async (_, answer, shown) => {
  const { may } = await enter('Invoice');
  gateway.at(requestAccountDebitPayment, answering(200, answer));
  await payBy('Débito em conta');
  await press('Continuar');
  await confirm('112233');
  await see(shown);
  // The prepared answer takes the place of the bank, so nothing has been debited.
  expect(may().paid).toBe(0);
  // The bank needs nothing else to pay the invoice that has closed, and may refuse what it doesn't know.
  const sent = ['numeroCartao', 'contaCartao', 'dataAgendamentoPagamento', 'valor', 'senhaConta'];
  // Compares arrays, so an additional field, a missing one or another order fails the test.
  expect(Object.keys(gateway.lastTo(requestAccountDebitPayment))).toEqual(sent);
});

test("the older screen also understands answers under the card service's own name", async () => {
  // The outermost value of an answer has the empty name, so this wraps the whole answer once and
  // leaves its members alone.
  const under = rewritten((name, value) => (name === '' ? { centralCartoesV2: value } : value));
  for (const operation of [requestBillSummary, requestBillTransactions]) gateway.at(operation, under);
  await enter('InvoiceDetail');
  await see('Ótica Bela Vista');
  // Opening the payment requires the summary, so this checks the second of the two wrapped
  // answers; the purchase above checked the first.
  await payBy('Débito em conta');
});

// Callers may know the account or just the digits printed for one of the card's virtual cards.
// Both have to lead to the same invoice.
test.each(['its account', 'the last digits of a virtual card'])(
  'the newer screen opens with the card identified by %s',
  async (by) => {
    const { card: travel } = await logInWithCard('marina', 1);
    await openCards(
      'Invoice',
      by === 'its account' ? { cardAccountNumber: travel.id } : { finalCartao: travel.extras[0].ending },
    );
    await see('Museu do Farol');
  },
);

test("an open invoice can be paid, but not in instalments, so they aren't offered", async () => {
  const { card: travel } = await logInWithCard('marina', 1);
  await openCards('Invoice', { cardAccountNumber: travel.id });
  await press(/^Pagar fatura$/i);
  await see('Boleto');
  // Checked after "Boleto" has appeared, when the choices are on screen. Asked earlier, the
  // absence would prove nothing.
  expect(screen.queryByText('Parcelar fatura')).toBeNull();
  await press('Débito em conta');
  await press('Continuar');
  await confirm('112233');
  await see('Pagamento realizado');
  const now = sandbox.bank.clock.now();
  // The first invoice that closes after now is the open one, and the payment has to be credited
  // there.
  expect(invoicesOf(travel, now).find(({ closes }) => closes > now)?.paid).toBeGreaterThan(0);
});

test('a scheduled payment prevents slips and instalments, and is made on its day', async () => {
  const { bank, card, may } = await logIn();
  const { total } = may();
  // The bill's account number is numeric, so the card's id is converted.
  const key = { numeroContaCartao: Number(card.id), numeroSequencialFaturaContaCartao: 202_605 };
  const order = { ...key, valor: formatCents(total), dataPagamento: '10/05/2026', senhaConta: '11223344' };
  await requestBillPaymentDebitAccount(order);
  // The first order already covers the whole total, so an identical second one has nothing left to
  // pay.
  await expect(requestBillPaymentDebitAccount(order)).rejects.toThrow('Não há o que pagar');
  await openCards('Invoice');
  await payBy('Boleto');
  await see('Esta fatura já tem um pagamento agendado');
  expect(may().paid).toBe(0);
  // From the 6th to the 10th, the day of the order. Until then the invoice counts as unpaid, as
  // the line above checks.
  bank.clock.advance(4);
  expect(may().state).toBe('PAGA');
});

// 10 May 2026 is a Sunday, so the debit may still succeed on the next working day.
test('without enough money on a Sunday, the payment of what is due then is made on Monday', async () => {
  const { bank, account, card, may } = await logIn();
  const { total } = may();
  const key = { numeroContaCartao: Number(card.id), numeroSequencialFaturaContaCartao: 202_605 };
  await requestBillPaymentDebitAccount({
    ...key,
    valor: formatCents(total),
    dataPagamento: '10/05/2026',
    senhaConta: '11223344',
  });
  // Empties the account including what it may overdraw, so there is no money on Sunday.
  bank.move({ from: account, amount: usableOf(account, true), description: 'Saque' });
  // The deposit comes at four on Monday morning. `advance(5)` then passes the 10th without money
  // and ends on the 11th at noon.
  bank.clock.at(new Date(2026, 4, 11, 4), () => bank.move({ to: account, amount: 2 * total, description: 'Depósito' }));
  bank.clock.advance(5);
  expect(may().state).toBe('PAGA');
});

// The order names May's invoice, but on 8 June that one has been followed by June's, which has
// taken over its unpaid total.
test('a payment on a day after the next invoice has closed pays that one, which then contains the unpaid part', async () => {
  const { bank, card, may } = await logIn();
  const { total } = may();
  const key = { numeroContaCartao: Number(card.id), numeroSequencialFaturaContaCartao: 202_605 };
  const order = { ...key, valor: formatCents(total), dataPagamento: '08/06/2026', senhaConta: '11223344' };
  await requestBillPaymentDebitAccount(order);
  // 34 days after 6 May is 9 June, the day after the ordered payment.
  bank.clock.advance(34);
  const june = invoicesOf(card, bank.clock.now()).find(({ due }) => due.getMonth() === 5);
  // The payment equals what was brought in from May. June has purchases of its own, so it is paid
  // in part.
  expect(june).toMatchObject({ broughtIn: total, paid: total, state: 'PGTO PARCIAL' });
});

test('a scheduled payment ends as soon as the invoice has been paid in another way', async () => {
  const { bank, account, card, may } = await logIn();
  const slip = slipOf(may(), bank);
  const key = { numeroContaCartao: Number(card.id), numeroSequencialFaturaContaCartao: 202_605 };
  const order = { ...key, valor: formatCents(may().total), dataPagamento: '10/05/2026', senhaConta: '11223344' };
  await requestBillPaymentDebitAccount(order);
  // The slip settles the invoice at once, before the order for the 10th is due.
  bank.slips.pay({ slip, from: { account }, amount: may().total });
  await expect(requestBillPaymentDebitAccount(order)).rejects.toThrow('Não há o que pagar');
  // The waiting order must be gone, or the customer would pay twice. The next line checks that the
  // account keeps the reason.
  expect(account.scheduled.filter(({ invoice }) => invoice)).toEqual([]);
  expect(account.refused.at(-1)).toMatchObject({ description: 'Fatura do cartão', reason: 'Esta fatura já foi paga' });
});

test('the PDF contains the purchases, and the slip pays the invoice', async () => {
  // Replaces the phone's share sheet and keeps its arguments, from which the PDF is read below.
  const share = vi.spyOn(KovShare, 'shareFileBase64').mockResolvedValue();
  const { bank, account, may } = await enter('BillsDetail');
  await see('22/03/2026'); // an instalment may be from last year
  await press(/^Baixar fatura$/i);
  await waitFor(() => expect(share).toHaveBeenCalled());
  expect(String(await readPdf(share.mock.calls[0][0].base64Content))).toContain('Ótica Bela Vista');

  await payBy('Boleto');
  const [line] = await see(/^\d{5}\.\d{5}/);
  // The slip is looked up by the line on the screen, which proves that what the customer copies
  // really belongs to this invoice.
  bank.slips.pay({ slip: bank.slips.find(line.textContent ?? ''), from: { account }, amount: may().total });
  expect(may().state).toBe('PAGA');
});

test('paying in instalments settles the invoice and adds them to the next ones', async () => {
  const { card, account, may, balance } = await enter('InvoiceDetail');
  // Copied before the instalments, as `card.owner.points` may change afterwards.
  const { points } = card.owner;
  await payBy('Parcelar fatura');
  await press('3 parcelas');
  await press(/^Parcelar em 3x/);
  await type(/^Senha de 6 dígitos/, '112233');
  await pressEnter();
  await see('Fatura parcelada');
  // The points come when the instalments are paid.
  expect([may().state, account.balance, card.owner.points]).toEqual(['PAGA', balance, points]);
  // The bank records the plan as a new purchase in three instalments, and that is how it gets into
  // the next invoices.
  expect(card.purchases.at(-1)).toMatchObject({ description: 'Parcelamento de fatura', instalments: 3 });
});

// The split reaches the bank, but the app can't know. Showing the old data would invite the
// customer to pay an invoice that is already settled.
test('if the connection breaks off while an invoice is split, the card centre shows none as open until the connection is back', async () => {
  const { may } = await enter('CardCentralV2');
  await press('Ver fatura');
  await payBy('Parcelar fatura');
  await press(/^Parcelar em 2x/);
  // Cuts the connection once this request has got through. The returned function restores it.
  const mendLine = gateway.cutLineAfter(requestInvoiceInstallment);
  // `hurry()` is called at once, and what it returns runs when the test has finished.
  onTestFinished(hurry());
  await type(/^Senha de 6 dígitos/, '112233');
  await pressEnter();
  await see('Sem confirmação');
  await press(/^ok$/i);
  await see('Não foi possível carregar');
  await goBackTo('CardCentralV2');
  await see('Não foi possível carregar');
  expect(screen.queryByText('Ver fatura')).toBeNull();
  mendLine();
  // Nobody presses anything after the repair: the card centre has to load again by itself.
  await see('Ver fatura');
  expect(may().state).toBe('PAGA');
});

/**
 * R$ 1,00 is below the minimum, hence the additional "Continuar assim".
 */
async function payInPart() {
  await payBy('Débito em conta');
  await press('Outro valor');
  await type('Valor', '100');
  await press('Continuar');
  await press('Continuar assim');
  await confirm('11223344');
}

async function split() {
  await payBy('Parcelar fatura');
  await press(/^Parcelar em 2x/);
  await type(/^Senha de 6 dígitos/, '112233');
  await pressEnter();
}

test.each([
  ['a payment of R$ 1,00', payInPart, requestBillPaymentDebitAccount],
  ['a plan of instalments', split, requestInvoiceInstallment],
] as const)("%s that never arrives isn't taken for made because another phone pays the invoice", async (_, give, operation) => {
  const { bank, card, account, may } = await enter('InvoiceDetail');
  // The app's own request is answered with 504 without being passed on, while someone else pays
  // the total. An app that just looks whether the invoice is paid would wrongly report success.
  gateway.at(operation, (pass) => {
    bank.payInvoice({ card, due: may().due, from: account, amount: may().total });
    return answering(504)(pass);
  });
  await give();
  // The outcome of the customer's own order stays unknown, even though the invoice is paid.
  await see('Sem confirmação');
  expect(may().state).toBe('PAGA');
});

test('if only the answer to instalments gets lost, the customer reads that the invoice is split', async () => {
  await enter('InvoiceDetail');
  // The counterpart of the test above: here the request did arrive and its answer is lost, so the
  // app can find the plan and confirm it.
  gateway.at(requestInvoiceInstallment, lostAfter);
  await split();
  await see('Fatura parcelada');
  await press('Ver meus cartões');
  await seeScreen('CardCentralV2');
});

test('whoever pays an overdue invoice is told that the next one charges the days until then, and not asked to rate the app', async () => {
  // Three days after the due date. The time is set before the login, so the invoice is overdue
  // from the start.
  vi.setSystemTime(new Date(2026, 4, 13, 12));
  const { bank, card } = await enter('InvoiceDetail');
  const note = /juros e a multa por atraso vêm na próxima fatura/;
  await payBy('Boleto');
  await see(note);
  await pressLabel('Voltar');
  await payBy('Parcelar fatura');
  await see(note);
  await press(/^Parcelar em 2x/);
  await type(/^Senha de 6 dígitos/, '112233');
  await pressEnter();
  await see('Fatura parcelada');
  const rate = vi.spyOn(KovMarket, 'openMarketReview').mockImplementation(() => {});
  // Spying on a method that is already a spy returns the same one, with its earlier calls. They
  // are cleared so that the last check counts just this test.
  rate.mockClear();
  await pressLabel('Fechar');
  // Waits until the page has closed, because the question about a rating would come with closing.
  await waitFor(() => expect(screen.queryByText('Fatura parcelada')).toBeNull());
  // Leads to 13 June, when the next invoice has closed and the late charge must be among the
  // purchases.
  bank.clock.advance(31);
  expect(card.purchases).toContainEqual(expect.objectContaining({ description: LATE_CHARGE }));
  expect(rate).not.toHaveBeenCalled();
});

test('whoever pays what was left of an overdue invoice with the next one is not asked to rate the app either', async () => {
  // 5 June, when May's unpaid rest has become part of the next invoice. Paying that one also
  // settles an overdue debt.
  vi.setSystemTime(new Date(2026, 5, 5, 12));
  const { may } = await enter('Invoice');
  expect(may().carriedOn).toBeGreaterThan(0);
  await payBy('Débito em conta');
  await press('Continuar');
  await confirm('112233');
  await see('Pagamento realizado');
  const rate = vi.spyOn(KovMarket, 'openMarketReview').mockImplementation(() => {});
  rate.mockClear();
  await pressLabel('Fechar');
  await waitFor(() => expect(screen.queryByText('Pagamento realizado')).toBeNull());
  expect(rate).not.toHaveBeenCalled();
});

test("an invoice without a summary shows its entries but can't be paid or downloaded", async () => {
  // Uses `before`, so the very first request for the summary fails while the entries load
  // normally.
  await enter('InvoiceDetail', () => gateway.at(requestBillSummary, answering(422)));
  await Promise.all([see('Não foi possível carregar'), see('Ótica Bela Vista')]);
  expect(screen.queryByText(/^(Pagar|Baixar) fatura$/i)).toBeNull();
  // Without a handler, the operation is answered by the sandbox bank again, and the retry can
  // succeed.
  gateway.at(requestBillSummary);
  await press('Tentar de novo');
  await see(/^Pagar fatura$/i);
});

test('if a setting fails, it stays as it was; the automatic debit begins with the next invoice, so this one can still be paid', async () => {
  const { bank, card, may } = await enter('InvoiceDetail');
  const switchOn = async (name: RegExp, answer: RegExp) => {
    // Waits until the previous command has ended before the next switch is pressed, so the two
    // changes don't overlap.
    await waitFor(() => expect(useRunningCommand.getState()).toBeUndefined());
    fireEvent.click(await screen.findByRole('switch', { name }));
    await see(/próximo fechamento da fatura\.$/);
    await press(answer);
  };
  await pressLabel('Opções da fatura');
  await press('Configurar Fatura');
  gateway.at(requestModifyShippingMethod, answering(422));
  await switchOn(/^Fatura impressa/, /^Confirmar$/i);
  await see(/^Ainda não sabemos/);
  await press('OK');
  // A refused change must not be sent a second time.
  expect(gateway.sent(requestModifyShippingMethod)).toBe(1);
  await switchOn(/^Débito automático/, /^Autorizar na conta 33108-2$/i);
  await waitFor(() => expect(card.isDebitedAutomatically).toBe(true));
  // The failed setting is still off, although another one has been changed successfully since.
  expect(screen.getByRole<HTMLInputElement>('switch', { name: /^Fatura impressa/ }).checked).toBe(false);

  await pressLabel('Voltar');
  await payBy('Débito em conta');
  expect(screen.queryByText('Ativado')).toBeNull();
  bank.clock.advance(4);
  // The due date has come and nothing was debited: the authorisation applies from the next
  // closing, so this invoice stays with the customer.
  expect(may().paid).toBe(0);
});

test("a setting that the bank has accepted stays, even if the card's data doesn't tell it yet", async () => {
  const { card } = await enter('InvoiceDetail');
  // The card's data stays silent about the delivery, so the switch has to rely on the change that
  // was accepted.
  gateway.at(requestCardData, without('indicadorEmissaoExtratoFatura'));
  await pressLabel('Opções da fatura');
  await press('Configurar Fatura');
  // Looks the switch up on each call, because the element may have been replaced in the meantime.
  const printed = () => screen.findByRole<HTMLInputElement>('switch', { name: /^Fatura impressa/ });
  fireEvent.click(await printed());
  await press(/^Confirmar$/i);
  await waitFor(async () => expect((await printed()).checked).toBe(true));
  expect(card.invoiceDelivery).toBe(InvoiceDeliveryKind.PRINTED);
});

test('the automatic debit can be ended, even if the bank only offers to start it', async () => {
  const { card } = await enter('InvoiceDetail', ({ card }) => Object.assign(card, { isDebitedAutomatically: true }));
  // The card is debited automatically, but its data answers "N", which would make the switch offer
  // the start and not the end.
  gateway.at(
    requestCardData,
    rewritten((name, value) => (name === 'indicadorDebitoAutomatico' ? 'N' : value)),
  );
  await pressLabel('Opções da fatura');
  await press('Configurar Fatura');
  fireEvent.click(await screen.findByRole('switch', { name: /^Débito automático/ }));
  await press(/^Desabilitar$/i);
  await waitFor(() => expect(card.isDebitedAutomatically).toBe(false));
});

test.each(['InvoiceDetail', 'CardCentralV2'])(
  "%s: an invoice with automatic debit can't be paid by hand, and is debited on time",
  async (name) => {
    // The card centre doesn't show the summary, so the rule must hold without it, too.
    const asNumber = rewritten((member, value) => (member === 'indicadorDebitoContaCorrente' ? Number(value) : value));
    // The card centre gets no summary at all. The older screen gets the indicator as a number,
    // which has to be understood like the text.
    gateway.at(requestBillSummary, name === 'CardCentralV2' ? answering(503) : asNumber);
    const { bank, may } = await enter(name, ({ card }) => Object.assign(card, { isDebitedAutomatically: true }));
    await press(/^Pagar fatura$/i);
    await see('Pagamento não permitido para fatura com débito automático.');
    // Reaches the due date, on which the bank itself must debit what the customer wasn't allowed
    // to pay.
    bank.clock.advance(4);
    expect(may().state).toBe('PAGA');
  },
);

test('the customer chooses how the invoice is sent', async () => {
  const { card } = await logIn();
  await openCards('InvoiceDelivery', { cardAccountNumber: card.id });
  // The bank's own words have to reach the customer, so the answer carries a text that the test
  // can recognise.
  gateway.at(requestInvoiceDelivery, answering(422, { error: 'Envio indisponível' }));
  await press('Impressa');
  await press('Salvar');
  await see(/Envio indisponível/);
  await press('OK');
  gateway.at(requestInvoiceDelivery);
  // Saved without choosing again: the choice must have survived the failure.
  await press('Salvar');
  await see('Forma de envio alterada');
  expect(card.invoiceDelivery).toBe(InvoiceDeliveryKind.PRINTED);
});

test('the typed line of an invoice can be copied, and a missing one is reported', async () => {
  await enter('InvoiceDetail');
  const copy = vi.spyOn(KovClipboard, 'setString').mockImplementation(() => {});
  const [card] = (await loadCards()).cards;
  await copyTypedLine(card);
  await press('OK');
  // A successful answer without a line. It has to be reported instead of putting something empty
  // on the clipboard.
  gateway.at(requestCardsBillBarcode, answering(200, {}));
  await copyTypedLine(card);
  await see('Houve um problema ao copiar o código');
  // Exactly one call with 47 digits and no dots or spaces; the second attempt must have left the
  // clipboard alone.
  expect(copy).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^\d{47}$/));
});
