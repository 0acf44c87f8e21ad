/*
 * Tests the register directly, without the operations that the phones use. Each test starts its
 * own bank, takes a sample charge or issues one, and in most cases pays it with `payCharge`,
 * through its slip or through an attempt. It then compares prices, the money of payer and bakery,
 * or the state of the charge. `holdings` is the snapshot of the payer that the refund test takes
 * before and after.
 */
import { expect, test } from 'vitest';
import { DateUtil } from '@/core/date';
import { deleteKeysOf } from '@/pix/keys/directory/sandbox';
import { type Bank, invoicesOf, startSandbox } from '@/sandbox';
import { PAYMENT_TYPE } from '../shared/codes';
import { beginAttempt, detailsOfCharge, payAttempt } from './attempts/sandbox';
import { pixCodeOf, slipOf } from './channels/sandbox';
import { SAMPLE_CHARGES } from './samples/sandbox';
import { findCharge, issueCharge, type Paying, payCharge, priceOf, refund, stateOf } from './sandbox';

const { CARTAO, DEBITO, PONTOS } = PAYMENT_TYPE;

const holdings = ({ customers: { marina }, clock }: Bank) => ({
  balance: marina.accounts[0].balance,
  limit: marina.cards[0].available,
  owed: invoicesOf(marina.cards[0], clock.now()).reduce((sum, { total }) => sum + total, 0),
  points: marina.points,
});

// The last number is what the bakery has lost in the end. Only the card has a fee: 4.99 % of
// 18_000 is 898.2, rounded to 898.
test.each<[Paying['kind'], (bank: Bank) => Paying['from'], number]>([
  [DEBITO, ({ customers }) => ({ account: customers.marina.accounts[0] }), 0],
  [PONTOS, ({ customers }) => ({ pointsOf: customers.marina }), 0],
  [CARTAO, ({ customers }) => ({ card: customers.marina.cards[0], instalments: 7, cost: 1_001 }), 898],
])('after a payment by %s and refunds in parts, the payer has as much as before', async (kind, source, fee) => {
  const { bank } = await startSandbox();
  const [shop] = bank.customers.aurora.accounts;
  const charge = findCharge(bank, SAMPLE_CHARGES.everyWay);
  const [before, inShop] = [holdings(bank), shop.balance];

  const payment = payCharge(bank, { charge, kind, from: source(bank) });
  expect(holdings(bank)).not.toEqual(before);
  for (const amount of [3_333, 14_667]) refund(bank, payment, { from: shop, amount });

  expect(holdings(bank)).toEqual(before);
  // The bakery's share of a card payment is still scheduled, and a refund doesn't cancel it. For
  // the card this gives −18_000 + 17_102 = −898. The other ways have nothing scheduled and count
  // 0.
  const toCome = shop.scheduled.find(({ reference }) => reference === payment.reference)?.amount ?? 0;
  expect(shop.balance + toCome).toBe(inShop - fee);
  expect(() => refund(bank, payment, { from: shop, amount: 1 })).toThrow('só é possível devolver R$ 0,00');
});

test('a charge with a due date is closed when its slip is paid, which includes its discount', async () => {
  const { bank } = await startSandbox();
  const charge = findCharge(bank, SAMPLE_CHARGES.dueLater);
  const from = { account: bank.customers.marina.accounts[0] };
  bank.slips.pay({ slip: slipOf(bank, charge), from });

  expect(charge.payments).toMatchObject([{ kind: 'BLT', amount: 60_000, discount: 4_000 }]);
  expect(stateOf(bank, charge)).toBe('paid');
  expect(() => payCharge(bank, { charge, kind: DEBITO, from })).toThrow('já foi paga');
});

test('the slip of a charge costs as much as the charge on every day', async () => {
  const { bank } = await startSandbox();
  const today = bank.clock.now();
  // Gives 2_000 off until day 3 and 1_000 off until day 6. The days tested below thus cover each
  // case: the first discount, the second, none, and a day after the due date with fine and
  // interest.
  const discounts = [3, 6].map((days) => ({ amount: 6_000 / days, until: DateUtil.addDays(today, days) }));
  const { receiver } = findCharge(bank, SAMPLE_CHARGES.dueLater);
  const due = { day: DateUtil.addDays(today, 9), interest: 1, fine: 2, discounts };
  const charge = issueCharge(bank, { receiver, name: 'Bolo', amount: 60_000, kinds: [PAYMENT_TYPE.BOLETO], due });
  const slip = slipOf(bank, charge);
  for (const days of [0, 4, 7, 12]) {
    const day = DateUtil.addDays(today, days);
    expect(bank.slips.priceOn(slip, day).total).toBe(priceOf(charge, day).total);
  }
});

test('a charge no longer has a Pix code once its key has been deleted, but can still be paid in other ways', async () => {
  const { bank } = await startSandbox();
  const { aurora, marina } = bank.customers;
  const charge = findCharge(bank, SAMPLE_CHARGES.everyWay);
  expect(pixCodeOf(bank, charge)).toContain('pix');
  // The charge keeps the Pix charge that the first call made, so the second call fails at the
  // check of its key and doesn't issue another one.
  deleteKeysOf(bank, aurora);
  expect(() => pixCodeOf(bank, charge)).toThrow('não recebe mais Pix');
  expect(payCharge(bank, { charge, kind: DEBITO, from: { account: marina.accounts[0] } }).amount).toBe(18_000);
});

test('a charge authorised twice at the other bank counts as paid, not refused', async () => {
  const { bank } = await startSandbox();
  const { marina } = bank.customers;
  const [first, second] = [1, 2].map(() => beginAttempt(bank, marina, SAMPLE_CHARGES.dueLater, PAYMENT_TYPE.PISP));
  payAttempt(bank, first, { outside: marina.mainHolder });
  expect(() => payAttempt(bank, second, { outside: marina.mainHolder })).toThrow('já foi paga');
  // Marking the second attempt as rejected by hand checks that the recorded payment decides the
  // state that is shown, not the latest attempt.
  second.state = 'REJEITADO';
  expect(detailsOfCharge(bank, marina, SAMPLE_CHARGES.dueLater)).toMatchObject({ codigoEstadoPagamento: 'CONFIRMADO' });
});
