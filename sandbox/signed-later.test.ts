/*
 * Tests how the sandbox bank holds back what one user of a company orders until a second one
 * signs, and what changes, ends or refuses the order in between. Each test starts with a new
 * sandbox in which Aurora, a company with two users, is logged in. Orders come in through the
 * app's own operations or straight to the bank under `actAs`, wait in `aurora.unsigned`, and are
 * signed with `sign` or confirmed as the second user. The bank counts in cents, while many
 * requests of the app take reais or formatted text.
 */
import { beforeEach, expect, test } from 'vitest';
import { requestCardAdvance } from '@/base/profile/card-limit/operations';
import { confirmPendencie, describePendencie } from '@/base/security/pending-signature/operations';
import { CompanyCardLimitService } from '@/cards/company/operations';
import {
  requestBillPaymentDebitAccount,
  requestInstallmentProposals,
  requestInvoiceInstallment,
} from '@/cards/invoices/payment/operations';
import { DateUtil, onBankingDay } from '@/core/date';
import { shift } from '@/core/date/shift';
import { AWAITS_COLLEAGUE } from '@/core/errors/colleague';
import { gateway } from '@/core/request';
import { Money } from '@/core/text';
import { contractAdvance, simulateAdvance } from '@/credit/custody/operations';
import { PaymentMeans, payLoan, simulateNewValue } from '@/credit/repayment/operations';
import { BUSINESS_CATALOGUE } from '@/insurance/business/catalogue/sandbox';
import { businessOperations, buyInsuranceDebit } from '@/insurance/business/operations';
import { openQuotation } from '@/insurance/property/register/sandbox';
import { toReais } from '@/international/exchange/conversion';
import { SALE_ABROAD } from '@/international/exchange/send/dossier';
import { confirmarDossieVenda, gravaDossieRequest } from '@/international/exchange/send/operations';
import { requestPendencies } from '@/journeys/pendencies/operations';
import { RepetitionFrequency } from '@/journeys/series/series';
import { type CompanyPayment, payCompanyTitle, validateCompanyTitle } from '@/payments/bills/company/operations';
import { cancelWaiting, consult, execute } from '@/pix/payment/sandbox';
import { asPerson } from '@/pix/shared/sandbox';
import {
  answer,
  type Bank,
  callOffOrder,
  cents,
  dayText,
  debtOf,
  describeOrder,
  endedOrdersOf,
  formatCents,
  type Invoice,
  investing,
  invoicesOf,
  leaveUnsigned,
  openAccount,
  reais,
  startSandbox,
  unsignedFor,
  usedOf,
} from '@/sandbox';
import { applyAll } from '@/wealth/investments/order/sandbox';

// What one user of a company has ordered, and another one signs on a later day.

/** A shop that knows nothing about signatures, and gives its orders no number before they are paid. */
const buy = gateway('loja').post<{ valores: number[]; loja: string }, object>('v1/compra', { changes: true });
/** A purchase with a receipt that has to be drawn. */
const buyWithReceipt = gateway('loja').post<{ valores: number[]; loja: string }, object>('v2/compra', { changes: true });
/**
 * Debits the values one after the other and never checks who may order them. The bank has to stop
 * a debit that is too large and undo those before it.
 */
const shop = answer(buy, ({ bank, account: from, body }) => {
  for (const valor of body.valores) bank.move({ from, amount: cents(valor), description: 'Compra', counterpart: body.loja });
  return {};
});

/**
 * Does the same, but answers with a promise. The bank can't know at once whether the order
 * succeeds, so it has to wait before it counts the order as signed.
 */
const slowShop = answer(buyWithReceipt, async (visit) => shop.give(visit));

/** A shop that looks up the price of each supplier's goods when they are paid. */
const buyAtPrice = gateway('loja').post<{ fornecedores: string[] }, object>('v3/compra', { changes: true });
/**
 * The prices belong to one bank and can be changed by a test between the two signatures. 600_000
 * is R$ 6.000,00, above what one user may spend alone.
 */
const pricesOf = (bank: Bank) => bank.records('prices', () => ({ Fornos: 600_000, Moinho: 120_000 }) as Record<string, number>);
const shopWithPrices = answer(buyAtPrice, ({ bank, account: from, body }) => {
  // The price is read when the order is carried out, so a second run can come to another sum than
  // the first one.
  for (const counterpart of body.fornecedores)
    bank.move({ from, amount: pricesOf(bank)[counterpart], description: 'Compra', counterpart });
  return {};
});

let sandbox: ReturnType<typeof startSandbox>;
let aurora: Awaited<ReturnType<typeof sandbox.logIn>>;
beforeEach(async () => {
  // The shops are added here because the tests need orders whose code does nothing about
  // signatures itself.
  sandbox = startSandbox({ answers: [shop, slowShop, shopWithPrices] });
  aurora = await sandbox.logIn('aurora');
});

/**
 * Signs as the second user, directly at the bank and without the app. It finds the order by its
 * amount in cents, so orders that wait at the same time need different amounts if a test is to
 * tell them apart.
 */
const sign = (amount: number) => {
  const [, second] = aurora.users;
  const order = unsignedFor(aurora, second).find((each) => each.amount === amount);
  // Several tests expect this error as proof that an order no longer waits. An error of the bank
  // itself has a Portuguese text instead.
  if (!order) throw new Error(`Nothing of ${amount} waits for a signature`);
  sandbox.bank.signOrder(aurora, order, second);
};

/** An insurance that costs more than one user may sign. */
const cover = () => ({
  owner: aurora,
  product: 'Seguro',
  group: 'empresarial' as const,
  plan: 'Básico',
  coverages: [],
  assistances: [],
  premiums: Array(12).fill(50_000),
});

/**
 * Orders the mill's bill of R$ 7.420,00 through the app and returns its slip, still unpaid. `way`
 * replaces the default as a whole, so whoever passes one has to name `formaPagamento` too.
 */
async function payMill(way: Partial<CompanyPayment> = { formaPagamento: '1' }) {
  const { bank } = sandbox;
  const slip = bank.slips.all.find(({ payer, amount }) => payer === aurora && amount === 742_000);
  if (!slip) throw new Error('The mill has sent no slip');
  // `way` is spread last, so it can override the day or the value.
  const payment = { codigoBarra: slip.barCode, data: dayText(bank.clock.now()), valor: '7.420,00', ...way } as CompanyPayment;
  // The payment sends back the timestamp and the value from this check, so the check has to come
  // first. With a card that value can be higher than that of the slip.
  const { timestamp, valor } = await validateCompanyTitle(payment);
  // Here the waiting is reported in the answer by `pendencia`. Other operations throw an error for
  // it.
  expect((await payCompanyTitle({ timestamp, valor }, '112233')).pendencia).toBeDefined();
  return slip;
}

test('a bill is paid when it is signed, also days after it was ordered', async () => {
  const slip = await payMill();
  sandbox.bank.clock.advance(3);
  // Read after the clock has moved, so that whatever else was debited in those days doesn't count.
  const before = aurora.accounts[0].balance;
  sign(742_000);
  expect([slip.state, aurora.accounts[0].balance]).toEqual(['paid', before - 742_000]);
});

test('whoever signs a bill that a card pays reads in how many instalments, and what that costs', async () => {
  const [card] = aurora.cards;
  await payMill({ formaPagamento: '3', identificadorCartao: card.id, quantidadeParcelas: 6 });
  // The order has its own amount, since paying in instalments costs extra: the slip says R$
  // 7.420,00, the order more than R$ 8.000,00.
  const [order] = aurora.unsigned;
  const before = card.available;
  expect(describeOrder(order)).toMatch(/cartão, R\$ 8\.\d{3},\d\d para Moinho Serra Alta, em 6x\.$/);
  sign(order.amount);
  // The card loses the whole amount at once, not just the first of the six instalments.
  expect(before - card.available).toBe(order.amount);
});

test('whoever signs a loan reads what has to be paid back', async () => {
  // Takes a scheduled amount above R$ 6.000,00, because the advance has to be large enough to need
  // a second signature.
  const numeroOrdem = aurora.accounts[0].scheduled.find(({ order, amount }) => order && amount > 600_000)?.order ?? 0;
  const { valorSolicitado } = await simulateAdvance({ numeroOrdem });
  await contractAdvance({ numeroOrdem, valorSolicitado: valorSolicitado as number }, '112233');
  const [waiting] = aurora.unsigned;
  sign(waiting.amount);
  // The loan only exists once the order is signed, and is then the last in the list. Its first
  // instalment has to agree with the text that the signer was shown.
  const [{ amount, due }] = aurora.loans[aurora.loans.length - 1].instalments;
  expect(describeOrder(waiting)).toContain(`a pagar R$ ${formatCents(amount)} em ${dayText(due)}.`);
});

test('whoever signs an early payment after the loan has changed reads that, and the order ends', async () => {
  const { bank } = sandbox;
  const terms = { line: { code: 1, name: 'Empréstimo' }, amount: 5_000_000, count: 12, monthlyRate: 2 };
  // Outside `actAs` no user's limit applies, so this large loan is granted at once.
  const loan = bank.lend({ ...terms, owner: aurora, account: aurora.accounts[0] });
  const part = { numeroContratoOperacao: loan.contract, valorAmortizacao: 6000 };
  await simulateNewValue(part);
  const means = { codigoTipoAmortizacao: PaymentMeans.ACCOUNT, identificadorPagamento: 'A' };
  // This operation reports the waiting as an error. Its message names today, because the simulated
  // value doesn't hold for longer.
  await expect(payLoan({ ...part, ...means, codigoOrdem: 'L', listaNumeroParcela: [] }, '112233')).rejects.toMatchObject({
    codigoMensagem: AWAITS_COLLEAGUE,
    message: expect.stringContaining(dayText(bank.clock.now())),
  });
  // A repayment of R$ 100,00 is enough to change the instalments, so what the first user agreed to
  // no longer exists.
  bank.repay({ loan, amount: 10_000 });
  expect(() => sign(600_000)).toThrow('O valor das parcelas mudou');
  await requestPendencies();
  // Ended orders are kept, and `isSigned` tells those that failed from those that were carried
  // out.
  expect(endedOrdersOf(aurora)[0]).toMatchObject({ amount: 600_000, isSigned: false });
});

test('a bill that somebody else has paid meanwhile is not paid again', async () => {
  const slip = await payMill();
  // Paid past the waiting order, which therefore still exists when it is signed. The signature has
  // to fail instead of debiting the same bill twice.
  sandbox.bank.slips.pay({ slip, from: { account: aurora.accounts[0] } });
  expect(() => sign(742_000)).toThrow('já foi pago');
  expect(slip.payments).toHaveLength(1);
});

test('money only goes abroad with both signatures', async () => {
  const rate = { rate: 6.318, tax: 0.38 };
  // `Money.cents` turns units into cents and `Money.reais` turns them back: 2_000 euros are
  // 200_000 cents, and the result is in reais again.
  const valorOperacao = Money.reais(toReais(Money.cents(2_000), rate));
  const { numeroIdentificadorDossieCambio = 0 } = await gravaDossieRequest({
    ...SALE_ABROAD,
    valorOperacao,
    valorOperacaoMoedaEstrangeira: Money.foreign(Money.cents(2_000)),
    codigoTipoMoedaOperacao: 978,
    codigoFatoOperacionalCambio: 37_004,
    codigoPaisDestino: 607,
    numeroContaBeneficiario: 'PT50000201231234567890154',
    textoComplemento: JSON.stringify({ TLA: { nmBnfc: 'Moinhos do Tejo' } }),
  } as Parameters<typeof gravaDossieRequest>[0]);
  const before = aurora.accounts[0].balance;
  const total = valorOperacao + 60;
  const answer = await confirmarDossieVenda({ numeroIdentificadorDossieCambio, valorTotalDebito: total }, '11223344');
  // Confirming is no error here: the dossier merely changes to a waiting state, and no money has
  // moved yet.
  expect([answer, aurora.accounts[0].balance]).toEqual([{ nomeEstadoDossie: 'Aguardando assinatura' }, before]);
  expect(describeOrder(aurora.unsigned[0])).toMatch(/^Remessa de EUR 2\.000,00 ao exterior, R\$/);
  // Whoever signs has to see the account that the money goes to, not just amount and country.
  expect(aurora.unsigned[0].conditions).toContain('Conta de destino: PT50000201231234567890154, Portugal');
  sign(Money.cents(total));
  // The total is in reais and the balance in cents, hence the conversion.
  expect(aurora.accounts[0].balance).toBe(before - Money.cents(total));
});

/** The first user sends R$ 6.000,00 to Marina. */
function orderPix(day: Date, series?: Partial<Parameters<typeof execute>[1]>) {
  // Goes to the Pix functions of the bank directly, without a login. `series` adds the fields of a
  // repeated payment, and without it the Pix is a single one.
  const { bank } = sandbox;
  // The identifier is fixed, so this can prepare one Pix for each test.
  const endToEndPix = 'E99999999000000000000000000000999';
  // The token from this step is what `execute` needs, so the receiver is looked up first. The day
  // is sent without slashes, as in 05032030.
  const { tokenPgr = '' } = consult(
    bank,
    aurora,
    aurora.accounts[0],
    {
      pjLogado: true,
      valor: '6000.00',
      dataPagamento: dayText(day).replaceAll('/', ''),
      textoDescricao: '',
      codigoPrioridadePagamento: 1,
      tipoContaOrigem: '',
      endToEndPix,
    },
    asPerson(bank, bank.customers.marina.accounts[0]),
  );
  // Only under `actAs` does the limit of the first user count. The call doesn't throw when the Pix
  // has to wait.
  bank.actAs(aurora.users[0], () => execute(bank, { endToEndPix, tokenPgr, ...series }));
  return endToEndPix;
}

test('a Pix that its user has cancelled can no longer be signed', () => {
  const { bank } = sandbox;
  const endToEndPix = orderPix(shift(bank.clock.now(), 1, 'd'));
  // A function, so that each call looks at the current list instead of the one before the
  // cancellation.
  const waiting = () => unsignedFor(aurora, aurora.users[1]).filter(({ amount }) => amount === 600_000).length;
  expect(waiting()).toBe(1);
  cancelWaiting(bank, endToEndPix);
  expect(waiting()).toBe(0);
});

test('whoever signs a payment after its day reads that it is made today, and so does its first user', async () => {
  const { bank, phone, logIn } = sandbox;
  const { clock } = bank;
  orderPix(shift(clock.now(), 2, 'd'));
  const [{ number: numeroSequencialOperacaoPendente }] = aurora.unsigned;
  const read = () => describePendencie({ numeroSequencialOperacaoPendente });
  // While the chosen day is still ahead, the text names that day.
  expect(await read()).toContain(`em ${dayText(shift(clock.now(), 2, 'd'))}.`);
  clock.advance(5);
  // Built after the clock has moved: five days later the chosen day is over, so the text has to
  // name the current one.
  const today = `para Marina Duarte Alves, em ${dayText(clock.now())}.`;
  expect(await read()).toContain(today);
  sign(600_000);
  // Logs in the first user again, to read the messages on the phone of whoever gave the order.
  await logIn('aurora');
  expect(await phone.KovRNNotificationManager.getMessages()).toContain(`${today} Camila`);
});

test('whoever only reads an order leaves everything as it was', async () => {
  const { bank, logIn } = sandbox;
  // The sandbox already has an unsigned Pix at the start, and the second user is the one to read
  // it.
  await logIn('aurora', 2);
  const unsigned = () => bank.pastPix.filter(({ state }) => state === 'unsigned');
  const [pix] = unsigned();
  const order = aurora.unsigned.find(({ reference }) => reference === pix.endToEndId);
  await describePendencie({ numeroSequencialOperacaoPendente: order?.number ?? 0 });
  // Reading has to find out whether the order is still possible. Nothing of that may remain: no
  // second Pix, and no change to this one.
  expect(unsigned()).toEqual([pix]);
});

test('whoever reads an order that the bank would refuse at the moment learns why before signing, and it goes on waiting', async () => {
  const { bank } = sandbox;
  const [from] = aurora.accounts;
  orderPix(bank.clock.now());
  const [{ number: numeroSequencialOperacaoPendente }] = aurora.unsigned;
  const read = () => describePendencie({ numeroSequencialOperacaoPendente });
  const hindrance = /Agora não é possível confirmar\. saldo insuficiente\./i;
  expect(await read()).not.toMatch(hindrance);
  // Balance and overdraft together are what the account can spend, so after this withdrawal
  // nothing is left for the Pix.
  const spent = from.balance + from.overdraft;
  bank.move({ from, amount: spent, description: 'Saque' });
  expect(await read()).toMatch(hindrance);
  bank.move({ to: from, amount: spent, description: 'Depósito' });
  // The hindrance is worked out anew at each reading. Lack of money is only temporary, so it must
  // not end the order, and the signature below has to succeed.
  expect(await read()).not.toMatch(hindrance);
  sign(600_000);
});

test('if a weekly Pix is signed late, only its first payment is, and it can be signed until the second one is due', () => {
  const { bank } = sandbox;
  const [from] = aurora.accounts;
  const ordered = bank.clock.now();
  // The series runs on days 0, 7 and 14, counted from the order and not from the signature.
  const [second, third] = [7, 14].map((later) => dayText(shift(ordered, later, 'd')));
  orderPix(ordered, { dadosRecorrentePeriodicidade: RepetitionFrequency.WEEKLY, dadosRecorrentePrazo: 3 });
  const [order] = unsignedFor(aurora, aurora.users[1]);
  expect(describeOrder(order)).toBe('Pix, R$ 6.000,00 para Marina Duarte Alves, toda semana, 3 vezes.');
  expect(order.conditions).toContain('Conta de destino: agência 1234-5, conta 45678-9');
  expect(order.conditions).toContain(`A segunda vez é em ${second}, e a última em ${third}`);
  // The last day to sign is day 6, one before the second payment. The days are compared as text,
  // so the time of day doesn't matter.
  expect(dayText(order.until as Date)).toBe(dayText(shift(ordered, 6, 'd')));
  // Goes to exactly the last day on which signing is possible.
  bank.clock.advance(6);
  const before = from.balance;
  sign(600_000);
  // Although three payments are signed, one is debited now.
  expect(from.balance).toBe(before - 600_000);
  const days = from.scheduled.filter(({ amount }) => amount === 600_000).map(({ date }) => dayText(date));
  // Signing late doesn't move the other two, which stay on days 7 and 14.
  expect(days).toEqual([second, third]);
});

test('nothing that one user orders alone can take a large amount from a company or put it into debt', () => {
  const { bank } = sandbox;
  const { accounts, users } = aurora;
  const [account] = accounts;
  // One cent above the R$ 5.000,00 that one user may order alone.
  const amount = 500_001;
  const line = { code: 1, name: 'Empréstimo' };
  const [to] = bank.customers.marina.accounts;
  const terms = { owner: aurora, account, line, amount, count: 2, monthlyRate: 1 };
  // Kept as functions, because each of them is run twice: first by one user alone, then as signed
  // by two.
  const orders = [
    () => bank.move({ from: account, amount, description: 'Compra' }),
    () => bank.schedule({ from: account, to, amount, description: 'Compra', date: shift(bank.clock.now(), 1, 'd') }),
    () => bank.lend(terms),
    // Each instalment is small, but the contract isn't.
    () => bank.insure({ ...cover(), payer: { account } }),
  ];
  // Twelve premiums of 50_000 make 600_000. The bank has to compare this sum with the limit, not
  // the single premium.
  const inParts = expect.objectContaining({ amount: 600_000, instalments: 12 });
  expect(() => bank.actAs(users[0], orders[3])).toThrow(expect.objectContaining({ order: inParts }));
  for (const order of orders) {
    expect(() => bank.actAs(users[0], order)).toThrow('Falta a assinatura de outra pessoa');
    // The same order passes with two signatures, which shows that the refusal had no other cause.
    bank.actAs(users[1], () => bank.signedByTwo(order));
  }
  const before = account.balance;
  // A refund is exempt from the limit: the amount is the same as above, and one user is enough.
  bank.actAs(users[0], () => bank.move({ from: account, to, amount, description: 'Devolução', meaning: 'refund' }));
  expect(account.balance).toBe(before - amount);
});

test('if one user may not change how a contract is paid, its payments stay as they were', () => {
  const { bank } = sandbox;
  const { accounts, users, cards } = aurora;
  const { payments } = bank.insure({ ...cover(), payer: { card: cards[0] } });
  const used = () => usedOf(cards[0]);
  const before = used();
  // Changing the payer would free the limit of the card and burden the account. If the bank stops
  // it midway, both parts have to be undone.
  expect(() => bank.actAs(users[0], () => bank.changePayer(payments, { account: accounts[0] }))).toThrow('Falta a assinatura');
  expect([used(), payments.payer]).toEqual([before, { card: cards[0] }]);
});

test('whoever signs a change of a contract reads that, and from when it is paid so', () => {
  const { bank } = sandbox;
  const [account] = aurora.accounts;
  const { payments } = bank.insure({ ...cover(), payer: { card: aurora.cards[0] } });
  // The change runs from the clock, not as a direct call, so the missing signature leaves a
  // waiting order instead of an error.
  bank.actAs(aurora.users[0], () => bank.clock.at(bank.clock.now(), () => bank.changePayer(payments, { account })));
  // Moves no time, but lets the clock run what is due now.
  bank.clock.advance(0);
  const [order] = aurora.unsigned;
  const [, next] = payments.list;
  // The first of twelve premiums has already gone to the card, so 11 times 50_000 remain: R$
  // 5.500,00, starting with the second entry of the list.
  expect(describeOrder(order)).toBe(`Mudança em Seguro, R$ 5.500,00 para Tervida, em 11x a partir de ${dayText(next.date)}.`);
});

test('an order that is refused at the second signature goes on waiting, also if its answer takes a moment', async () => {
  const { bank, logIn } = sandbox;
  const [from] = aurora.accounts;
  // This shop answers with a promise, so the refusal comes later than the call that signs.
  await expect(buyWithReceipt({ valores: [6_000], loja: 'Forno & Cia' })).rejects.toThrow('Falta a assinatura');
  const [order] = aurora.unsigned;
  const { balance } = from;
  // Takes away all that the account can spend, so that the second signature fails for lack of
  // money.
  bank.move({ from, amount: balance + from.overdraft, description: 'Saque' });
  await logIn('aurora', 2);
  const confirm = () => confirmPendencie({ numeroSequencialOperacaoPendente: order.number }, '11223344');
  await describePendencie({ numeroSequencialOperacaoPendente: order.number });
  await expect(confirm()).rejects.toThrow('Saldo insuficiente');
  // The failed attempt must neither remove the order nor list it as ended.
  expect([aurora.unsigned.includes(order), endedOrdersOf(aurora)]).toEqual([true, []]);
  bank.move({ to: from, amount: balance + from.overdraft, description: 'Depósito' });
  // The same order can be confirmed once the money is back, without being given again.
  await confirm();
  expect(from.balance).toBe(balance - 600_000);
});

test('a contract no longer waits for the second signature once its quote has changed, because both users have to sign the same', async () => {
  const { policies, phone, email } = aurora;
  const [small, , { id: planId, covers }] = BUSINESS_CATALOGUE.plans;
  // Selects each cover of the largest plan at a very high amount, so that the premiums are beyond
  // the limit of one user.
  const most = Object.fromEntries(Object.keys(covers).map((id) => [id, { amount: 3_000_000_000, isSelected: true }]));
  const { locator } = openQuotation(aurora, {
    ...{ planId, covers: { [planId]: most }, years: 3, instalments: 12, phone, email, address: 1 },
    owners: [{ type: 1, name: 'Aurora' }],
  });
  const before = policies.length;
  const hire = () =>
    buyInsuranceDebit({ numeroCotacaoParceiro: locator, sequencialEnderecoCliente: 1, numeroDiaVencimento: 8 }, '11223344');
  const waiting = () => aurora.unsigned.filter(({ title }) => title === 'Seguro empresarial').length;
  await expect(hire()).rejects.toThrow('Falta a assinatura');
  expect(waiting()).toBe(1);
  const [{ number, reference }] = aurora.unsigned;
  // Other code looks the order up by this fixed text, so changing it would break the list of
  // policies.
  expect(reference, 'the list of policies finds it by that').toBe('empresarial');
  expect(await describePendencie({ numeroSequencialOperacaoPendente: number })).toContain('• Plano Completo, por 36 meses');
  // Switching the same quote to the smallest plan changes what would be signed. The order has to
  // end at once, and no policy may come out of it.
  await businessOperations.recalculateAwardValue({ textoLocalizarCotacao: locator, nomeIdentificadorPlano: small.id });
  expect([waiting(), policies.length]).toEqual([0, before]);
});

/** Services that know nothing about signatures. Each order pays this amount. */
const services: [name: string, prepare: () => { amount: number; order(inDays?: number): Promise<unknown> }][] = [
  [
    'a card invoice',
    () => {
      // Runs inside the test, since the sandbox is new for each one and doesn't exist yet when
      // this table is built.
      const { bank } = sandbox;
      const [card] = aurora.cards;
      const amount = 640_000;
      bank.charge({ card, amount, description: 'Forno' });
      const due = invoicesOf(card, bank.clock.now()).find(({ total }) => total > amount)?.due as Date;
      const invoice = {
        numeroContaCartao: Number(card.id),
        numeroSequencialFaturaContaCartao: Number(DateUtil.format(due, 'YYYYMM')),
      };
      // 640_000 becomes `6400,00`. This works for whole reais only, because the cents are written
      // as a fixed text.
      const paying = { valor: `${amount / 100},00`, senhaConta: '112233' };
      // `inDays` moves the day of payment, counted from when the order is given and not from the
      // preparation.
      const order = (inDays = 0) => {
        const dataPagamento = dayText(shift(bank.clock.now(), inDays, 'd'));
        return requestBillPaymentDebitAccount({ ...invoice, ...paying, dataPagamento });
      };
      return { amount, order };
    },
  ],
  [
    'an early payment of a loan',
    () => {
      const { bank } = sandbox;
      const line = { code: 1, name: 'Empréstimo' };
      const loan = bank.lend({ owner: aurora, account: aurora.accounts[0], line, amount: 3_000_000, count: 4, monthlyRate: 1 });
      const [last] = loan.instalments.slice(-1);
      // What settles the last instalment today. It is worked out in the same way as the bank does,
      // as `sign` has to find the order by this exact amount.
      const amount = debtOf(loan, bank.clock.now(), [last]);
      const part = { codigoOrdem: 'D', listaNumeroParcela: [last.number], valorAmortizacao: reais(amount) };
      // Each call sends a new random identifier, so the bank can't recognise a repeated order by
      // that and has to compare what it does.
      const order = () =>
        payLoan(
          {
            ...part,
            numeroContratoOperacao: loan.contract,
            codigoTipoAmortizacao: PaymentMeans.ACCOUNT,
            identificadorPagamento: crypto.randomUUID(),
          },
          '112233',
        );
      return { amount, order };
    },
  ],
];

test.each(services)('%s above the limit of one user waits for another one, and is paid once', async (_, prepare) => {
  const { amount, order } = prepare();
  const [account] = aurora.accounts;
  const before = account.balance;
  // `nothingDone` tells the app that no part of the order took effect.
  await expect(order()).rejects.toMatchObject({ codigoMensagem: AWAITS_COLLEAGUE, nothingDone: true });
  // Giving the same order again must not create a second one, or both could be signed and paid.
  await expect(order()).rejects.toThrow('já espera outra assinatura');
  expect(account.balance).toBe(before);
  openAccount({ owner: aurora, branch: '1234-5', number: '90001-1' });
  aurora.accounts.reverse(); // whoever signs is using the new account
  sign(amount);
  // `account` was taken before the list was turned round, so this is still the account that the
  // first user chose.
  expect(account.balance).toBe(before - amount);
});

test.each([
  ['today', 0],
  ['in three days', 3],
])('an order to pay the whole invoice %s ends if a colleague pays a part of it first', async (_, days) => {
  const { bank } = sandbox;
  // The first entry of the table is the card invoice, and its second element prepares it.
  const { amount, order } = services[0][1]();
  const { card, due } = invoicesOf(aurora.cards[0], bank.clock.now()).find(({ total }) => total >= amount) as Invoice;
  await expect(order(days)).rejects.toThrow('Falta a assinatura');
  // Not under `actAs`, so it takes effect at once. The invoice is still open after this, but the
  // whole of it is no longer owed.
  bank.payInvoice({ card, due, from: aurora.accounts[0], amount: 300_000 });
  expect(() => sign(amount)).toThrow('já foi paga');
  expect(card.payments.at(-1)?.amount).toBe(300_000);
  // Matters for the payment in three days: a signature that fails must not leave it scheduled.
  expect(aurora.accounts[0].scheduled.filter((each) => each.invoice)).toEqual([]);
});

test('whoever signs an early payment of a loan reads which instalments it pays', async () => {
  const [, prepare] = services[1];
  await expect(prepare().order()).rejects.toThrow('Falta a assinatura');
  // The loan has four instalments and the order settles the last one.
  expect(aurora.unsigned[0].conditions).toEqual(['Parcelas pagas: 4']);
});

test('if the second user orders the same instead of signing it, it is paid once and no longer waits', async () => {
  const [, prepare] = services[1];
  const { amount, order } = prepare();
  const [account] = aurora.accounts;
  const before = account.balance;
  await expect(order()).rejects.toThrow('Falta a assinatura');
  await sandbox.logIn('aurora', 2);
  // The second user's own order counts as the missing signature, because it is the same as the
  // waiting one. It succeeds without an error.
  await order();
  expect(account.balance).toBe(before - amount);
  // The text comes from `sign` itself: there is nothing left to find.
  expect(() => sign(amount)).toThrow('waits for a signature');
});

test("a colleague's own quote is another order than the first user's, even if it costs the same", async () => {
  const { phone, email, policies } = aurora;
  const [, , plan] = BUSINESS_CATALOGUE.plans;
  const covers = Object.fromEntries(Object.keys(plan.covers).map((id) => [id, { amount: 3_000_000_000, isSelected: true }]));
  const quote = { planId: plan.id, covers: { [plan.id]: covers }, years: 3, instalments: 12, phone, email, address: 1 };
  const hire = (beneficiary: string) => {
    // Opens a new quote with each call, so two calls differ in their locator and beneficiary even
    // though the price is equal.
    const { locator } = openQuotation(aurora, { ...quote, owners: [{ type: 1, name: beneficiary }] });
    const order = { numeroCotacaoParceiro: locator, sequencialEnderecoCliente: 1, numeroDiaVencimento: 8 };
    return buyInsuranceDebit(order, '11223344');
  };
  const before = policies.length;
  await expect(hire('Padaria Aurora Ltda')).rejects.toThrow('Falta a assinatura');
  await sandbox.logIn('aurora', 2);
  // If the bank compared only price and product, this would complete the first user's order and
  // insure someone whom that user never agreed to.
  await expect(hire('Camila Ferreira')).rejects.toThrow('Falta a assinatura');
  expect(policies).toHaveLength(before);
});

test("the second user can't pay a bill on another day than the first one has signed", async () => {
  const slip = await payMill();
  await sandbox.logIn('aurora', 2);
  const tomorrow = dayText(shift(sandbox.bank.clock.now(), 1, 'd'));
  // `formaPagamento` has to be repeated, as the passed object replaces the default one.
  await expect(payMill({ formaPagamento: '1', data: tomorrow })).rejects.toThrow('para outro dia');
  // The refusal leaves both untouched: the bill is unpaid and the first order can still be signed.
  expect([slip.state, aurora.unsigned.some(({ reference }) => reference === slip.barCode)]).toEqual(['open', true]);
});

test('if the second user wants to pay the same bill from another account, the first order goes on waiting', async () => {
  const slip = await payMill();
  const { accounts, unsigned } = aurora;
  const other = openAccount({ owner: aurora, branch: '1234-5', number: '90001-1' });
  // The other account gets enough money, so that the refusal can't be due to its balance.
  sandbox.bank.move({ to: other, amount: 2_000_000, description: 'Depósito' });
  // Puts the new account first, which makes it the one that the second user pays from.
  accounts.reverse();
  await sandbox.logIn('aurora', 2);
  await expect(payMill()).rejects.toThrow('com outra forma de pagamento');
  expect([slip.state, unsigned.some(({ reference }) => reference === slip.barCode)]).toEqual(['open', true]);
});

test("the second user can't pay one of several bills on another day either, although the others are paid on the same one", () => {
  const { bank } = sandbox;
  const { accounts, users } = aurora;
  const [from] = accounts;
  const before = from.balance;
  // The sum of both bills: 600_000 today and 100_000 on a later day.
  const order = { title: 'Boletos', amount: 700_000, receiver: 'Moinho e Fornos', reference: 'bills' };
  // `place` selects the user and `days` the day of the smaller bill, so the two users can give the
  // order with one difference only.
  const pay = (place: number, days: number) =>
    bank.actAs(users[place], () =>
      bank.giveOrder(aurora, order, () => {
        bank.move({ from, amount: 600_000, description: 'Boleto', counterpart: 'Fornos' });
        const date = shift(bank.clock.now(), days, 'd');
        bank.schedule({ from, amount: 100_000, description: 'Boleto', counterpart: 'Moinho', date });
      }),
    );
  pay(0, 9);
  expect(() => pay(1, 1)).toThrow('para outro dia');
  // The larger bill was the same in both orders and comes first, but it has to be undone together
  // with the rest.
  expect(from.balance).toBe(before);
  pay(1, 9);
  // Day and amounts agree now, so the order is carried out. The smaller bill is merely scheduled
  // and doesn't touch the balance yet.
  expect(from.balance).toBe(before - 600_000);
});

test('a card invoice can also be signed on a later day, but the price of an instalment is only valid today', async () => {
  const [invoice, instalment] = services.map(([, prepare]) => prepare());
  // Both orders reject because they have to wait. `allSettled` lets the test go on regardless.
  await Promise.allSettled([invoice.order(), instalment.order()]);
  sandbox.bank.clock.advance(1);
  // The debt of the loan was worked out for one day, so this order is gone on the next, while the
  // invoice costs the same.
  expect(() => sign(instalment.amount)).toThrow('waits for a signature');
  const before = aurora.accounts[0].balance;
  sign(invoice.amount);
  expect(aurora.accounts[0].balance).toBe(before - invoice.amount);
});

test.each([
  ['lower', 590_000],
  ['higher', 610_000],
])(
  'if the price is %s at the second signature, nothing is paid, and both users learn that it has to be ordered again',
  async (_, price) => {
    const { bank, phone, logIn } = sandbox;
    const { balance } = aurora.accounts[0];
    await expect(buyAtPrice({ fornecedores: ['Fornos'] })).rejects.toThrow('Falta a assinatura');
    const [order] = aurora.unsigned;
    // Changes the price while the order waits, so carrying it out would no longer debit the
    // 600_000 that were signed.
    pricesOf(bank).Fornos = price;
    await logIn('aurora', 2);
    const confirm = () => confirmPendencie({ numeroSequencialOperacaoPendente: order.number }, '11223344');
    await expect(confirm()).rejects.toThrow('mudaram desde a primeira assinatura');
    // Unlike a lack of money, a changed price ends the order, even if it is lower: the first user
    // has agreed to another amount.
    expect([aurora.accounts[0].balance, aurora.unsigned.includes(order)]).toEqual([balance, false]);
    const messages: { titulo: string; mensagem: string; chavePJ?: string }[] = JSON.parse(
      await phone.KovRNNotificationManager.getMessages(),
    );
    const told = messages.filter(({ mensagem }) => mensagem.includes('mudaram desde a primeira assinatura'));
    // One message for each user. Sorting both lists makes the order of the messages irrelevant.
    expect(told.map(({ chavePJ }) => chavePJ).sort()).toEqual(aurora.users.map(({ key }) => key).sort());
  },
);

test('whoever opens an order whose price has changed learns that before signing', async () => {
  await expect(buyAtPrice({ fornecedores: ['Fornos'] })).rejects.toThrow('Falta a assinatura');
  const [{ number: numeroSequencialOperacaoPendente }] = aurora.unsigned;
  // The first reading succeeds, so the error below can only come from the new price.
  await describePendencie({ numeroSequencialOperacaoPendente });
  pricesOf(sandbox.bank).Fornos = 590_000;
  await expect(describePendencie({ numeroSequencialOperacaoPendente })).rejects.toThrow('mudaram desde a primeira assinatura');
  // Reading alone is enough to end an order that can no longer be carried out as signed.
  expect(aurora.unsigned.some(({ number }) => number === numeroSequencialOperacaoPendente)).toBe(false);
});

test('nothing is debited beyond the amount that both users have signed', () => {
  const { bank } = sandbox;
  const [from] = aurora.accounts;
  const before = from.balance;
  const draft = { amount: 600_000 };
  // Copies the amount of 600_000 as it is now.
  const order = { ...draft, title: 'Compra', receiver: 'Loja', reference: 'draft' };
  // The callback reads `draft` only when it runs. The change below therefore alters what the
  // second run debits, but not the amount that is shown and signed.
  bank.actAs(aurora.users[0], () => bank.giveOrder(aurora, order, () => bank.move({ from, ...draft, description: 'Compra' })));
  draft.amount = 900_000;
  expect(() => sign(600_000)).toThrow('mudaram');
  expect(from.balance).toBe(before);
});

test('what another customer pays because of an order is no part of what the company signs', () => {
  const { bank } = sandbox;
  const [from, seller] = [aurora, bank.customers.marina].map(({ accounts }) => accounts[0]);
  const before = [from.balance, seller.balance];
  const order = { amount: 600_000, title: 'Compra', receiver: 'Loja' };
  // The company pays 600_000, and out of that the seller pays 1_000. If the bank added up both
  // debits, it would get 601_000 and refuse the signature as changed.
  const buyFromSeller = () => {
    bank.move({ from, to: seller, amount: 600_000, description: 'Compra' });
    bank.move({ from: seller, amount: 1_000, description: 'Comissão' });
  };
  bank.actAs(aurora.users[0], () => bank.giveOrder(aurora, order, buyFromSeller));
  sign(600_000);
  // The seller keeps 600_000 - 1_000 = 599_000.
  expect([from.balance, seller.balance]).toEqual([before[0] - 600_000, before[1] + 599_000]);
});

test('an order is paid by the company, even if somebody else has used the phone since', async () => {
  const { logIn } = sandbox;
  await expect(buy({ valores: [6_000], loja: 'Forno & Cia' })).rejects.toThrow('Falta a assinatura');
  // Now another customer is the one logged in. The order has to remember whose account it debits
  // instead of asking who uses the phone.
  const marina = await logIn('marina');
  const before = [aurora, marina].map(({ accounts: [{ balance }] }) => balance);
  sign(600_000);
  expect([aurora, marina].map(({ accounts: [{ balance }] }) => balance)).toEqual([before[0] - 600_000, before[1]]);
});

test('whoever signs several payments at once reads each of them', async () => {
  // 120_000 and 600_000 make one order of R$ 7.200,00, with both receivers in its title.
  await expect(buyAtPrice({ fornecedores: ['Moinho', 'Fornos'] })).rejects.toThrow('Falta a assinatura');
  const [{ number }] = aurora.unsigned;
  expect(await requestPendencies()).toContainEqual(
    expect.objectContaining({ nomeFavorecido: 'Moinho e Fornos', valorOperacao: '7.200,00' }),
  );
  const text = await describePendencie({ numeroSequencialOperacaoPendente: number });
  // The first line sums up the order, and the single debits follow in the order in which they were
  // made. The rest of the text isn't compared.
  expect(text.split('\n').slice(0, 3)).toEqual([
    'Compra, R$ 7.200,00 para Moinho e Fornos.',
    '• R$ 1.200,00 para Moinho.',
    '• R$ 6.000,00 para Fornos.',
  ]);
});

test('what a company card pays needs as many signatures as what its account pays', () => {
  const { bank } = sandbox;
  const { users, cards } = aurora;
  const buyOven = () => bank.charge({ card: cards[0], amount: 600_000, description: 'Forno & Cia' });
  expect(() => bank.actAs(users[0], buyOven)).toThrow('Falta a assinatura');
  bank.actAs(users[0], () => bank.signedByTwo(buyOven));
  // At least, since the card may already have been used before.
  expect(usedOf(cards[0])).toBeGreaterThanOrEqual(600_000);
});

test('a company only divides an invoice into instalments if both users sign that', async () => {
  const { bank, logIn } = sandbox;
  const [card] = aurora.cards;
  // Otherwise the invoice would be debited by itself and nothing would be left to divide.
  card.isDebitedAutomatically = false;
  bank.charge({ card, amount: 640_000, description: 'Forno' });
  // Goes beyond the month of the purchase, because an invoice that is still open is no candidate
  // here.
  bank.clock.advance(32);
  const { due } = invoicesOf(card, bank.clock.now()).find(({ state, total }) => state !== 'ABERTA' && total > 640_000) as Invoice;
  const numeroContaCartao = Number(card.id);
  const { listaTabelaProposta: [plan] = [] } = await requestInstallmentProposals({ numeroContaCartao });
  const divide = () =>
    requestInvoiceInstallment({
      ...plan,
      ...{ numeroContaCartao, numeroSequencialFaturaContaCartao: Number(DateUtil.format(due, 'YYYYMM')) },
      entradaValidacaoSenha6: { senha: `vsk:${btoa('112233')}`, agencia: 1234, numeroPlastico: '' },
    });
  await expect(divide()).rejects.toThrow('Falta a assinatura');
  const [order] = aurora.unsigned;
  expect(describeOrder(order)).toMatch(/^Parcelamento de fatura, R\$ [\d.,]+ para Kovara Empresa, em \d+x/);
  await logIn('aurora', 2);
  await confirmPendencie({ numeroSequencialOperacaoPendente: order.number }, '11223344');
  // The plan becomes a new purchase on the same card, at the amount that both users have signed.
  expect(card.purchases.at(-1)).toMatchObject({ description: 'Parcelamento de fatura', amount: order.amount });
});

test('several investments in one order wait together, and each is made once', () => {
  const { bank } = sandbox;
  const [account] = aurora.accounts;
  // Makes sure that the account can pay both investments, R$ 10.000,00 together.
  bank.move({ to: account, amount: 1_000_000, description: 'Depósito' });
  const before = account.balance;
  // The first one is within the limit of one user, the second isn't. Neither may be made before
  // both can be.
  const purchases = [400_000, 600_000].map((amount, place) => ({ product: investing.PRODUCTS[place], amount }));
  const invest = () => applyAll(bank, account, purchases);
  expect(() => bank.actAs(aurora.users[0], invest)).toThrow('Falta a assinatura');
  expect(account.balance).toBe(before);
  bank.actAs(aurora.users[0], () => bank.signedByTwo(invest));
  expect(account.balance).toBe(before - 1_000_000);
});

test('an order without a number of its own also waits only once, however often it is given', async () => {
  const order = { valores: [6_000], loja: 'Forno & Cia' };
  await expect(buy(order)).rejects.toMatchObject({ codigoMensagem: AWAITS_COLLEAGUE });
  // The shop gives no reference, so the bank has to recognise the order by its contents.
  await expect(buy(order)).rejects.toThrow('já espera outra assinatura');
  // Another receiver makes it another order, which waits beside the first one although the amount
  // is equal.
  await expect(buy({ ...order, loja: 'Outra loja' })).rejects.toMatchObject({ codigoMensagem: AWAITS_COLLEAGUE });
  const before = aurora.accounts[0].balance;
  await sandbox.logIn('aurora', 2);
  await buy(order);
  expect(aurora.accounts[0].balance).toBe(before - 600_000);
  // What remains is the order for the other shop.
  expect(aurora.unsigned.filter(({ amount }) => amount === 600_000)).toHaveLength(1);
});

test('if only the second of several debits needs another signature, all of them wait together', async () => {
  const [account] = aurora.accounts;
  const before = [account.balance, account.entries.length];
  // R$ 3.000,00 alone would pass, but with R$ 2.500,00 the sum is 5.500 and exceeds the limit. The
  // first debit is then undone, and the third one joins the same order.
  await expect(buy({ valores: [3_000, 2_500, 1_000], loja: 'Moinho' })).rejects.toMatchObject({
    codigoMensagem: AWAITS_COLLEAGUE,
  });
  expect([account.balance, account.entries.length]).toEqual(before);
  // 300_000 + 250_000 + 100_000, signed as one amount.
  sign(650_000);
  // They are signed together but still appear as three entries.
  expect([account.balance, account.entries.length]).toEqual([before[0] - 650_000, before[1] + 3]);
});

test('one user may not spend more by several debits in one request than by a single one', () => {
  const { bank } = sandbox;
  const { accounts, users } = aurora;
  const [from] = accounts;
  const spend = (amount: number) => bank.move({ from, amount, description: 'Compra' });
  const spendTwice = (amount: number) => () => [amount, amount].map(spend);
  // Twice 250_000 is exactly R$ 5.000,00, which one user may still spend.
  bank.actAs(users[0], spendTwice(250_000));
  // A part has been done, so it can't wait. Only requests can be undone, so whatever else makes several debits checks the sum first.
  expect(() => bank.actAs(users[0], spendTwice(300_000))).toThrow('Check their sum');
  const date = (days: number) => shift(bank.clock.now(), days, 'd');
  // Scheduled debits on different days are not added up, so two of 300_000 pass although their sum
  // is above the limit.
  const plan = { from, amount: 300_000, description: 'Mensalidade' };
  bank.actAs(users[0], () => [30, 60].map((days) => bank.schedule({ ...plan, date: date(days) })));
});

test('an order ends as soon as it is no longer possible, whoever has changed that, and the whole company learns why', async () => {
  const { bank, phone } = sandbox;
  const slip = await payMill();
  const [invoice, instalment] = services.map(([, prepare]) => prepare());
  await Promise.allSettled([invoice.order(), instalment.order()]);
  const amounts = [742_000, invoice.amount, instalment.amount];
  // Keeps the order of `amounts`, so the results can be compared directly.
  const waiting = () => amounts.filter((amount) => aurora.unsigned.some((order) => order.amount === amount));
  expect(waiting()).toEqual(amounts);

  // The loan that was prepared last, whose fourth instalment the waiting order would pay.
  const [loan] = aurora.loans.slice(-1);
  const { due, card } = invoicesOf(aurora.cards[0], bank.clock.now()).find(({ total }) => total >= invoice.amount) as Invoice;
  // Another customer pays the bill, but only tomorrow. Until then it may still fail, so the order
  // goes on waiting.
  bank.slips.pay({ slip, from: { account: bank.customers.marina.accounts[0] }, date: shift(bank.clock.now(), 1, 'd') });
  // Without an amount this pays the invoice in full, which leaves the waiting order nothing to
  // pay.
  bank.payInvoice({ card, due });
  bank.repay({ loan, numbers: [4] });
  await buy({ valores: [1], loja: 'Banca' });
  expect(waiting()).toEqual([742_000]); // it is only scheduled
  // Now the bill can't be paid by anyone, so the last of the three orders ends too.
  slip.cancel();
  const messages: { titulo: string; mensagem: string; chavePJ?: string }[] = JSON.parse(
    await phone.KovRNNotificationManager.getMessages(),
  );
  expect(waiting()).toEqual([]);
  const told = messages.filter(({ titulo }) => titulo === 'Uma pendência foi excluída');
  for (const { key } of aurora.users) {
    // Cuts off everything up to the last `para`, so that only receiver and reason are compared.
    // Both users get the same three messages, in the order in which the orders ended.
    expect(told.filter(({ chavePJ }) => chavePJ === key).map(({ mensagem }) => mensagem.replace(/^.*para /, ''))).toEqual([
      'Moinho Serra Alta. Este boleto foi cancelado. Esta ordem não vale mais.',
      'Kovara Empresa. Esta fatura já foi paga. Esta ordem não vale mais.',
      'Kovara. Parcela já paga. Esta ordem não vale mais.',
    ]);
  }
});

test('what turns out later to need another signature waits for it too', () => {
  const { bank } = sandbox;
  const [account] = aurora.accounts;
  const pay = () => bank.move({ from: account, amount: 600_000, description: 'Compra' });
  // Nothing is checked yet when this is planned. The limit is only exceeded an hour later, when no
  // request is there that could report an error.
  bank.actAs(aurora.users[0], () => bank.clock.at(shift(bank.clock.now(), 1, 'h'), pay));
  bank.clock.advance(1);
  // The bank still knows who planned it and counts that as the first signature.
  expect(aurora.unsigned).toContainEqual(expect.objectContaining({ amount: 600_000, signedBy: aurora.users[0] }));
  const before = account.balance;
  sign(600_000);
  expect(account.balance).toBe(before - 600_000);
});

test('a bill whose payment the company has deleted is not scheduled again by its own rule', async () => {
  const { clock, slips } = sandbox.bank;
  const deleteOrder = () => callOffOrder(clock, aurora, aurora.unsigned[0]);
  const slip = await payMill();
  deleteOrder();
  // Remembers who called the bill off, so that the company's automatic rule leaves it alone.
  expect(slip.calledOffBy).toBe(aurora);
  // Reset, to test the second way on the same slip.
  slip.calledOffBy = undefined;
  // The slip is also called off if the bank has kept the whole request, for example because several bills are paid at once.
  sandbox.bank.actAs(aurora.users[0], () =>
    clock.at(clock.now(), () => slips.pay({ slip, from: { account: aurora.accounts[0] } })),
  );
  // Runs the payment that was planned for now, which then waits for a signature.
  clock.catchUp();
  deleteOrder();
  // The bill remains open, since calling off the payment doesn't cancel the bill itself.
  expect([slip.calledOffBy, slip.state]).toEqual([aurora, 'open']);
});

test('whoever signs a bill reads until when that is possible: after its due date it costs more', async () => {
  const slip = await payMill();
  const [{ number: numeroSequencialOperacaoPendente }] = aurora.unsigned;
  // The bill is due on a holiday, so the day after costs the same.
  const last = onBankingDay(slip.due as Date);
  // The text has to name the last day at the unchanged price, moved to the next banking day if the
  // bill falls due on a holiday.
  expect(await describePendencie({ numeroSequencialOperacaoPendente })).toContain(
    `até ${dayText(last)}, esta pendência é excluída`,
  );
  // On the 21st day the order can still be read, and one day later it is gone. The two steps
  // together fix the exact limit.
  sandbox.bank.clock.advance(21);
  await describePendencie({ numeroSequencialOperacaoPendente });
  sandbox.bank.clock.advance(1);
  expect(() => sign(742_000)).toThrow('waits for a signature');
});

test('a bill that nobody signs for a month is no longer ordered', async () => {
  const slip = await payMill();
  sandbox.bank.clock.advance(31);
  expect(() => sign(742_000)).toThrow('waits for a signature');
  // The order isn't merely dropped: it is listed as ended without a signature, so the company can
  // find out what became of it.
  expect(endedOrdersOf(aurora)).toContainEqual(expect.objectContaining({ reference: slip.barCode, isSigned: false }));
});

test('one user can give the company more time for a loan that two have signed, and its instalments are still debited', () => {
  const { bank } = sandbox;
  const { accounts, users } = aurora;
  const line = { code: 1, name: 'Empréstimo' };
  const terms = { owner: aurora, account: accounts[0], line, amount: 1_200_000, count: 2, monthlyRate: 1 };
  // Lent with both signatures, because R$ 12.000,00 is more than one user may order.
  const loan = bank.actAs(users[1], () => bank.signedByTwo(() => bank.lend(terms)));
  // Needs only one user, although the loan is far above the limit: it moves no new money.
  bank.actAs(users[0], () => bank.prolong(loan, 1));
  bank.clock.advance(65);
  // The debits that follow run without anyone's signature. After 65 days the first instalment is
  // paid, while the extension keeps the second one open.
  expect(loan.instalments.map(({ paidOn }) => paidOn !== undefined)).toEqual([true, false]);
});

test('an order that nobody has signed yet needs two users if it is large', async () => {
  await requestCardAdvance({ numeroSolicitacaoLimiteEmpresarial: 48_211, valorLimiteSolicitado: 20_000 });
  const [order] = aurora.unsigned;
  // Confirmed by the user who is logged in, the first one. As nobody had signed before, this is
  // the first signature and not the missing second one.
  await confirmPendencie({ numeroSequencialOperacaoPendente: order.number }, '11223344');
  expect(aurora.unsigned).toContain(order);
  const [first, second] = aurora.users;
  // The order has left the first user's list and waits only for the other one.
  expect([first, second].map((user) => unsignedFor(aurora, user).includes(order))).toEqual([false, true]);
});

test('a card limit that a colleague has refused is not asked for again with the next one', async () => {
  const { bank } = sandbox;
  const numeroSolicitacaoLimiteEmpresarial = 48_211;
  const [{ holder, limit }] = aurora.cards;
  // Asks the app's service anew each time, so the last check sees what is offered after the
  // refusal.
  const load = async () => {
    const codigoClientePortadorCartao = Number(holder.mci);
    const found = await CompanyCardLimitService.showCardHolders({
      numeroSolicitacaoLimiteEmpresarial,
      codigoClientePortadorCartao,
    });
    return found.listaCartoes ?? [];
  };
  const [wish] = await load();
  const asked = { numeroSolicitacaoLimiteEmpresarial, valorLimitePortador: 40_000, valorLimiteContaCartao: '40.000,00' };
  // Notes the wish for this holder, and the request below turns it into an order to be signed.
  await CompanyCardLimitService.changeAccountCardAsync({ ...wish, ...asked });
  await requestCardAdvance({ numeroSolicitacaoLimiteEmpresarial, valorLimiteSolicitado: 40_000 });
  callOffOrder(bank.clock, aurora, aurora.unsigned[0]);
  // The form has to show the limit that is in force again, not the refused R$ 40.000,00.
  expect((await load())[0].valorLimiteContaCartao).toBe(formatCents(limit));
});

test('a limit is still for the same card if that was replaced before the second signature', async () => {
  const { bank } = sandbox;
  const { cards, users } = aurora;
  const [card] = cards;
  const asked = { numeroSolicitacaoLimiteEmpresarial: 48_211 };
  const person = { ...asked, codigoClientePortadorCartao: Number(card.holder.mci) };
  const [wish] = (await CompanyCardLimitService.showCardHolders(person)).listaCartoes ?? [];
  const wanted = { valorLimitePortador: 40_000, valorLimiteContaCartao: '40.000,00' };
  await CompanyCardLimitService.changeAccountCardAsync({ ...wish, ...asked, ...wanted });
  await requestCardAdvance({ ...asked, valorLimiteSolicitado: 40_000 });
  const [order] = aurora.unsigned;
  // Signed at the bank directly, since the order has no signature yet and needs both users.
  bank.signOrder(aurora, order, users[0]);
  // Stands for a replaced card: the number printed on it changes between the signatures, while the
  // entry in the bank stays the same.
  card.ending = '5150';
  bank.signOrder(aurora, order, users[1]);
  // If the order looked for the old ending, it would miss the card or create another one. The new
  // limit is R$ 40.000,00, in cents.
  expect([cards.length, card.limit]).toEqual([1, 4_000_000]);
});

test('from the first signature on, a contract whose price is only valid today does not wait any longer', () => {
  const { bank } = sandbox;
  const since = bank.clock.now();
  const contract = { title: 'Contratação de crédito', amount: 1_500_000, receiver: 'Capital de giro', isForToday: true };
  // `carryOut` does nothing, as only the waiting is tested. The order is left without any
  // signature, not even that of the user who asked for it.
  const order = leaveUnsigned(aurora, { ...contract, since, carryOut: () => {} });
  bank.clock.advance(20);
  // `isForToday` doesn't count yet: before the first signature no price has been agreed to, so
  // even 20 days change nothing.
  expect(aurora.unsigned).toContain(order);
  bank.signOrder(aurora, order, aurora.users[0]);
  // The price was valid on the day of the first signature, so one day is enough to end the order.
  bank.clock.advance(1);
  expect(aurora.unsigned).not.toContain(order);
  expect(() => bank.signOrder(aurora, order, aurora.users[1])).toThrow('não existe mais');
});
