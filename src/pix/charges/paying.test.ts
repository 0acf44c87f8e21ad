/*
 * Plays charges through the sandbox bank from both sides: Marina issues one, Bento decodes its
 * code, decides, prepares and settles the payment, and Marina reads the result. `issued` sets this
 * up and returns helpers that share one bank and one code. Who is logged in matters, because
 * requests run as the last customer who logged in, and `wait` and `seen` both change that. Amounts
 * in drafts and details are in cents, while raw answers of the bank are in reais.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { settle } from '@/journeys/order/settle';
import { bankDay } from '@/journeys/source/bankDay';
import { hurry, reversed, standBefore } from '@/journeys/testing';
import { pixCodeOf } from '@/payments/checkout/register/channels/sandbox';
import { SAMPLE_CHARGES } from '@/payments/checkout/register/samples/sandbox';
import { findCharge, payCharge } from '@/payments/checkout/register/sandbox';
import { startSandbox } from '@/sandbox';
import { deleteKeysOf } from '../keys/directory/sandbox';
import { decide, type PixDraft } from '../payment/draft';
import { pixOrder } from '../payment/pay';
import { decodeQrcode } from '../payment/payee/decode';
import { prepare } from '../payment/value/prepare';
import { receivedRequests } from '../requests/received/requests';
import { AccountOrigin } from '../shared/tables';
import { getRequestDetails } from './detail/details';
import { getTransactionRequestDetailsV3, getTransactionsRequestsPayments } from './operations';
import { aCharge, dueIn, owedBy } from './testing';
import type { PixRequestParams } from './wizard/draft';
import { sendCharge } from './wizard/sendCharge';

beforeEach(hurry);

const source = { kind: AccountOrigin.AVAILABLE, name: 'Conta corrente' };

/**
 * Turns a refused ending into a thrown error, so that tests can expect a rejection with its text.
 */
async function send(draft: PixDraft) {
  const payment = pixOrder(draft);
  const ending = await settle({ ...payment, send: (ready) => payment.send('11223344', ready) });
  if (ending.kind === 'refused') throw ending.error;
}

/** Marina creates a charge, which Bento wants to pay. */
async function issued(terms: () => Partial<PixRequestParams> = () => ({})) {
  const { bank, logIn } = startSandbox();
  const marina = await logIn('marina');
  // `terms` is a function, so its dates are computed while the test runs and not when the module
  // is loaded.
  const draft = aCharge(terms());
  const { idSolicitacao: id, qrcode = '' } = await sendCharge(draft);
  await logIn('bento');
  // Decodes afresh on each call, so the same code can be accepted first and refused after the
  // charge has changed.
  const read = () => decodeQrcode(qrcode, 'COPY_PASTE');
  // Stops before sending. A test can thus hold a prepared payment while something happens to the
  // charge.
  const ready = async (choices: Partial<PixDraft> = {}) => prepare(decide(await read(), { source, ...choices }));
  return {
    id,
    draft,
    bank,
    marina,
    logIn,
    read,
    ready,
    pay: async (choices?: Partial<PixDraft>) => send(await ready(choices)),
    async wait(days: number) {
      // Counts from the present moment, so several calls add up.
      vi.setSystemTime(DateUtil.addDays(new Date(), days));
      await logIn('bento');
    },
    // Leaves Marina logged in. A test that goes on as the payer has to log Bento in again.
    async seen() {
      await logIn('marina');
      return getRequestDetails({ codigoIdentificacaoSolicitacaoPagamento: id });
    },
  };
}

it('accepts only one payment for a single charge, even if two customers have opened it, and shows who paid', async () => {
  const { id, marina, ready, read, seen } = await issued();
  const before = marina.accounts[0].balance;
  // Both are prepared before either is sent, so the second passes its first check. Only the
  // repeated check on sending finds that the charge has been paid.
  const [first, second] = [await ready(), await ready()];
  await send(first);
  await expect(send(second)).rejects.toThrow('já foi paga');
  await expect(read()).rejects.toThrow('já foi paga');

  expect(await seen()).toMatchObject({ status: 'CONCLUIDA', paymentCount: 1, paidValue: 10_000 });
  expect(marina.accounts[0].balance - before).toBe(10_000);
  const page = await getTransactionsRequestsPayments({
    codigoIdentificadorSolicitacao: id,
    numeroPagamentoContinuidade: 0,
    pj: false,
  });
  // The raw answer has 100 reais where the details above have 10_000 cents.
  expect(page.listaPagamento).toMatchObject([
    { codigo: first.endToEndId, valorPagamento: 100, nomePagador: expect.stringContaining('BENTO') },
  ]);
});

it('is no longer requested from somebody who has scheduled it', async () => {
  // The due date is needed for scheduling: without one the charge would expire after a day, and a
  // payment dated five days ahead would be refused.
  const { pay } = await issued(() => ({ ...owedBy('666.999.111-80'), due: dueIn(10, 40) }));
  const asked = async () =>
    (await receivedRequests.loadPage(undefined, undefined)).records.map(({ valorSolicitacao }) => valorSolicitacao);
  expect(await asked()).toEqual([100]);
  await pay({ date: bankDay(5) });
  expect(await asked()).toEqual([]);
});

it('lets payers choose the amount only if the charge allows it, and nobody else see its details', async () => {
  const fixed = await issued();
  // 9_999 cents isn't the price of 10_000, and the refusal names the right amount.
  await expect(fixed.pay({ amount: Money.cents(99.99) })).rejects.toThrow('R$ 100,00');
  // Bento is logged in, and he is neither the issuer nor the named debtor of this charge.
  await expect(getRequestDetails({ codigoIdentificacaoSolicitacaoPagamento: fixed.id })).rejects.toThrow('não localizada');

  const open = await issued(() => ({ isSinglePayment: false, canChangeRequestValue: true }));
  await open.pay({ amount: Money.cents(12.34) });
  await open.pay();
  // 1_234 chosen by the payer plus the suggested 10_000. The charge stays active because it
  // accepts several payments.
  expect(await open.seen()).toMatchObject({ status: 'ATIVA', paymentCount: 2, paidValue: 11_234 });
});

const withBenefits = () => ({
  ...owedBy('304.482.917-89'),
  due: dueIn(10, 40),
  dejectionValue: Money.cents(10),
  discounts: [
    { date: bankDay(2), value: Money.cents(20) },
    { date: bankDay(5), value: Money.cents(5) },
  ],
});

// The rebate comes off first: 10_000 - 1_000 = 9_000. On day 2 both discounts are valid, but only
// the larger counts: 9_000 - 2_000 = 7_000. On day 3 the smaller one is left: 9_000 - 500 = 8_500.
// On day 10 no discount is left, and nothing is late yet.
test.each([
  [2, 7_000],
  [3, 8_500],
  [10, 9_000],
  // For R$ 90,00: a fine of 2%, and interest of 0,9% per month for ten days.
  [20, 9_000 + 180 + 27],
])('a charge with a due date paid after %i days costs %i cents', async (days, cents) => {
  const { wait, pay, seen } = await issued(withBenefits);
  await wait(days);
  await pay();
  expect((await seen()).paidValue).toBe(cents);
});

it('shows the payer the discounts, returns all terms to the issuer, and ends on its last day', async () => {
  const { bank, draft, read, seen, wait } = await issued(withBenefits);
  standBefore(bank).at(getTransactionRequestDetailsV3, reversed);
  const { due, discounts, dejectionValue, payer } = draft;
  expect((await read()).code?.discounts).toEqual(discounts);
  expect(await seen()).toMatchObject({ due, discounts, dejectionValue, payer });
  // One day beyond the limit of 40, since the last day itself still counts as in time.
  await wait(41);
  await expect(read()).rejects.toThrow('expirou');
});

it('expires after a day, and can be paid again with the same code after being changed', async () => {
  const { draft, read, wait, seen, logIn } = await issued();
  await wait(2);
  await expect(read()).rejects.toThrow('expirou');
  // `seen` is awaited before `sendCharge` is called, so Marina is logged in when the change is
  // sent. The change keeps the charge's id, and with it the code.
  await sendCharge({ ...draft, value: Money.cents(75), originalTransaction: await seen() });
  await logIn('bento');
  expect((await read()).amount).toBe(7_500);
});

it('is over when its issuer deletes the key, also for whoever has already opened it', async () => {
  const { bank, marina, logIn, ready, read, seen } = await issued();
  const opened = await ready();
  deleteKeysOf(bank, marina);
  expect((await seen()).status).toBe('EXPIRADA');
  await logIn('bento');
  // The payment was prepared while the key existed. Sending checks the key again, and does so
  // before the state, hence this text and not the one about expiry.
  await expect(send(opened)).rejects.toThrow('não recebe mais Pix');
  await expect(read()).rejects.toThrow('não recebe mais Pix');
});

it('adds the requested change to the purchase', async () => {
  const { read, pay, seen } = await issued(() => ({
    type: 'REQUEST_CHANGE_QR_CODE',
    value: Money.cents(35.5),
    changeValue: Money.cents(20),
  }));
  expect(await read()).toMatchObject({ amount: 5_550, withdrawal: 2_000 });
  // The payer may raise the change from 2_000 to 5_000, but the purchase stays at 3_550, which
  // makes 8_550.
  await pay({ amount: Money.cents(85.5), withdrawal: Money.cents(50) });
  expect(await seen()).toMatchObject({ type: 'REQUEST_CHANGE_QR_CODE', value: 3_550, paidValue: 8_550 });
});

it('pays a checkout charge by its Pix code, unless it was already paid in another way', async () => {
  const { bank, logIn } = startSandbox();
  const [account] = (await logIn('marina')).accounts;
  const [early, late] = [SAMPLE_CHARGES.dueLater, SAMPLE_CHARGES.overdue].map((number) => findCharge(bank, number));
  // Both codes are taken while the charges are unpaid, so the second one is refused for what
  // happens to its charge later.
  const [first, second] = [early, late].map((charge) => pixCodeOf(bank, charge));

  await send(await prepare(decide(await decodeQrcode(first, 'COPY_PASTE'), { source })));
  expect(findCharge(bank, early.number).payments).toMatchObject([{ kind: 'PIX', amount: 60_000, discount: 4_000 }]);

  payCharge(bank, { charge: late, kind: 'DEB', from: { account } });
  await expect(decodeQrcode(second, 'COPY_PASTE')).rejects.toThrow();
});
