/*
 * Lets a customer live with credit cards in a simulated bank and checks what invoices, slips,
 * points, refunds, limits and automatic debits come to. A test starts a fresh sandbox, issues or
 * picks a card, buys something, lets days pass and then reads the card, the account or newly
 * calculated invoices. The order of buying, advancing and paying matters, because closing,
 * interest and debits happen while the bank's clock advances. For cards due on the 10th, the first
 * invoice has closed by 4 January and is due on Sunday, 10 January 2027. Amounts are in cents, and
 * an empty list from audit or live means that they found nothing wrong.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { slipOf, transactionOf } from '@/cards/invoices/model/records/sandbox';
import { ParameterConstants as CODES, TASK_STATE } from '@/onboarding/core/codes';
import { TASKS } from '@/onboarding/core/tasks';
import { openAccount, plannedFor, startSandbox } from '@/sandbox';
import { virtualCardOf } from '../../opening/card-rows';
import { openCustomer } from '../../opening/customer';
import { PRODUCTS } from '../../opening/products';
import { requestAt } from '../../opening/start-at';
import { tasksOf } from '../../opening/tasks';
import { actFor } from '../asking';
import { audit, live } from '../audit';
import type { Account } from '../ledger';
import { sumOf } from '../money';
import { issueCard, spentWith } from './cards';
import { isForContract, paidDues } from './dues';
import { invoicesOf, LATE_CHARGE, moveDueDay, pointsOn, scheduledFor, setAutomaticDebit } from './invoices';
import { checkArrived, replacePlastic, ship } from './shipments';

// Noon on a Saturday. The day counts and dates below are worked out from this moment, so another
// start would shift closings, due days and weekends. The void keeps the hook from returning a
// value, since Vitest would call a returned function as cleanup.
beforeEach(() => void vi.setSystemTime(new Date(2027, 0, 2, 12)));
afterEach(() => void vi.useRealTimers());

/**
 * By default, the annuity is R$ 10,00 and is waived from R$ 500,00 of purchases. The card comes
 * back together with a function for its invoices, not a list, because invoices have to be
 * calculated again after the clock or the card has changed.
 */
function start(annuity = { monthly: 1_000, waivedFrom: 50_000 }) {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const card = issueCard({ owner: marina, name: 'Teste', ending: '0001', limit: 500_000, annuity });
  const invoices = () => invoicesOf(card, bank.clock.now());
  return { bank, marina, card, invoices };
}

test('the annuity is part of each invoice, unless the customer has bought enough with the card or not released it yet', () => {
  const { bank, card } = start();
  const annuities = () => card.purchases.filter(({ description }) => description === 'Anuidade').map(({ amount }) => amount);
  // Exactly the amount from which the annuity is waived, so this also checks that the limit itself
  // is enough.
  bank.charge({ card, amount: 50_000, description: 'Bicicleta' });
  bank.clock.advance(10);
  expect(annuities()).toEqual([]);
  // Now it is 15 March. Two more invoices have closed without any purchase, and each has brought
  // one annuity of 1,000.
  bank.clock.advance(62);
  expect(annuities()).toEqual([1_000, 1_000]);
  card.awaitsRelease = true;
  // Two more closings pass while the card awaits its release, and the count stays at two.
  bank.clock.advance(62);
  expect(annuities()).toHaveLength(2);
});

test('whoever buys enough on the last day of an invoice pays no annuity', () => {
  const { bank, card } = start();
  bank.clock.advance(10);
  bank.charge({ card, amount: 49_999, description: 'Bicicleta' });
  // The clock advances in whole days from noon, so a purchase at 20:00 has to be planned
  // beforehand. It brings the sum from 49,999 to exactly 50,000 just before the invoice closes.
  bank.clock.at(new Date(2027, 1, 2, 20), () => void bank.charge({ card, amount: 1, description: 'Adesivo' }));
  bank.clock.advance(25);
  // This is the whole list of purchases, so an annuity would show up here as a third entry.
  expect(card.purchases.map(({ description }) => description)).toEqual(['Bicicleta', 'Adesivo']);
});

test('a card that has replaced another one can be released when it arrives, and the first delivery keeps its number', () => {
  const { bank, card, marina } = start();
  const numbers = [card.number];
  ship(bank, { card, address: 'Rua 12 Norte' });
  // Asking too early throws, which is why the later call without an expectation is a check in
  // itself: it fails the test if the replacement hasn't arrived.
  expect(() => checkArrived(marina, card, bank.clock.now())).toThrow('ainda não chegou');
  bank.clock.advance(6);
  replacePlastic(bank, { card, address: 'Rua 12 Norte' });
  bank.clock.advance(6);
  // The card object stays the same and its number changes when the replacement takes over. The new
  // number goes to the front because shipments are listed newest first.
  numbers.unshift(card.number);
  checkArrived(marina, card, bank.clock.now());
  expect(marina.shipments.slice(0, 2).map(({ plastic }) => plastic.number)).toEqual(numbers);
});

test('what an unpaid invoice costs ends at the amount of the debt, without what was paid on time', () => {
  const { bank, card, invoices } = start({ monthly: 0, waivedFrom: 0 });
  const charged = () => sumOf(card.purchases.filter(({ description }) => description === LATE_CHARGE));
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(3);
  // Paid on 5 January, before the invoice is due, so only the remaining 60,000 can cost anything.
  bank.payInvoice({ card, due: invoices()[0].due, amount: 40_000 });
  bank.clock.advance(60);
  expect(charged()).toBeLessThan(20_000);
  bank.clock.advance(400);
  // The charges stop at 100,000 - 40,000 = 60,000. A cap based on the whole invoice would let them
  // grow to 100,000.
  expect(charged()).toBe(60_000);
  // A new debt costs something again.
  bank.payInvoice({
    card,
    due:
      invoices()
        .filter(({ state }) => state !== 'ABERTA')
        .at(-1)?.due ?? new Date(),
  });
  bank.clock.advance(31);
  bank.charge({ card, amount: 10_000, description: 'Livro' });
  bank.clock.advance(70);
  // The sum still contains the 60,000 from the former debt, so anything above it comes from the
  // new one. A cap for the whole life of the card would keep it at 60,000.
  expect(charged()).toBeGreaterThan(60_000);
});

test('a refund takes back the points that the purchase shows, and not one more', () => {
  const { card } = start();
  // At 20 points for 10,000 cents, 3,290 cents come to 6.58 points. Both signs have to be rounded
  // towards zero: rounding down would turn the refund into -7 and take back a point that was never
  // given.
  expect([pointsOn(card, 3_290), pointsOn(card, -3_290)]).toEqual([6, -6]);
});

test('a better card brings more points for what is bought with it, and not for earlier purchases', () => {
  const { bank, marina, card, invoices } = start({ monthly: 1_000, waivedFrom: 0 });
  const points = marina.points;
  bank.charge({ card, amount: 10_000, description: 'Livro' });
  // Changed between two equal purchases on the same invoice, so the rate has to be kept with each
  // purchase. If it were read from the card when the invoice is shown or paid, both would bring
  // 40.
  card.points = 2;
  bank.charge({ card, amount: 10_000, description: 'Livro' });
  expect(invoices()[0].items.map((item) => transactionOf(card, item).quantidadePontoTransacao)).toEqual([20, 40]);
  bank.payInvoice({ card, due: invoices()[0].due });
  // Points arrive with the payment: 20 + 40 = 60.
  expect(marina.points - points).toBe(60);
});

test('a card with money back lowers the next invoice once by its share of the purchases, and brings no points', () => {
  const { bank, marina, card, invoices } = start();
  // The percentage is 0.5, so 100,000 brings 500. Without the annuity, nothing else changes the
  // later totals.
  Object.assign(card, { moneyBack: 0.5, annuity: undefined });
  const points = marina.points;
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(2);
  bank.payInvoice({ card, due: invoices()[0].due });
  bank.clock.advance(90);
  expect([card.credits.map(({ amount }) => amount), marina.points - points]).toEqual([[500], 0]);
  // Nothing else was bought since, and the money still isn't lost.
  expect([card.available, invoices().at(-1)?.total]).toEqual([500_500, -500]);
});

test('money back for a purchase that was disputed later is deducted from the next', () => {
  const { bank, card } = start();
  Object.assign(card, { moneyBack: 0.5, annuity: undefined, isDebitedAutomatically: true });
  const disputed = bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(33);
  // The 500 for this purchase has already been credited by now, so it can only be recovered from
  // later money back.
  disputed.contestation = { protocol: '1', date: bank.clock.now() };
  bank.charge({ card, amount: 60_000, description: 'Mercado' });
  bank.clock.advance(30);
  bank.charge({ card, amount: 80_000, description: 'Mercado' });
  bank.clock.advance(60);
  // 0.5% of R$ 1.000,00, and then of what was bought for R$ 1.400,00 besides.
  expect(card.credits.map(({ amount }) => amount)).toEqual([500, 200]);
});

test('if the remaining instalments were paid early, a refund comes at once, and not with each of them', () => {
  const { bank, card, invoices } = start();
  const purchase = bank.charge({ card, amount: 100_000, instalments: 10, description: 'Bicicleta' });
  // Brings all ten instalments into the current invoice, which the next line then pays with
  // 100,000.
  purchase.anticipatedOn = bank.clock.now();
  bank.payInvoice({ card, due: invoices()[0].due });
  bank.reverse({ card, purchase, amount: 100_000 });
  // If the refund were spread over the ten instalments, only 10,000 would be taken off here and
  // the total would still be 90,000.
  expect(invoices()[0]).toMatchObject({ total: 0, paid: 100_000 });
});

test.each([
  ['at once', 1],
  ['in instalments', 3],
  ['in instalments that they have brought forward', 3],
])('whoever returns what they have bought %s owes nothing for it, even after the invoice has closed', (how, count) => {
  const { bank, card, invoices } = start();
  card.annuity = undefined;
  const purchase = bank.charge({ card, amount: 100_000, instalments: count, description: 'Bicicleta' });
  // The wording of the row selects this case. A row whose text no longer ends with this word would
  // run as ordinary instalments.
  if (how.endsWith('forward')) purchase.anticipatedOn = bank.clock.now();
  bank.clock.advance(2);
  // The refund has to come after closing, so this makes sure that the invoice is closed and unpaid
  // at that point.
  expect(invoices()[0]).toMatchObject({ state: 'FECHADA', paid: 0 });
  bank.reverse({ card, purchase, amount: 100_000 });
  // Compares with as many zeros as there are invoices, since their number depends on the
  // instalments. A refund booked only on the open invoice would leave a debt on the closed one and
  // a credit on the next.
  expect(invoices().map(({ total }) => total)).toEqual(invoices().map(() => 0));
  bank.clock.advance(60);
  // Two more closings would have added interest if anything had still counted as owed.
  expect(card.available).toBe(card.limit);
});

test('an unpaid invoice costs interest on every day until the next one is due, and nothing more if that is paid', () => {
  const { bank, card, invoices } = start();
  card.annuity = undefined;
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  const costs = () => card.purchases.filter(({ description }) => description.startsWith('Encargos')).map(({ amount }) => amount);
  // Marina's salary arrives at this bank, which makes the interest lower.
  const chargeFor = (amount: number, days: number) => Math.round(amount * (0.02 + (0.089 * days) / 30));
  // It is 4 February: the second invoice has closed but isn't due yet. Its interest already covers
  // the days up to its due day, 10 February.
  bank.clock.advance(33);
  const first = chargeFor(100_000, 31); // from 11 January to 10 February
  // 100,000 * (0.02 + 0.089 * 31 / 30) is 11,196.67, rounded to 11,197.
  expect(costs()).toEqual([first]);
  bank.clock.advance(28);
  // The first interest is part of the debt now, so the base is 111,197. For 28 days that makes
  // 11,461.
  const second = chargeFor(100_000 + first, 28); // to 10 March
  expect(costs()).toEqual([first, second]);
  // The third invoice has taken over the purchase and both charges, so paying it alone settles
  // everything. It is 4 March, before its due day.
  bank.payInvoice({ card, due: invoices()[2].due });
  bank.clock.advance(60);
  expect([costs(), card.available]).toEqual([[first, second], card.limit]);
});

test.each([
  ['Monday', 9, 0],
  ['Tuesday', 10, 1],
])('an invoice that is due on a Sunday costs nothing more if it is paid on %s or before', (_, days, charges) => {
  const { bank, marina, card, invoices } = start();
  card.annuity = undefined;
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  const { due } = invoices()[0];
  const slip = bank.slips.issue({ issuer: { name: 'Escola' }, amount: 10_000, due, fine: 2 });
  bank.clock.advance(days);
  // Sunday is 0 for getDay. Checking it guards the premise of both rows: on Monday the invoice is
  // merely closed, and on Tuesday it is overdue.
  expect([due.getDay(), invoices()[0].state]).toEqual([0, charges ? 'VENCIDA' : 'FECHADA']);
  // Ordinary slips follow the same rule for weekends: 2% of 10,000 is 200 on Tuesday and nothing
  // on Monday.
  expect(bank.slips.priceOn(slip).fine).toBe(charges * 200);
  bank.payInvoice({ card, due, from: marina.accounts[0], amount: 100_000 });
  bank.clock.advance(30);
  // Paying the full amount on Tuesday doesn't undo the delay, so one charge still follows with the
  // next invoice.
  expect(card.purchases.filter(({ description }) => description.startsWith('Encargos'))).toHaveLength(charges);
});

test("an invoice's slip takes what is owed and no more, brings points, and is used up then", () => {
  const { bank, marina, card, invoices } = start();
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(2);
  const slip = slipOf(invoices()[0], bank);
  const from = { account: marina.accounts[0] };
  const points = marina.points;
  // One cent too much is refused as a whole. The next payments rely on it having changed nothing.
  expect(() => bank.slips.pay({ slip, from, amount: 100_001 })).toThrow('Valor acima');
  bank.slips.pay({ slip, from, amount: 30_000 });
  expect([slip.state, bank.slips.priceOn(slip).total]).toEqual(['open', 70_000]);
  // Without an amount, the slip takes what is still open, here 70,000.
  bank.slips.pay({ slip, from });
  // The points are those for 100,000 at 20 per 10,000, although it was paid in two parts.
  expect([slip.state, card.available, marina.points - points]).toEqual(['paid', 500_000, 200]);
  expect(() => bank.slips.pay({ slip, from, amount: 1 })).toThrow('já foi pago');
});

test('the slip of an earlier invoice pays what is owed now, and the annuity, the interest and the fine bring no points', () => {
  const { bank, marina, card, invoices } = start();
  bank.charge({ card, amount: 40_000, description: 'Livros' });
  bank.clock.advance(2);
  const slip = slipOf(invoices()[0], bank);
  bank.clock.advance(31);
  const [first, next] = invoices();
  // Nothing has been paid yet. The first invoice counts as settled because its debt has moved to
  // the next one, which has also grown by charges.
  expect([first.state, next.state, next.total > 40_000]).toEqual(['PAGA', 'FECHADA', true]);
  const points = marina.points;
  bank.slips.pay({ slip, from: { account: marina.accounts[0] } });
  // The old slip settles the new invoice, with more than 40,000. Only the purchase counts for
  // points: 40,000 at 20 per 10,000 makes 80.
  expect([invoices()[1].state, card.available, marina.points - points]).toEqual(['PAGA', 500_000, 80]);
  expect(() => bank.slips.pay({ slip, from: { account: marina.accounts[0] }, amount: 1 })).toThrow('já foi pago');
});

test('what was paid or refunded too much reduces the next invoice', () => {
  const { bank, marina, card, invoices } = start();
  const purchase = bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(2);
  const slip = slipOf(invoices()[0], bank);
  const tomorrow = new Date(2027, 0, 5);
  // The amount is fixed when this payment is scheduled. The 40,000 paid meanwhile doesn't reduce
  // it, so 140,000 is paid for an invoice of 100,000.
  bank.slips.pay({ slip, from: { account: marina.accounts[0] }, date: tomorrow });
  bank.payInvoice({ card, due: invoices()[0].due, amount: 40_000 });
  bank.clock.advance(1);
  bank.reverse({ card, purchase, amount: 5_000 });
  const [first, next] = invoices();
  // The refund lowers the closed invoice to 95,000, and the surplus of 140,000 - 95,000 = 45,000
  // goes to the next one.
  expect([first.total, first.paid, next.total]).toEqual([95_000, 140_000, -45_000]);
  bank.charge({ card, amount: 60_000, description: 'Capacete' });
  expect(invoices()[1].total).toBe(15_000);

  // The screens would show a credit as an amount to pay.
  bank.charge({ card, amount: 60_000, instalments: 2, description: 'Mala' });
  // The second invoice stands at 15,000 + 30,000 = 45,000 before this. The refund of 50,000 would
  // bring it to -5,000, so it shows 0 and hands the rest on: 30,000 - 5,000 = 25,000 on the third.
  bank.reverse({ card, purchase, amount: 50_000 });
  expect([invoices()[1], invoices()[2]].map(({ total, carriedOn }) => [total, carriedOn])).toEqual([
    [0, -5_000],
    [25_000, 0],
  ]);
  expect(audit(bank)).toEqual([]);
});

// The second column tells apart two cases that look alike: an empty list is a credit card without
// special features, and undefined is no credit card at all.
test.each([
  ['a physical card is delivered, and works once it has been released', [], 'Lumeno Livre', true],
  ['a digital card needs no address and works immediately', [CODES.FEATURE_CODE_TO_DIGITAL_CARD], 'Lumeno Livre', false],
  ['an account without a credit card comes with a debit card', undefined, 'Kovara Débito', true],
])('%s', (_rule, features, name, isSent) => {
  const { bank, request } = requestAt(TASKS.DELIVERY_ADDRESS, {
    prepare(applied) {
      // An empty array is truthy, so only the row with undefined goes without a credit card.
      if (features) applied.card = { name: 'Lumeno Livre', limit: 50_000 };
      for (const feature of features ?? []) applied.features.add(feature);
    },
  });
  const asksForAddress = tasksOf(bank, request).some(({ codigoTarefa }) => codigoTarefa === TASKS.DELIVERY_ADDRESS.code);
  // The debit card is sent too, but the task for the delivery address doesn't come up for it.
  // Hence both conditions.
  expect(asksForAddress).toBe(Boolean(features) && isSent);
  const { cards, shipments } = openCustomer(request, bank);
  expect([cards.length, cards[0].name, shipments.length, cards[0].awaitsRelease]).toEqual([1, name, Number(isSent), isSent]);
});

test('whoever is behind with a loan can open an account, but is offered no credit card with it', () => {
  const { bank, request } = requestAt(TASKS.CARD_OFFER, { cpf: '22255588846' });
  // A task that is already done doesn't count as an offer. The tasks are asked for anew each time,
  // because the answer changes with the clock while the request stays the same.
  const isOffered = () =>
    tasksOf(bank, request).some(
      ({ codigoTarefa, codigoEstadoTarefa }) => codigoTarefa === TASKS.CARD_OFFER.code && codigoEstadoTarefa !== TASK_STATE.DONE,
    );
  expect(isOffered()).toBe(true);
  bank.clock.advance(100);
  expect(isOffered()).toBe(false);
  openCustomer(request, bank);
  expect(request.customer?.cards.map(({ name }) => name)).toEqual(['Kovara Fácil', 'Kovara Débito']);
});

test('whoever only applies for a card can buy with the promised virtual one until the physical card arrives', () => {
  const { bank, request } = requestAt(TASKS.VIRTUAL_CARD, {
    product: PRODUCTS.creditCard,
    prepare: (applied) => void Object.assign(applied, { card: { name: 'Lumeno Livre', limit: 50_000 } }),
  });
  // The ending is taken from the request, before the customer is opened. Finding it again among
  // the extras shows that the promised card is the one issued.
  const { ending } = virtualCardOf(request);
  const [card] = openCustomer(request, bank).cards;
  const plastic = card.extras.find((each) => each.ending === ending);
  expect(() => bank.charge({ card, amount: 50_000, description: 'Livro' })).toThrow('ainda não foi liberado');
  // Same card and same limit as in the refused purchase. Only the plastic differs, and the whole
  // 50,000 is used up.
  bank.charge({ card, plastic, amount: 50_000, description: 'Livro' });
  expect(card.available).toBe(0);
});

test('an insurance paid by card is one purchase in instalments until another account pays the rest', async () => {
  vi.setSystemTime(new Date(2027, 0, 20, 12));
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const card = issueCard({ owner: marina, name: 'Teste', ending: '0001', limit: 100_000 });
  const terms = { owner: marina, group: 'auto', product: 'Seguro auto', plan: 'Total', coverages: [], assistances: [] };
  const { payments } = bank.insure({ ...terms, premiums: Array(10).fill(5_000), payer: { card } });
  const owed = () => invoicesOf(card, bank.clock.now()).map(({ total, paid }) => total - paid);
  // The full 50,000 is taken from the limit at once, while each of the ten invoices owes only
  // 5,000.
  expect([card.available, owed()]).toEqual([50_000, Array(10).fill(5_000)]);
  expect(isForContract(marina, card.purchases[0])).toBe(true);

  const cancelled = issueCard({ owner: marina, name: 'Outro', ending: '0002', limit: 100_000 });
  bank.endPolicy(bank.insure({ ...terms, premiums: Array(10).fill(5_000), payer: { card: cancelled } }));
  // The first instalment remains owed. The other nine are refunded, each on its own invoice, so
  // these stay in the list with a total of 0.
  expect(invoicesOf(cancelled, bank.clock.now()).map(({ total }) => total)).toEqual([5_000, ...Array(9).fill(0)]);

  bank.clock.advance(35);
  expect(paidDues(payments)).toHaveLength(2);
  const [account] = marina.accounts;
  // Enough for all remaining debits, so that none can fail for lack of money.
  bank.move({ to: account, amount: 10_000_000, description: 'Depósito' });
  bank.changePayer(payments, { account });
  // Two instalments stay on the card, and the eight others free their part of the limit: 100,000 -
  // 10,000 = 90,000.
  expect(card.available).toBe(90_000);
  bank.clock.advance(400);
  const debits = account.entries.filter(({ description }) => description === terms.product);
  // Two paid by card and eight by the account make ten. More debits would mean that something was
  // paid twice.
  expect([debits.length, paidDues(payments).length]).toEqual([8, 10]);
});

test.each([
  [true, [10_000]],
  [false, [5_000]],
])('if the automatic debit was %s, a change begins with the next invoice, as the customer is told', (wasOn, expected) => {
  const { bank, card, marina } = start();
  Object.assign(card, { annuity: undefined, isDebitedAutomatically: wasOn });
  bank.charge({ card, amount: 10_000, description: 'Livro' });
  bank.clock.advance(2);
  const turn = (isDebitedAutomatically: boolean) => setAutomaticDebit(card, { isDebitedAutomatically }, bank.clock.now());
  // Going back and forth must not disturb the invoice that has already closed: it keeps the
  // setting it closed with, and the last choice applies to the next one.
  for (const isOn of [!wasOn, wasOn, !wasOn]) turn(isOn);
  // With the debit off, the customer has to settle the closed invoice. Otherwise its debt would
  // move to the next one and be debited with it.
  if (!wasOn) bank.payInvoice({ card, due: new Date(2027, 0, 10) });
  bank.charge({ card, amount: 5_000, description: 'Mercado' });
  // Also moves the clock on by 40 days, past the due day of the second invoice.
  expect(live(bank, 40)).toEqual([]);
  const debits = marina.accounts[0].entries.filter(({ reference }) => reference === card.id);
  expect(debits.map(({ amount }) => -amount)).toEqual(expected);
});

test('an invoice is announced and debited in the account that the customer has chosen for it', () => {
  const { bank, card, marina } = start();
  card.annuity = undefined;
  const debited = openAccount({ owner: marina, branch: '1234-5', number: '90001-1' });
  bank.move({ to: debited, amount: 50_000, description: 'Depósito' });
  setAutomaticDebit(card, { isDebitedAutomatically: true, debited }, bank.clock.now());
  bank.charge({ card, amount: 10_000, description: 'Livro' });
  expect(live(bank, 45)).toEqual([]);
  expect(debited.balance).toBe(40_000);
});

test('what was not paid until the next invoice closed is only announced and debited with that one, also in another account', () => {
  const { bank, card, marina } = start();
  card.annuity = undefined;
  const [former, other] = ['90001-1', '90002-2'].map((number) => openAccount({ owner: marina, branch: '1234-5', number }));
  // The balances are empty at first, so the first invoice stays unpaid. Since overdue amounts may
  // be debited, money arriving later could still trigger a debit.
  const debits = { usesOverdraft: false, paysOverdue: true };
  const debitFrom = (debited: Account) =>
    setAutomaticDebit(card, { isDebitedAutomatically: true, debits, debited }, bank.clock.now());
  debitFrom(former);
  bank.charge({ card, amount: 10_000, description: 'Livro' });
  bank.clock.advance(15);
  debitFrom(other);
  const untilClosed = live(bank, 16);
  // These deposits have to come after the first 16 days, on the eve of the next closing. Both
  // accounts could pay from now on, so the balances show which one was chosen.
  for (const to of [former, other]) bank.move({ to, amount: 50_000, description: 'Depósito' });
  expect([...untilClosed, ...live(bank, 15)]).toEqual([]);
  // The former account is untouched. The other has paid the 10,000 together with its interest,
  // which leaves less than 40,000.
  expect([former.balance, other.balance < 40_000]).toEqual([50_000, true]);
});

test('card invoices are debited neither from savings nor from a salary account, even if the customer is using it', () => {
  const { bank, card, marina } = start();
  const debited = marina.accounts.map((account) => {
    // No account is passed for the debit, so the choice is left to the function while the customer
    // acts in each account in turn. It comes out as the first account each time.
    actFor({ user: marina.users[0], account }, () => setAutomaticDebit(card, { isDebitedAutomatically: true }, bank.clock.now()));
    return marina.accounts.indexOf(card.debited as Account);
  });
  expect(debited).toEqual([0, 0, 0]);
});

test('without enough money, an invoice is debited as the customer has allowed it', () => {
  const { bank } = startSandbox();
  const { lia } = bank.customers;
  const [account] = lia.accounts;
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  account.overdraft = 200_000;
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 500_000 });
  setAutomaticDebit(
    card,
    { isDebitedAutomatically: true, debits: { usesOverdraft: false, paysOverdue: true } },
    bank.clock.now(),
  );
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  expect(live(bank, 10)).toEqual([]);
  // The overdraft of 200,000 would have covered the invoice, but its use isn't allowed, so the
  // debit is refused once and the debt remains.
  expect([card.available, account.refused.length]).toEqual([400_000, 1]);
  bank.move({ to: account, amount: 100_000, description: 'Depósito' });
  expect(live(bank, 2)).toEqual([]);
  // The deposit is enough for the overdue debit without a second refusal, and the full limit shows
  // that no interest was added in these days.
  expect([card.available, account.refused.length]).toEqual([500_000, 1]);
});

test('an invoice that is due on a Sunday is debited with the money of Monday, and nothing is charged for it', () => {
  const { bank } = startSandbox();
  const { lia } = bank.customers;
  const [account] = lia.accounts;
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 500_000, isDebitedAutomatically: true });
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  // On Monday at 5:00 the account is still empty until this deposit. An attempt on Sunday would be
  // counted as refused.
  bank.clock.at(new Date(2027, 0, 11, 5), () => bank.move({ to: account, amount: 100_000, description: 'Depósito' }));
  expect(live(bank, 40)).toEqual([]);
  expect([account.refused.length, card.available]).toEqual([0, 500_000]);
});

test('if a scheduled part of an invoice is refused, the automatic debit pays it too, which is what was announced for that day', () => {
  const { bank } = startSandbox();
  const { lia } = bank.customers;
  const [account] = lia.accounts;
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 500_000, isDebitedAutomatically: true });
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(5);
  const [invoice] = invoicesOf(card, bank.clock.now());
  bank.slips.pay({ slip: slipOf(invoice, bank), from: { account }, amount: 30_000, date: invoice.due });
  // Other planned entries before the due day are dropped: flatMap leaves out an item that returns
  // an empty array.
  const announced = () =>
    plannedFor(account, bank.clock.now(), bank.clock.now()).flatMap(({ amount, date }) => (+date >= +invoice.due ? amount : []));
  expect(announced().slice(0, 2)).toEqual([-30_000, -70_000]);
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  // The hour matters: at 6:30 the scheduled 30,000 has already been refused, and the automatic
  // debit is still to come. It then finds enough for the whole 100,000.
  bank.clock.at(new Date(2027, 0, 11, 6, 30), () => bank.move({ to: account, amount: 100_000, description: 'Depósito' }));
  expect(live(bank, 5)).toEqual([]);
  expect([account.refused.length, card.available]).toEqual([1, 500_000]);
});

test('what was scheduled for an unpaid invoice is part of the next one, so the automatic debit announces and takes only the rest', () => {
  const { bank } = startSandbox();
  const { lia } = bank.customers;
  const [account] = lia.accounts;
  bank.move({ to: account, amount: 200_000, description: 'Depósito' });
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 500_000 });
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(15);
  const [late] = invoicesOf(card, bank.clock.now());
  bank.slips.pay({ slip: slipOf(late, bank), from: { account }, amount: 30_000, date: new Date(2027, 1, 9) });
  setAutomaticDebit(card, { isDebitedAutomatically: true }, bank.clock.now());
  bank.clock.advance(20);
  const closed = invoicesOf(card, bank.clock.now()).filter(({ closes }) => closes < bank.clock.now());
  // The payment was scheduled with the slip of the first invoice, but counts for the second, which
  // has taken over the debt.
  expect(closed.map((invoice) => scheduledFor(invoice))).toEqual([0, 30_000]);
  const { due, total } = closed[1];
  const announced = plannedFor(account, bank.clock.now(), due).flatMap(({ amount }) => (amount < 0 ? amount : []));
  expect(announced).toEqual([-30_000, 30_000 - total]);
  expect(live(bank, 10)).toEqual([]);
  // Together the two payments make exactly the total, interest included, as announced.
  expect(card.payments.map(({ amount }) => amount)).toEqual([30_000, total - 30_000]);
});

test('what the customer has scheduled for the first day that is too late is debited on time, and not paid twice', () => {
  const { bank } = startSandbox();
  const { lia } = bank.customers;
  const [account] = lia.accounts;
  const card = issueCard({ owner: lia, name: 'Teste', ending: '0001', limit: 500_000, isDebitedAutomatically: true });
  bank.charge({ card, amount: 10_000, description: 'Livros' });
  bank.clock.advance(5);
  const [invoice] = invoicesOf(card, bank.clock.now());
  // Monday, 11 January, would still be on time because the 10th is a Sunday. Tuesday is the first
  // day that isn't.
  bank.slips.pay({ slip: slipOf(invoice, bank), from: { account }, amount: 10_000, date: new Date(2027, 0, 12) });
  expect(live(bank, 40)).toEqual([]);
  // A single payment dated the 10th shows both that the debit didn't wait for the scheduled one
  // and that the latter took nothing more.
  expect(card.payments.map(({ amount, date }) => [amount, date.getDate()])).toEqual([[10_000, 10]]);
});

test('a new card keeps what the customer has chosen for the one that it replaces', () => {
  const { bank, card } = start();
  replacePlastic(bank, { card, address: 'Rua 12 Norte' });
  // Set while the new card is on its way, so the choices have to be taken over as they are on
  // arrival. The block belongs to the old plastic and isn't passed on.
  Object.assign(card, { isContactless: false, worksAbroad: true, isBlocked: true });
  // Has to be read before the days pass, since the number changes on the same card object.
  const former = card.number;
  bank.clock.advance(6);
  expect(card).toMatchObject({ isContactless: false, worksAbroad: true, isBlocked: false, awaitsRelease: true });
  expect(card.number).not.toBe(former);
});

test('a virtual card can be used until the day on which it expires', () => {
  const { bank } = startSandbox();
  const [, card] = bank.customers.marina.cards;
  const plastic = card.extras.find(({ terms }) => terms);
  // Stops with a clear message if the sample data has no such card, and tells TypeScript that the
  // terms exist.
  if (!plastic?.terms) throw new Error('There is no virtual card');
  plastic.terms.expires = bank.clock.now();
  const buy = () => bank.charge({ card, plastic, amount: 100, description: 'Livraria' });
  buy();
  bank.clock.advance(1);
  expect(buy).toThrow('Este cartão venceu');
});

test('an additional card has its whole limit again a month later, and a virtual one what was refunded or disputed', () => {
  const { bank } = startSandbox();
  const [card, other] = bank.customers.marina.cards;
  const additional = card.extras.find(({ bearer }) => bearer);
  const buyFor = (amount: number) => bank.charge({ card, plastic: additional, amount, description: 'Mercado' });
  buyFor(70_000);
  expect(() => buyFor(10_000)).toThrow('Limite insuficiente no cartão adicional');
  bank.clock.advance(32);
  // A sum of 80,000 was refused above as 70,000 plus 10,000. Now it passes in one purchase, so
  // nothing spent the month before counts any more.
  expect(buyFor(80_000).plastic).toBe(additional);

  const plastic = other.extras.find(({ terms }) => terms);
  const before = plastic && spentWith(other, plastic);
  const [returned, disputed] = [1, 2].map(() => bank.charge({ card: other, plastic, amount: 500, description: 'Livraria' }));
  bank.reverse({ card: other, purchase: returned, amount: 500 });
  disputed.contestation = { protocol: '1', date: bank.clock.now() };
  // Neither the refunded 500 nor the disputed 500 counts as spent, so the sum is back where it
  // was.
  expect(plastic && spentWith(other, plastic)).toBe(before);
});

test('what is refunded to a card that no longer buys on credit goes to the account, and only once', () => {
  const { bank } = startSandbox();
  const { cards, accounts } = bank.customers.teresa;
  const [[card], [account]] = [cards, accounts];
  const { limit } = card;
  const purchase = bank.charge({ card, amount: 30_000, instalments: 3, description: 'Loja' });
  const pay = () => {
    const owed = invoicesOf(card, bank.clock.now()).find(({ total, paid }) => total > paid);
    if (owed) bank.payInvoice({ card, due: owed.due, from: account });
    return owed;
  };
  // Each call pays one invoice that still owes something, future instalments included, and the
  // loop ends when none is found. The card must owe nothing, or the refund could be set off
  // against a debt.
  while (pay());
  card.limit = 0;
  const before = account.balance;
  bank.reverse({ card, purchase, amount: 20_000 });
  expect(account.balance - before).toBe(20_000);
  expect(audit(bank)).toEqual([]);
  // With the limit restored, a refund that had also been credited to the card would show here as
  // 20,000 more than the limit.
  card.limit = limit;
  expect(card.available).toBe(limit);
  expect(audit(bank)).toEqual([]);
});

test('if the due day moves from the end to the beginning of the month, no invoice closes before the former one is due', () => {
  const { bank, card, invoices } = start();
  Object.assign(card, { annuity: undefined, dueDay: 28, isDebitedAutomatically: true });
  bank.charge({ card, amount: 90_000, instalments: 3, description: 'Bicicleta' });
  moveDueDay(card, 1, bank.clock.now());
  // The second invoice follows this choice at once, and the next move back to the 1st replaces it,
  // so only the last choice counts.
  moveDueDay(card, 15, bank.clock.now());
  expect(invoices()[1].due.getDate()).toBe(15);
  moveDueDay(card, 1, bank.clock.now());
  bank.clock.advance(100);
  const debits = invoices().map(({ due, paid }) => [due.getDate(), due.getMonth() + 1, paid]);
  // The first one is due on a Thursday, the next one eight days later at the earliest.
  expect(debits.slice(0, 3)).toEqual([
    [28, 1, 30_000],
    [5, 2, 30_000],
    [1, 3, 30_000],
  ]);
  // No interest was added, although the due days moved: the purchase is still the only entry.
  expect(card.purchases).toHaveLength(1);
  const [first, second, third] = invoices();
  // Each invoice opens at the moment the former one closes. A gap would leave purchases without an
  // invoice, and an overlap would count them twice.
  expect([second.opens, third.opens]).toEqual([first.closes, second.closes]);
});
