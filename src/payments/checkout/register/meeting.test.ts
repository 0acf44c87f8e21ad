// Tests payments and refunds between a customer and the bakery, with the operations that the phones of both use.
import { beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { clausesOf } from '@/credit/authorisation/sandbox';
import { announce, charges as pixCharges, chargesOf as pixChargesOf } from '@/pix/charges/record/sandbox';
import { consult, execute } from '@/pix/payment/sandbox';
import { asPerson, payments as pixPayments } from '@/pix/shared/sandbox';
import { leftToRefund, transferOf } from '@/pix/statement/transfers/sandbox';
import { type Account, invoicesOf, startSandbox } from '@/sandbox';
import { listCards } from '../cards/operations';
import { startAuthorisation } from '../open-finance/operations';
import { cdcPaymentStart } from '../payer/entry';
import {
  confirmCardPayment,
  confirmPointsPayment,
  getPixQrCode,
  postDebitAccountPaymentConfirmation,
  postDebitAccountPaymentStarter,
  startPayment,
} from '../payer/operations';
import { postCharge } from '../receiver/issuing/operations';
import { postDevolutionConfirmation, postReceiveInfo } from '../receiver/received/operations';
import type { PaymentType } from '../shared/codes';
import { getPaymentReceipt } from '../shared/operations';
import { pixCodeOf, slipOf } from './channels/sandbox';
import { SAMPLE_CHARGES } from './samples/sandbox';
import { charges, findCharge, issueCharge, payCharge, refund } from './sandbox';

/**
 * Replaced before each test. The helpers below read this variable when they are called, so they
 * work on the bank of the running test and nothing carries over.
 */
let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});

const senhaConta = '11223344';
/**
 * A function, not a constant, because each test has another bank. Looking the charge up also
 * imports refunds that were sent from the Pix statement, so its `refunds` are current.
 */
const basket = () => findCharge(sandbox.bank, SAMPLE_CHARGES.everyWay);
/**
 * Operations take amounts in reais, the register in cents: 180 here is the charge's price of
 * 18_000. Another amount would be refused, because this charge has a fixed price.
 */
const paying = (codigoTipoPagamento: PaymentType) => ({
  numeroSolicitacaoPagamento: SAMPLE_CHARGES.everyWay,
  codigoTipoPagamento,
  valorPagamento: 180,
});

/**
 * `consult` registers the payment and returns the token that `execute` needs to carry it out.
 * `more` is passed on to `consult`, for instance to mark the Pix as a refund. Without `charge` it
 * concerns the basket.
 */
function sendPix(endToEndPix: string, from: Account, to: Account, valor: string, more = {}, charge = basket()) {
  const { bank } = sandbox;
  const body = { valor, dataPagamento: DateUtil.format(bank.clock.now(), 'DDMMYYYY'), textoDescricao: '', endToEndPix };
  const { tokenPgr } = consult(bank, from.owner, from, body as any, asPerson(bank, to), more);
  const { pix } = charge;
  // The payment is announced to the Pix charge before it is executed, and only if it goes to that
  // charge's payee. A refund goes the other way, so it is left out. If `consult` stored no payment
  // under this identifier, the test fails here.
  if (pix && to === pix.payee.account) announce(bank, pix, pixPayments(bank).get(endToEndPix) ?? expect.unreachable());
  execute(bank, { endToEndPix, tokenPgr });
}

/**
 * One function per way of paying the same charge. A test logs the payer in first. Card, Pix and
 * credit also read data of Marina, so they suit only her.
 */
const ways = {
  async debit() {
    const started = await postDebitAccountPaymentStarter({ ...paying('DEB'), tipoConta: 1 });
    await postDebitAccountPaymentConfirmation({ numeroPagamento: started.numeroPagamento }, senhaConta);
  },
  async card() {
    const [{ code: cvv }] = sandbox.bank.customers.marina.cards;
    const [card] = await listCards();
    await confirmCardPayment({
      ...(await startPayment(paying('CRT'))),
      ...card,
      cvv,
      quantidadeParcelas: 3,
      senhaConta,
    });
  },
  points: async () => confirmPointsPayment({ ...(await startPayment(paying('PTS'))), senhaConta }),
  async Pix() {
    const { marina, aurora } = sandbox.bank.customers;
    // The code is requested first because that creates the charge's Pix charge. Without it,
    // `sendPix` would announce nothing and the register wouldn't learn of the payment.
    await getPixQrCode({ idQrcode: `PIX-${SAMPLE_CHARGES.everyWay}` });
    sendPix('E1', marina.accounts[0], aurora.accounts[0], '180,00');
  },
  async 'Open Finance'() {
    const { urlRedirecionamento } = await startAuthorisation({
      ...paying('OPB'),
      numeroMarcaParticipanteOpenbankingDebito: '101',
    });
    await sandbox.phone.fetch(urlRedirecionamento, { method: 'POST', body: JSON.stringify({ agrees: true }) });
  },
  async credit() {
    clausesOf(sandbox.bank.customers.marina).areSigned = true;
    const debits = { useOverdraft: true, useDebitLateInstallments: false, useDebitOfObligationsExpired: false };
    await cdcPaymentStart({ ...paying('CDC'), quantidadeParcelas: 3, senhaConta, authorizeDebit: true, ...debits });
  },
};

const sum = (amounts: { amount: number }[]) => amounts.reduce((all, { amount }) => all + amount, 0);

/** Returns a function that calculates the changes since then, in cents. It also checks that statements and balances match. */
function watch() {
  const { customers, clock } = sandbox.bank;
  const { marina, aurora } = customers;
  const [[hers], [shop], [card]] = [marina.accounts, aurora.accounts, marina.cards];
  // Takes a fresh snapshot on every call. `toCome` counts only scheduled credits whose reference
  // starts with CCK, the prefix that `referenceOf` gives, so other scheduled entries of the bakery
  // don't disturb the result.
  const read = () => ({
    hers: hers.balance,
    shop: shop.balance,
    toCome: sum(shop.scheduled.filter(({ reference }) => reference?.startsWith('CCK'))),
    limit: card.available,
    invoices: invoicesOf(card, clock.now()).reduce((all, { total }) => all + total, 0),
    points: marina.points,
  });
  // What a balance holds beyond the sum of its entries. It need not be zero at the start, but it
  // has to stay the same: a change means that a balance moved without a matching entry, or the
  // reverse.
  const unexplained = () => [hers, shop].map(({ balance, entries }) => balance - sum(entries));
  const [before, opening] = [read(), unexplained()];
  return () => {
    expect(unexplained()).toEqual(opening);
    const changes = Object.entries(read()).map(([name, now]) => [name, now - before[name as keyof typeof before]]);
    return Object.fromEntries(changes.filter(([, change]) => change !== 0));
  };
}

const giveBack = (numeroPagamento: number, valorDevolucao: number) =>
  postDevolutionConfirmation({ numeroPagamento, valorDevolucao }, '112233');

// The first object is the change after the payment, the second the change after payment and
// refunds together; what is back to its old value is left out. For the card, the fee is 4.99 % of
// 18_000, rounded to 898, so 17_102 is to come, and 903 cents of interest are added to the
// invoices. The refund takes 18_000 from the bakery but leaves the scheduled credit alone, so the
// bakery ends 898 cents short.
test.each<[way: keyof typeof ways, paid: object, givenBack: object]>([
  ['debit', { hers: -18_000, shop: 18_000 }, {}],
  // The bank keeps 4,99 % and pays the rest a month later.
  ['card', { limit: -18_903, invoices: 18_903, toCome: 17_102 }, { shop: -18_000, toCome: 17_102 }],
  ['points', { points: -9_000, shop: 18_000 }, {}],
  ['Pix', { hers: -18_000, shop: 18_000 }, {}],
  ['Open Finance', { shop: 18_000 }, {}],
  // She still has to repay the loan.
  ['credit', { shop: 18_000 }, { hers: 18_000 }],
])("after a payment by %s and refunds in parts, both customers' accounts agree to the cent", async (way, paid, givenBack) => {
  await sandbox.logIn('marina');
  const changes = watch();
  await ways[way]();
  expect(changes()).toEqual(paid);

  await sandbox.logIn('aurora');
  const [{ number: numeroPagamento }] = basket().payments;
  expect(await postReceiveInfo({ numeroPagamento })).toMatchObject({
    nomePagador: expect.stringMatching(/^MARINA/),
    valorDisponivelDevolucao: 180,
  });
  // The parts add up to 180 but are uneven, so cents lost in rounding would show. For the card,
  // the first part returns 18_903 − round(18_903 × 14_667 / 18_000) = 18_903 − 15_403 = 3_500
  // cents, which is 3_333 of the price and 167 of interest.
  for (const part of [33.33, 146.67]) await giveBack(numeroPagamento, part);
  expect(changes()).toEqual(givenBack);

  const [{ number: numeroDevolucao }] = basket().payments[0].refunds;
  const { comprovante } = await getPaymentReceipt({ numeroPagamento, numeroDevolucao });
  // Only these ways refund to an account at this bank, which the receipt names by its branch.
  // Credit is among them because its refund goes to the account in `refundTo`, not to the loan.
  expect(comprovante.includes('Devolvido para: Agência')).toBe(['debit', 'Pix', 'credit'].includes(way));
});

test('the recipient sees which holder of a joint account has paid, and both holders have the receipt', async () => {
  await sandbox.logIn('bento', 2);
  await ways.debit();
  const [{ number: numeroPagamento }] = basket().payments;
  // The payment came from their shared account, so `isPaidBy` accepts both holders. The name stays
  // that of the holder who was logged in when paying.
  for (const holder of [1, 2]) {
    await sandbox.logIn('bento', holder);
    expect((await getPaymentReceipt({ numeroPagamento })).comprovante).toMatch(/Clara Siqueira Lima/i);
  }
  await sandbox.logIn('aurora');
  expect(await postReceiveInfo({ numeroPagamento })).toMatchObject({
    nomePagador: expect.stringMatching(/^CLARA/),
    numeroIdentificadorPagadorSecretariaReceitaFederal: 77711122268,
  });
});

test("a refund goes back to the card or the points that have paid, also if the charge's slip was paid", () => {
  const { bank } = sandbox;
  const { marina, bento, aurora } = bank.customers;
  const [, clara] = bento.users;
  const [shop] = aurora.accounts;
  // Points belong to a holder, not to the account. Setting them while Clara acts gives them to her
  // and leaves the first holder's unchanged.
  bank.actAs(clara, () => {
    bento.points = 9_000;
  });
  const read = () =>
    [marina, bento].flatMap((customer) => [
      customer.accounts[0].balance,
      ...customer.users.flatMap((user) => bank.actAs(user, () => [customer.points, customer.cards[0].available])),
    ]);
  const before = read();
  const { name, document } = aurora.mainHolder;
  const due = { day: bank.clock.now(), discounts: [], fine: 0, interest: 0 };
  const asShop = <T>(act: () => T) => bank.actAs(aurora.users[0], act);
  // Each payment needs its own charge: a due date makes a charge single, so it can be paid only
  // once.
  const sell = () => {
    const receiver = { name, document, account: shop };
    return asShop(() => issueCharge(bank, { receiver, name: 'Bolo', amount: 10_000, kinds: ['PTS', 'BLT'], due }));
  };
  const { users, cards } = marina;
  const byPoints = sell();
  bank.actAs(clara, () => payCharge(bank, { charge: byPoints, kind: 'PTS', from: { pointsOf: bento } }));
  // Pays two slips, one with points and one with a card. The register records both with the kind
  // BLT, so the refund has to go by the payment's source instead of its kind.
  const bySlip = [{ pointsOf: marina }, { card: cards[0], instalments: 2, cost: 500 }].map((from) => {
    const charge = sell();
    const slip = asShop(() => slipOf(bank, charge));
    bank.actAs(users[0], () => bank.slips.pay({ slip, from }));
    return charge;
  });
  expect(read()).not.toEqual(before);
  for (const { payments } of [byPoints, ...bySlip]) {
    for (const amount of [3_333, 6_667]) asShop(() => refund(bank, payments[0], { from: shop, amount }));
  }
  expect(read()).toEqual(before);
});

test('whoever pays the Pix code of a charge gets what it sells at once, and its scheduled slip isn’t paid as well', () => {
  const { bank } = sandbox;
  const { marina, aurora } = bank.customers;
  const [[from], [to]] = [marina.accounts, aurora.accounts];
  const { name, document } = aurora.mainHolder;
  const due = { day: DateUtil.addDays(bank.clock.now(), 5), discounts: [], fine: 0, interest: 0 };
  const terms = { name: 'Bolo', amount: 12_345, kinds: ['PIX', 'BLT'] satisfies PaymentType[], due };
  const onPaid = vi.fn();
  const charge = issueCharge(bank, { receiver: { name, document, account: to }, ...terms, onPaid });
  pixCodeOf(bank, charge);
  bank.slips.pay({ slip: slipOf(bank, charge), from: { account: from }, date: due.day });
  sendPix('E1', from, to, '123,45', {}, charge);
  expect(onPaid).toHaveBeenCalledOnce();
  // Goes past the day for which the slip was scheduled. The Pix has already settled the charge and
  // cancelled its slip, so no second credit may arrive.
  bank.clock.advance(6);
  expect(to.entries.filter(({ amount }) => amount === 12_345)).toHaveLength(1);
  expect(charge.payments).toMatchObject([{ kind: 'PIX', amount: 12_345, payer: { name: marina.mainHolder.name } }]);
});

test('refunding a Pix counts in both the checkout and the Pix statement', async () => {
  const { bank } = sandbox;
  const { marina, aurora } = bank.customers;
  await sandbox.logIn('marina');
  await ways.Pix();
  await sandbox.logIn('aurora');
  const [{ number }] = basket().payments;

  await giveBack(number, 100);
  expect(leftToRefund(bank, transferOf({ bank, customer: aurora }, 'E1')).money).toBe(8_000);
  // This refund bypasses the checkout. It names E1, which is also the payment's reference, so the
  // register imports it at the next lookup: 180 − 100 − 50 leaves 30,00.
  sendPix('D1', aurora.accounts[0], marina.accounts[0], '50,00', { refund: { of: 'E1', isCash: false } });
  await expect(giveBack(number, 30.01)).rejects.toThrow('só é possível devolver R$ 30,00');
});

test.each(['debit', 'credit'] as const)(
  'a charge that a company pays by %s above the limit of one user is paid once, when two have signed',
  async (way) => {
    const { bank } = sandbox;
    const { marina, aurora } = bank.customers;
    const [to] = marina.accounts;
    const charge = issueCharge(bank, {
      receiver: { name: 'Marina', document: marina.mainHolder.document, account: to },
      name: 'Projeto da loja',
      amount: 600_000,
      kinds: ['DEB', 'CDC'],
      isSingle: true,
    });
    clausesOf(aurora).areSigned = true;
    await sandbox.logIn('aurora');
    const before = to.balance;
    const order = { numeroSolicitacaoPagamento: charge.number, valorPagamento: 6_000 };
    const debits = { useOverdraft: true, useDebitLateInstallments: false, useDebitOfObligationsExpired: false };
    const orders = {
      async debit() {
        const started = await postDebitAccountPaymentStarter({ ...order, codigoTipoPagamento: 'DEB', tipoConta: 1 });
        return postDebitAccountPaymentConfirmation({ numeroPagamento: started.numeroPagamento }, senhaConta);
      },
      credit: () =>
        cdcPaymentStart({
          ...order,
          codigoTipoPagamento: 'CDC',
          quantidadeParcelas: 3,
          senhaConta,
          authorizeDebit: true,
          ...debits,
        }),
    };
    // The first signature alone doesn't pay. The operation is refused, yet the order is kept in
    // `unsigned` until the second user signs it.
    await expect(orders[way]()).rejects.toThrow('Falta a assinatura de outra pessoa');
    expect([to.balance, charge.payments.length]).toEqual([before, 0]);
    const [waiting] = aurora.unsigned;
    expect(waiting.conditions).toEqual(['Cobrança: Projeto da loja']);
    await sandbox.bank.signOrder(aurora, waiting, aurora.users[1]);
    expect([to.balance, charge.payments.length]).toEqual([before + 600_000, 1]);
  },
);

test('a charge can be paid by Pix before anybody has opened it, so its payer finds it there, and only Kov Pay can change it', async () => {
  const { bank } = sandbox;
  await sandbox.logIn('aurora');
  const [{ covenant = 0 }] = charges(bank).filter(({ receiver }) => receiver.account?.owner === bank.customers.aurora);
  await postCharge({
    numeroConvenio: covenant,
    nomeSolicitacaoPagamento: 'Torta de limão',
    valorSolicitacaoPagamento: 47.3,
    listaTipoPagamento: [{ codigoTipoPagamento: 'PIX', codigoChavePagamentoInstantaneo: '11222333000181' }],
    indicadorPagamentoUnico: false,
    codigoPessoa: 1,
  });
  const document = bank.customers.marina.mainHolder.document;
  // The Pix charge exists as soon as the charge is issued, although nobody has asked for its code
  // here. The bakery's own list in the Pix area has to leave it out.
  expect(pixCharges(bank).at(-1)).toMatchObject({ name: 'Torta de limão', amount: 4730, debtor: { document } });
  expect(pixChargesOf(bank, bank.customers.aurora).some(({ name }) => name === 'Torta de limão')).toBe(false);
});
