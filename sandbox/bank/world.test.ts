/*
 * Runs the sandbox bank through the calls that its customers' journeys use and checks what is left
 * in accounts, cards, loans, investments and applications. A test gets a bank of its own from
 * `startSandbox`, directly or through `start`, acts on it, moves its time and compares the result.
 * Amounts inside the bank are whole cents, while some operations answer with reais or formatted
 * text. Tests that depend on the calendar set the system time first, because the bank takes its
 * starting day from it. `logIn` precedes the calls to operations, which aren't told for whom they
 * work; `actFor` sets user, phone or account for a single callback.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { findMenu } from '@/base/menu/operations';
import { KovAccountType } from '@/core/accounts';
import { daysBetween } from '@/core/date/banking-days';
import { linesOf } from '@/credit/lines/sandbox';
import { findLoans } from '@/credit/loans/widget/operations';
import { responderTelaDinamica } from '@/international/exchange/described/operations';
import { remittancesOf } from '@/international/exchange/register/sandbox';
import { EstadoRemessa } from '@/international/exchange/remittances/states';
import { findBalances, findCompanyFutureBalance } from '@/journeys/balances/operations';
import { consultAccountStatementV5, LAST_30_DAYS } from '@/payments/statement/record/operations';
import { ageOn, openings, startSandbox } from '@/sandbox';
import { sourcesOf } from '@/wealth/finance/books/sources/sandbox';
import { fetchCompanyStatement } from '@/wealth/finance/company/operations';
import { actFor } from './asking';
import { openAccount } from './ledger';
import { releasePhone } from './phone-release';
import { issueCard } from './products/cards';
import { missNext } from './products/dues';
import { owedToBuilder } from './products/homes';
import { findProduct } from './products/investment-products';
import { paidOutOn } from './products/investments';
import { invoicesOf, pointsOn } from './products/invoices';

// Vitest hoists this call above the imports, so the real module is already in place when the
// sandbox is loaded.
vi.unmock('./past/everyday');

const DAY = 86_400_000;
// `vi.setSystemTime` also works without fake timers and then replaces only the date. Without this
// reset, a test that sets no date would start its bank in the year that an earlier one has chosen.
afterEach(() => vi.useRealTimers());

/**
 * Gives a fresh bank in which Lia's balance changes only through what the test does. Tests can
 * therefore compare balances before and after without allowing for money from Marina.
 */
function start() {
  const { bank, logIn } = startSandbox();
  const { lia, marina } = bank.customers;
  // Nothing else changes Lia's balance for a year.
  for (let month = 0; month < 12; month += 1) {
    // The list is read again in each of the twelve passes, so a payment that only appears once its
    // predecessor is cancelled is caught by the next pass. `filter` makes a new array, so
    // cancelling can't disturb the loop that is running.
    for (const plan of marina.accounts[0].scheduled.filter(({ to }) => to === lia.accounts[0])) plan.cancel();
  }
  // Counts from the bank's clock at the moment of the call, not from the start of the test. After
  // an `advance`, the same number of days leads to a later date.
  const inDays = (days: number) => new Date(bank.clock.now().getTime() + days * DAY);
  return { bank, logIn, lia, account: lia.accounts[0], inDays };
}

test('scheduled payments happen in order, or report why they failed', () => {
  const { bank, account, inDays } = start();
  const endings: unknown[] = [];
  // Read once, before anything is paid. Each of the three payments asks for the whole balance, so
  // only one of them can succeed.
  const all = account.balance;
  const plan = (description: string, days: number) =>
    bank.schedule({
      from: account,
      amount: all,
      description,
      date: inDays(days),
      onEnd: (...how) => endings.push([description, ...how]),
    });
  // The payments are created in the order third, second, first, so the sorted list expected below
  // can only come from their dates. The leading comma skips the third one, which isn't needed
  // again.
  const [, second, first] = [plan('third', 3), plan('second', 2), plan('first', 1)];
  expect(account.scheduled.map(({ description }) => description)).toEqual(['first', 'second', 'third']);

  first.cancel();
  bank.clock.advance(10);
  // This payment was already made while the clock advanced. Cancelling it now must neither report
  // a second ending nor give the money back, hence exactly three endings and a balance of 0.
  second.cancel();
  expect(endings).toEqual([
    ['first', 'cancelled', undefined],
    ['second', 'done', undefined],
    ['third', 'refused', 'Saldo insuficiente'],
  ]);
  // The clock jumped ten days at once, yet the entry bears the day on which the payment was due,
  // not the day on which the clock arrived.
  expect(account.entries.at(-1)).toMatchObject({ description: 'second', date: second.date, balance: 0 });
  expect(account.scheduled).toEqual([]);
});

test('after some real time has passed, everything that was due has happened', async () => {
  const { bank, logIn, account, inDays } = start();
  await logIn('lia');
  bank.schedule({ from: account, amount: account.balance, description: 'Tudo', date: inDays(1) });
  // Only the system time moves here, without `bank.clock.advance`. The payment due after one day
  // must have been caught up with by the time the balance is read on day two.
  vi.setSystemTime(inDays(2));
  expect(JSON.stringify(await findBalances())).toContain('"valor":"0,00"');
});

test("a loan is listed until it's repaid, and an instalment stays open if there is no money", async () => {
  const { bank, logIn, lia, account } = start();
  lia.guardians = []; // only adults get loans
  await logIn('lia');
  // With 10 % a month, 2100 cents in two instalments cost 1210 each: 2100 + 210 - 1210 = 1100,
  // then 1100 + 110 - 1210 = 0. The second loan is so large that Lia can't pay even one
  // instalment.
  const lend = (amount: number) =>
    bank.lend({ owner: lia, account, amount, count: 2, monthlyRate: 10, line: { code: 1, name: 'Teste' } });
  // Asks the operation anew each time, because the list must shrink once a loan is repaid. It
  // answers in reais, so 2100 cents are listed as 21.
  const listed = async () => (await findLoans()).operacoes?.listaOperacao?.map((loan) => loan.valorTotalFinanciadoContrato);
  const [small, large] = [lend(2100), lend(9_000_000)];
  expect(await listed()).toEqual([21, 90_000]);
  const before = account.balance;
  // Seventy days include the due dates of both instalments. The difference of 2 * 1210 shows that
  // the large loan took nothing from the account, not even a part.
  bank.clock.advance(70);
  expect(before - account.balance).toBe(2 * 1210);
  expect([small, large].map(({ instalments }) => instalments.filter(({ paidOn }) => paidOn).length)).toEqual([2, 0]);
  expect(await listed()).toEqual([90_000]);
});

test('with a long loan, the home, the statement and the finance manager still announce the same future entries', async () => {
  const { bank, logIn } = start();
  const aurora = await logIn('aurora');
  const [account] = aurora.accounts;
  // The 36 instalments reach far into the future. If the three places looked ahead over different
  // periods, their sums would differ.
  bank.lend({ owner: aurora, account, amount: 2_000_000, count: 36, monthlyRate: 2, line: { code: 1, name: 'Teste' } });
  // Turns formatted money into signed cents by dropping all but the digits. A leading minus or a
  // final D makes it negative: "-12,34" becomes -1234. A missing text counts as 0.
  const read = (text = '') => Number(text.replace(/\D/g, '')) * (/^-|D$/.test(text) ? -1 : 1);
  const { lancamentosFuturosV3 = [] } = await consultAccountStatementV5(LAST_30_DAYS);
  const listed = lancamentosFuturosV3.reduce((sum, { valor }) => sum + read(valor), 0);
  expect(read((await findCompanyFutureBalance()).servicoSaldo?.saldo)).toBe(listed);
  const managed = await fetchCompanyStatement({ dataInicio: '', dataFim: '' });
  // The finance manager gives its total in reais and without a sign, whereas `listed` is in signed
  // cents.
  expect(managed.valorTotalLancamentoFuturo).toBe(Math.abs(listed) / 100);
  expect(managed.lancamentosFuturos).toHaveLength(lancamentosFuturosV3.length);
});

test('a purchase is split between invoices to the cent; paying an invoice debits it once and frees the limit', () => {
  // Has to come before `start`, so that the bank begins on 2 January 2027. The due date of 10
  // January and the numbers of days below all count from there.
  vi.setSystemTime(new Date(2027, 0, 2, 12));
  const { bank, lia, account } = start();
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 5000 });
  const invoices = () => invoicesOf(card, bank.clock.now()).map(({ state, total }) => `${state} ${total}`);
  const pay = (amount?: number) => bank.payInvoice({ card, from: account, due: new Date(2027, 0, 10), amount });
  // 1000 doesn't divide by three, and the spare cent goes to the first invoice: 334 + 333 + 333.
  // The 7 cents bought eight days later join the second one, as the first has closed by then: 333
  // + 7 = 340.
  bank.charge({ card, amount: 1000, instalments: 3, description: 'Livro' });
  expect(invoices()).toEqual(['ABERTA 334', 'FUTURA 333', 'FUTURA 333']);
  bank.clock.advance(8);
  bank.charge({ card, amount: 7, description: 'Bala' });
  expect(invoices()).toEqual(['FECHADA 334', 'ABERTA 340', 'FUTURA 333']);
  bank.clock.advance(2);

  const before = account.balance;
  const states = [invoices()[0]];
  // Payments add up: 10 is below the minimum, 10 + 100 = 110 is a partial payment, and leaving out
  // the amount pays the remaining 224. The total stays 334 throughout; only the state changes.
  for (const amount of [10, 100, undefined]) {
    pay(amount);
    states.push(invoices()[0]);
  }
  expect(states).toEqual(['VENCIDA 334', 'PGTO ABAIXO MIN 334', 'PGTO PARCIAL 334', 'PAGA 334']);
  expect(pay).toThrow('Esta fatura já foi paga');
  // The account has lost 334 in total, however many payments it took. The limit is still reduced
  // by the two unpaid invoices, 340 + 333 = 673.
  expect([before - account.balance, card.available]).toEqual([334, 5000 - 673]);
});

test('when an invoice closes, the unpaid part and its interest move to the next one, which is debited automatically and only once', () => {
  vi.setSystemTime(new Date(2027, 0, 2, 12));
  const { bank, lia, account } = start();
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 5000 });
  const owed = () => invoicesOf(card, bank.clock.now()).map(({ state, total, paid }) => `${state} ${total - paid}`);
  bank.charge({ card, amount: 1000, description: 'Livro' });
  bank.clock.advance(8);
  // Without `from`, this payment leaves no entry in the account, which is why the list at the end
  // of the test contains only the automatic debit.
  bank.payInvoice({ card, due: new Date(2027, 0, 10), amount: 400 });
  bank.charge({ card, amount: 50, description: 'Bala' });
  expect(owed()).toEqual(['PGTO PARCIAL 600', 'ABERTA 50']);

  bank.clock.advance(2);
  // Switched on two days after the first invoice was due, so that its unpaid 600 are carried over.
  // The next invoice then has 600 + 50 and 74 of interest, 724 in all, while the first one counts
  // as paid with nothing owed.
  card.isDebitedAutomatically = true;
  bank.clock.advance(28);
  expect(owed()).toEqual(['PAGA 0', 'FECHADA 724', 'ABERTA 0']);
  bank.clock.advance(1);
  expect([owed()[1], card.available]).toEqual(['PAGA 0', 5000]);
  // Another forty days go past further due dates. A debit that was repeated would show up as a
  // second amount in the list below.
  bank.clock.advance(40);
  expect(account.entries.filter(({ reference }) => reference === card.id).map(({ amount }) => amount)).toEqual([-724]);
});

// The invoice is due on 10 January, eight days after the start. Paid that day it costs nothing
// extra; paid three days later it adds a single purchase of 2000 + 1190 = 3190 cents to the card.
test.each([
  [8, []],
  [11, [2000 + 1190]],
])('an invoice of R$ 1.000,00 paid after %i days costs %o, even on a blocked card', (days, cost) => {
  vi.setSystemTime(new Date(2027, 0, 2, 12));
  const { bank, lia } = start();
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 100_000 });
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  // Blocked only after the purchase. The invoice can still be paid, and the cost of paying late
  // still reaches the card.
  card.isBlocked = true;
  bank.clock.advance(days);
  bank.payInvoice({ card, due: new Date(2027, 0, 10) });
  // The cost isn't looked up right after the payment but 25 days later. `slice(1)` leaves out the
  // bicycle itself.
  bank.clock.advance(25);
  expect(card.purchases.slice(1).map(({ amount }) => amount)).toEqual(cost);
});

test('redeemed money arrives after as many banking days as customers are told', () => {
  const friday = new Date(2027, 5, 4, 12);
  // Months count from 0, so this is Friday, 4 June. Saturday and Sunday don't count, which makes
  // Tuesday the 8th the second banking day; the time of day is kept.
  expect(paidOutOn(findProduct('3012'), friday)).toEqual(new Date(2027, 5, 8, 12));
});

test("investing and redeeming move the account's money, but no more than is there", () => {
  const { bank, lia, account } = start();
  const before = account.balance;
  const order = (amount: number) => ({ account, amount, product: findProduct('3002') });
  // One cent more than the balance is refused, and the refusal must leave no empty investment
  // behind.
  expect(() => bank.invest(order(before + 1))).toThrow('Saldo insuficiente');
  expect(lia.investments).toEqual([]);
  bank.invest(order(300));
  bank.invest(order(200));
  bank.redeem(order(100));
  expect(() => bank.redeem(order(401))).toThrow('Valor acima');
  // Both orders for the same product end up in one investment: 300 + 200 - 100 = 400. The redeemed
  // 100 are back in the account without the clock having moved, so this product pays out at once.
  expect([before - account.balance, ...lia.investments.map(({ balance }) => balance)]).toEqual([400, 400]);
});

// Days on which calculating with months easily goes wrong: just after New Year, just before the
// end of a quarter, on a leap day and just after the end of February. Without a zone, these texts
// are read as local time.
test.each(['2027-01-01T00:10', '2027-03-31T23:50', '2028-02-29T12:00', '2029-03-01T00:05'])(
  'when started on %s, the sample history covers five years without overdue payments',
  (today) => {
    vi.setSystemTime(today);
    const { accounts, loans, cards } = start().bank.customers.marina;
    // Counts different months, not entries, so a gap in the history would lower the number. Five
    // years are 60 months.
    expect(
      new Set(accounts[0].entries.map(({ date }) => `${date.getMonth()}/${date.getFullYear()}`)).size,
    ).toBeGreaterThanOrEqual(60);
    expect(loans[0].instalments.filter(({ due, paidOn }) => due < new Date() && !paidOn)).toEqual([]);
    const states = cards.flatMap((card) => invoicesOf(card, new Date())).map(({ state }) => state);
    // Also makes sure that there are invoices at all; with an empty list, the next check would
    // prove nothing.
    expect(states).toContain('PAGA');
    expect(states).not.toContain('VENCIDA');
  },
);

test('an instalment for which there was no money is still owed to the builder', () => {
  const [home] = start().bank.customers.marina.homes;
  const owed = owedToBuilder(home);
  // What is owed has to be compared across this call: a missed instalment must not be counted as
  // if the builder had received it.
  missNext(home.payments);
  expect(owedToBuilder(home)).toBe(owed);
});

test('whoever has a card and opens an account gets a card with other digits, and the bank knows what has changed', () => {
  const { bank } = startSandbox();
  const { rafael } = bank.customers;
  const { document: cpf, name } = rafael.mainHolder;
  const request = openings.begin(bank, openings.PRODUCTS.digital, { cpf, name });
  openings.fileOf(request).profession = 'Motorista';
  // The CPF belongs to an existing customer, so the same object comes back instead of a new one.
  // The profession from the application replaces the old one, while the income, which wasn't
  // given, stays at 4100.
  expect(openings.openCustomer(request, bank)).toBe(rafael);
  expect(rafael.registration).toMatchObject({ profession: 'Motorista', income: 4100 });
  expect(rafael.cards).toHaveLength(2);
  expect(rafael.cards[1].ending).not.toBe(rafael.cards[0].ending);
});

test("only the phone on which an account was opened is released; the bank knows everybody's birthday", () => {
  const { bank } = startSandbox();
  const { digital, youth } = openings.PRODUCTS;
  for (const product of [digital, youth]) {
    const request = openings.begin(bank, product, { cpf: '52998224725', name: 'JOANA REIS' });
    if (product === youth) request.guardian = bank.customers.marina.users[0];
    const joana = openings.openCustomer(request, bank);
    const [user] = joana.users;
    const stateOn = (phone: string) => actFor({ user, phone }, () => joana.device);
    // 'own' is asked twice, because a question from another phone in between must not change which
    // phone belongs to the account. Four days later its quarantine is over, but the other phone is
    // as unauthorised as before.
    expect(['own', 'other', 'own'].map(stateOn)).toEqual(['QUARENTENA', 'NAO_AUTORIZADO', 'QUARENTENA']);
    bank.clock.advance(4);
    expect(['own', 'other'].map(stateOn)).toEqual(['AUTORIZADO', 'NAO_AUTORIZADO']);
    expect(ageOn(bank.clock.now(), user.birthDate) < 18).toBe(product === youth);
    // The second round uses the same CPF. If Joana were still a customer, the youth account would
    // be opened for somebody whom the bank already knows.
    delete bank.customers[`new ${joana.mainHolder.mci}`];
  }
});

test('others learn whether a customer has any released phone, whatever phone they use themselves', () => {
  const { bank } = startSandbox();
  const { otavio, lia } = bank.customers;
  // A function, since the answer depends on when and for whom it is calculated. It must reflect
  // Otávio's phones although Lia's phone is the one in use.
  const seenByLia = () => actFor({ user: lia.users[0], phone: 'hers' }, () => otavio.hasReleasedPhone);
  expect(seenByLia()).toBe(false);
  actFor({ user: otavio.users[0], phone: 'his' }, () => releasePhone(bank.clock, otavio));
  expect(seenByLia()).toBe(true);
});

test('whoever has become a customer keeps the account, although another application had already begun', () => {
  const { bank } = startSandbox();
  const { digital, creditCard } = openings.PRODUCTS;
  const person = { cpf: '52998224725', name: 'JOANA REIS' };
  const [card, account] = [creditCard, digital].map((product) => openings.begin(bank, product, person));
  // Completing this application makes Joana a customer and cancels the other one that she had
  // begun as a stranger. Her completed application can still be found by her CPF.
  const joana = openings.openCustomer(account, bank);
  expect(card.isCancelled).toBe(true);
  expect(openings.findOpen(bank, person.cpf)).toBe(account);
  const [again, other] = [creditCard, creditCard].map((product) => openings.begin(bank, product, person));
  again.card = { name: 'Lumeno Livre', limit: 50_000 };
  // By now Joana is a customer, so completing one application leaves the other alone. It adds a
  // second card to the one she already had, but no account.
  expect(openings.openCustomer(again, bank)).toBe(joana);
  expect([bank.findCustomer(person.cpf), joana.accounts.length, joana.cards.length]).toEqual([joana, 1, 2]);
  expect(other.isCancelled).toBe(false);
});

test('what an application has promised is there afterwards, and it ends on the day that the adult has read', () => {
  const { bank } = startSandbox();
  const { creditCard, youth } = openings.PRODUCTS;
  const application = openings.begin(bank, creditCard, { cpf: '52998224725', name: 'JOANA REIS' });
  application.card = { name: 'Lumeno Viagem', limit: 400_000, points: 2 };
  openings.fileOf(application).cardName = 'J REIS';
  const joana = openings.openCustomer(application, bank);
  expect([joana.shipments[0].bearer, pointsOn(joana.cards[0], 1000, joana.cards[0].points)]).toEqual(['J REIS', 4]);

  const youths = ['93541134780', '04738291009'].map((cpf) => openings.begin(bank, youth, { cpf, name: 'DAVI REIS' }));
  openings.openCustomer(youths[0], bank);
  bank.clock.advance(30);
  expect(youths.map(({ isCancelled }) => isCancelled)).toEqual([false, false]);
  // An unfinished application survives day 30 and ends on day 31. The completed one is never
  // cancelled, however much time passes.
  bank.clock.advance(1);
  expect(youths.map(({ isCancelled }) => isCancelled)).toEqual([false, true]);
});

test('a youth account becomes a current account on the 18th birthday, and only then can its owner apply for others', () => {
  const { bank } = startSandbox();
  const { lia } = bank.customers;
  const { document: cpf, name } = lia.mainHolder;
  const apply = () => openings.begin(bank, openings.PRODUCTS.digital, { cpf, name });
  const [day, month, year] = String(lia.users[0].birthDate).split('.').map(Number);
  // Stops one day before the birthday, so that the single day added below is what changes the
  // account type, removes both guardians and allows an application. `month - 1` is needed because
  // `Date` counts months from 0.
  bank.clock.advance(daysBetween(bank.clock.now(), new Date(year + 18, month - 1, day)) - 1);
  expect([lia.guardians.length, lia.accounts[0].type]).toEqual([2, KovAccountType.BROTAL]);
  expect(apply).toThrow('maiores de 18 anos');
  bank.clock.advance(1);
  expect([lia.guardians.length, lia.accounts[0].type]).toEqual([0, KovAccountType.PADRAO]);
  expect(apply().known).toBe(lia);
});

test('a Simplara account comes without credit and insurance, but its holder can open a current account next to it', async () => {
  const { bank, logIn } = startSandbox();
  const otavio = await logIn('otavio');
  const blocked = async () => (await findMenu()).flatMap(({ texto, bloqueado }) => (bloqueado ? [texto] : []));
  expect([await blocked(), linesOf(otavio).length > 0]).toEqual([[], true]);
  otavio.accounts[0].type = KovAccountType.SIMPLARA;
  expect([await blocked(), linesOf(otavio)]).toEqual([['Empréstimos', 'Seguros'], []]);
  const { document: cpf, name } = otavio.mainHolder;
  // The new current account is placed before the older Simplara account. That order matters, since
  // the first account is the one that receives loans, and credit is offered again from here on.
  openings.openCustomer(openings.begin(bank, openings.PRODUCTS.digital, { cpf, name }), bank);
  expect(linesOf(otavio).length).toBeGreaterThan(0);
  // Loans are paid into the first account.
  expect(otavio.accounts.map(({ type }) => type)).toEqual([KovAccountType.PADRAO, KovAccountType.SIMPLARA]);
  const { marina } = bank.customers;
  // Marina is the same customer each time; only the account in use differs. Whether credit is
  // offered therefore depends on that account as well.
  const isOffered = marina.accounts.map((account) =>
    actFor({ user: marina.users[0], account }, () => linesOf(marina).length > 0),
  );
  expect(isOffered).toEqual([true, true, false]); // The third one is for the salary.
});

test('a disputed Pix that the bank has blocked is still listed, but can no longer be spent', async () => {
  const { bank, logIn } = start();
  const [account] = (await logIn('marina')).accounts;
  const [pix] = bank.pastPix.filter(({ to, dispute }) => to === account && dispute?.blocked);
  const amount = pix.amount;
  const { valoresBloqueados } = await consultAccountStatementV5(LAST_30_DAYS);
  expect(valoresBloqueados).toMatchObject([{ texto: 'Pix bloqueado', valor: expect.stringContaining('420,00') }]);
  // Blocking doesn't remove the incoming Pix. It adds a second entry with the opposite sign, so
  // that 42,000 - 42,000 leaves nothing to spend. Entries from before the Pix are left out, in
  // case one has the same amount.
  const entries = account.entries.filter((entry) => Math.abs(entry.amount) === amount && entry.date >= pix.date);
  expect(entries.map((entry) => entry.amount)).toEqual([amount, -amount]);
});

test('the finance manager counts savings with a number of their own, but not those of a current account', () => {
  const { bank } = start();
  const { marina: customer } = bank.customers;
  openAccount({ owner: customer, branch: '1234-5', number: '70009-6', type: KovAccountType.POUPANCA });
  // Leaves out sources without an account, such as cards, and those at other institutions.
  const own = sourcesOf({ bank, customer }).filter(({ account, institution }) => account && institution.name === 'Kovara');
  expect(own.map(({ title, account }) => [title, account?.number])).toEqual([
    ['Conta corrente', '45678-9'],
    ['Conta salário', '62230-4'],
    ['Poupança', '70009-6'],
  ]);
});

test('a refund that lowers several invoices is one entry of the finance manager', () => {
  const { bank } = start();
  const { marina: customer } = bank.customers;
  const [card] = customer.cards;
  const refund = { date: bank.clock.now(), description: 'Estorno Andorinha', refundOf: 'Andorinha' };
  // The same refund is spread over the last two invoices, 22,498 each. It must appear as one entry
  // of 44,996, not as two.
  for (const { due } of invoicesOf(card, refund.date).slice(-2)) card.credits.push({ ...refund, amount: 22_498, due });
  const source = sourcesOf({ bank, customer }).find((each) => each.card?.ending === card.ending);
  expect(source?.past.filter(({ amount }) => amount > 0)).toMatchObject([{ amount: 44_996, description: refund.description }]);
});

test('the analysis of every disputed Pix ends, and its money is returned, partly returned or free again', () => {
  const { bank } = start();
  const { marina, aurora } = bank.customers;
  const [account] = marina.accounts;
  // Has to be picked before the clock moves, as the filter only accepts disputes that haven't
  // ended. The analysis then writes its ending into these same objects.
  const disputed = bank.pastPix.filter(({ dispute }) => dispute && !dispute.ending);
  bank.clock.advance(30);
  expect(disputed.map(({ amount, dispute }) => [amount, dispute?.ending, dispute?.returned])).toEqual([
    [42_000, 'denied', 0],
    [28_990, 'returned', 15_000],
    [4_500, 'returned', 4_500],
    [13_400, 'returned', 8_000],
  ]);
  // Finds what a Pix did to the owner's first account, including its refunds. Those are payments
  // with an identifier of their own that point back through `refundOf`, so both identifiers are
  // looked up.
  const entered = (owner: typeof marina, pix: (typeof disputed)[number]) => {
    const references = bank.pastPix.filter((each) => each === pix || each.refundOf === pix).map(({ endToEndId }) => endToEndId);
    const entries = owner.accounts[0].entries.filter(({ reference = '' }) => references.includes(reference));
    return entries.map(({ amount }) => amount);
  };
  const [denied, partly, mistake, blocked] = disputed;
  expect([denied, partly, mistake].map((pix) => entered(marina, pix))).toEqual([[42_000], [-28_990, 15_000], [-4_500, 4_500]]);
  expect(entered(aurora, blocked)).toEqual([13_400, -8_000]);
  // The first letter is missing on purpose in this text, so that it matches both the start of a
  // word with a capital and the same word after a prefix. One entry takes the 42,000 away and the
  // other brings them back.
  const blocks = account.entries.filter(({ description }) => description.endsWith('loqueio de Pix contestado'));
  expect([account.blocked, blocks.map(({ amount }) => amount)]).toEqual([[], [-42_000, 42_000]]);
});

test.each([true, false])('money sent abroad comes back if nobody answers the bank in time (answered: %s)', async (isAnswered) => {
  const { bank, logIn } = start();
  const customer = await logIn('marina');
  const [waiting] = remittancesOf(bank, customer);
  if (isAnswered) {
    const listaResposta = [{ identificador: 'txtRelacao', valor: 'Irmã' }];
    // The answer has to arrive before the clock advances by six days. After that, an unanswered
    // remittance has been returned with its full total.
    await responderTelaDinamica({ numeroIdentificadorDossieCambio: waiting.number, listaResposta }, '11223344');
  }
  bank.clock.advance(6);
  const reference = String(waiting.number);
  const moved = customer.accounts[0].entries.filter((entry) => entry.reference === reference).map(({ amount }) => amount);
  expect(moved).toEqual(isAnswered ? [-waiting.total] : [-waiting.total, waiting.total]);
  // The remittances are read again, since their state is what the elapsed days have changed.
  expect(remittancesOf(bank, customer)[0].state).toBe(isAnswered ? EstadoRemessa.LIQUIDADA : EstadoRemessa.DEVOLVIDA);
});
