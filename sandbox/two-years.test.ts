/*
 * Takes a sandbox bank through two simulated years and checks what is left in its books. The setup
 * starts a card, a slip, two transfer series, a payment abroad and an inspection of vehicles, then
 * moves the clock in steps, noting before each one what the accounts have scheduled. The tests
 * share that bank, the card and the notes, and their order matters: one of them cancels the
 * endless series and moves the clock another 400 days, so the test before it must still find the
 * series, and those after it see the later date.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { requestBillet } from '@/cards/invoices/payment/operations';
import { hireCreditCard } from '@/cards/request/operations';
import { Money } from '@/core/text';
import { concludeTechnicalService, listPhotos, listStateGroups, sendPhoto, serviceOf } from '@/credit/inspection/operations';
import { proposalsOf } from '@/credit/real-estate/register/sandbox';
import { toReais } from '@/international/exchange/conversion';
import { SALE_ABROAD } from '@/international/exchange/send/dossier';
import { confirmarDossieVenda, gravaDossieRequest } from '@/international/exchange/send/operations';
import { issueBill } from '@/payments/checkout/receiver/slips/operations';
import { makeTransfer, validateTransfer, type WireTransfer } from '@/payments/transfers/operations';
import {
  type Account,
  accountName,
  type Card,
  type Customer,
  dayText,
  type Entry,
  INTEREST_ABROAD,
  invoicesOf,
  ofAllHolders,
  startSandbox,
  wireDay,
} from '@/sandbox';
import { audit } from './bank/audit';

// What the sample customers have begun with each of these products goes on for two years.

const SECRET = { senha: `vsk:${btoa('112233')}` };
const DAY = 86_400_000;
/**
 * Days per step of the clock. Plans are noted only between steps, so a movement that is both
 * planned and made within one step would count as unannounced.
 */
const STEP = 14;
/**
 * Months count from zero, so this is noon on 12 January 2027, local time.
 */
const START = new Date(2027, 0, 12, 12);

/**
 * Assigned in beforeAll. The helpers below read it when they are called, so none of them may run
 * while the file is still loading.
 */
let sandbox: ReturnType<typeof startSandbox>;
const everybody = () => Object.values(sandbox.bank.customers);
const accounts = () => everybody().flatMap((customer) => customer.accounts);
const inDays = (days: number) => new Date(sandbox.bank.clock.now().getTime() + days * DAY);

/** What the customers could see among their future entries before it happened, or those who sent them the money. */
const announced = new Set<string>();
/**
 * The amount is signed from the account's point of view, and toDateString drops the time, so a
 * plan and its entry match if they fall on the same day. Two equal movements of an account on one
 * day share a key.
 */
const keyOf = ({ number }: Account, date: Date, amount: number) => `${number} ${date.toDateString()} ${amount}`;
let card: Card;

async function useCards() {
  const marina = await sandbox.logIn('marina');
  const wish = { codigoModalidade: 701, codigoSubModalidade: 1, cardType: 'P', diaVencimento: 15, codigoBeneficio: 1 };
  const address = { numeroSequencialEndereco: 1, indicadorFaturaPorEmail: 'N' };
  const { numeroContaCartao } = await hireCreditCard({ ...wish, ...address, ...SECRET });
  // The operation returns the number of the new card, while the bank's own object holds it as
  // text. The object itself is kept, since the card test later reads its purchases and payments.
  card = marina.cards.find(({ id }) => id === String(numeroContaCartao)) as Card;
  // Set by hand, without going through the app. The automatic debit is what lets the invoices get
  // paid during the two years, as nobody else pays them.
  Object.assign(card, { awaitsRelease: false, isDebitedAutomatically: true });
  sandbox.bank.charge({ card, amount: 120_000, instalments: 12, description: 'Bicicletaria' });
}

/** Bento pays his overdue invoice with its slip. */
async function payInvoice() {
  const bento = await sandbox.logIn('bento');
  const { bank } = sandbox;
  const [account] = bento.accounts;
  const cards = bank.actAs(bento.users[0], () => bento.cards);
  const late = invoicesOf(cards[0], bank.clock.now()).find(({ state }) => state === 'VENCIDA');
  // Year and month as one number: an invoice due in December 2026 gives 2026 * 100 + 11 + 1 =
  // 202612. The 1 is there because getMonth starts at zero.
  const month = late ? late.due.getFullYear() * 100 + late.due.getMonth() + 1 : 0;
  const { linhaDigitavel } = await requestBillet({ numeroContaCartao: Number(cards[0].id), numeroSequencialFaturamento: month });
  bank.actAs(bento.users[0], () => bank.slips.pay({ slip: bank.slips.find(linhaDigitavel), from: { account } }));
}

/** The bakery issues a slip to Marina, who schedules its payment. */
async function bill() {
  const { bank } = sandbox;
  const { marina } = bank.customers;
  const covenant = { agencia: '1234-5', conta: '80321-0', carteira: 17, variacao: 35, convenio: 2_880_321 };
  await sandbox.logIn('aurora');
  const terms = { dataVencimentoTituloCobranca: wireDay(inDays(20)), valorOriginalTituloCobranca: 310 };
  await issueBill({ ...covenant, ...terms, documentoPagador: marina.mainHolder.document });
  // The slip just issued is the last in the bank's list. The expectation on its payer also fails
  // if there is no slip, so the condition below can't hide a missing one.
  const slip = bank.slips.all.at(-1);
  expect(slip?.payer).toBe(marina);
  if (slip) bank.slips.pay({ slip, from: { account: marina.accounts[0] }, date: slip.due });
}

/**
 * Validation returns the token that the transfer itself needs. The fields in often come last and
 * add how the transfer repeats. An amount typed as '71,00' is 7_100 in the account's entries. The
 * first transfer is due in two days.
 */
async function transfer(often: object, amount: string) {
  await sandbox.logIn('marina');
  const to = { bancoDestino: '999', agenciaDestino: '3021-X', contaDestino: '12009-X', tipoConta: 'contaCorrente' };
  const asked = { ...to, propriaContaDestino: false, valor: amount, data: dayText(inDays(2)), tipoContaOrigem: 'contaCorrente' };
  const { tokenTransacional = '' } = await validateTransfer({ ...asked, ...often } as WireTransfer);
  await makeTransfer({ tokenTransacional }, '11223344');
}

/**
 * Records the dossier first, then confirms it with the number that the first step returned.
 */
async function sendAbroad() {
  await sandbox.logIn('marina');
  const foreign = Money.foreign(Money.cents(100));
  const valorOperacao = Money.reais(toReais(Money.cents(100), { rate: 6.318, tax: 0.38 }));
  const { numeroIdentificadorDossieCambio = 0 } = await gravaDossieRequest({
    ...SALE_ABROAD,
    valorOperacao,
    valorOperacaoMoedaEstrangeira: foreign,
    codigoTipoMoedaOperacao: 978,
    codigoFatoOperacionalCambio: 37_004,
    codigoGrupoOperacionalCambio: 90,
    codigoTipoPagadorRecebedor: 1,
    codigoPaisDestino: 607,
    numeroContaBeneficiario: 'PT50000201231234567890154',
    textoComplemento: JSON.stringify({ TLA: { nmBnfc: 'Lucas Duarte Alves' } }),
    codigoInterfaceCanal: 1,
  });
  await confirmarDossieVenda({ numeroIdentificadorDossieCambio, valorTotalDebito: valorOperacao + 60 }, '11223344');
}

/** The bank returns one photo the first time. */
async function showVehicles() {
  await sandbox.logIn('marina');
  // Each round lists the operations again, sends every photo still asked for, concludes the
  // service and lets a day pass for the answer. The second round sends what was returned after the
  // first. Together they move the clock by two days.
  for (let round = 0; round < 2; round += 1) {
    const [operation] = ((await listStateGroups()).estados ?? []).flatMap(({ operacoes = [] }) => operacoes);
    const service = serviceOf(operation);
    for (const { chassi } of operation.itensFinanciados ?? []) {
      for (const photo of (await listPhotos({ ...service, chassi })).imagens ?? []) {
        const { numeroResultadoExecucaoFormulario, codigoTipoImagem } = photo;
        await sendPhoto({
          ...service,
          numeroResultadoExecucaoFormulario,
          codigoTipoImagem,
          alterarEstadoServicoTecnico: true,
          base64: 'Zm90bw==',
        });
      }
    }
    await concludeTechnicalService(service);
    sandbox.bank.clock.advance(1);
  }
}

/**
 * Reads the messages through a second sandbox started on the same bank, so it sees everything that
 * has happened there so far.
 */
const messages = async (): Promise<Record<string, string>[]> =>
  JSON.parse(await startSandbox({ bank: sandbox.bank }).phone.KovRNNotificationManager.getMessages());
let early: string[];

beforeAll(async () => {
  // Without fake timers, Vitest changes just the date here and real timers still run. It comes
  // before startSandbox because the tests count their days from START.
  vi.setSystemTime(START);
  sandbox = startSandbox();
  // Every account gets a large deposit in its own currency before anything is charged, so that a
  // lack of money doesn't stop two years of payments.
  for (const to of accounts()) sandbox.bank.move({ to, amount: 90_000_000, currency: to.currency, description: 'Depósito' });
  await useCards();
  await payInvoice();
  await bill();
  await transfer({ periodicidade: 2, quantidade: 10 }, '71,00');
  await transfer({ periodicidade: 1, quantidade: 0 }, '72,00');
  const { scheduled } = sandbox.bank.customers.marina.accounts[0];
  // Cancels the third transfer of each series. This has to come before showVehicles, which moves
  // the clock past the first one and could shift the places in the list.
  for (const series of [7_100, 7_200]) scheduled.filter(({ amount }) => amount === series)[2].cancel();
  await sendAbroad();
  await showVehicles();
  // Titles of the messages about the inspection, read before the two years pass. The last check of
  // messages compares them.
  early = (await messages()).map(({ titulo }) => titulo);
  // Runs for passed = 0, 14 and so on to 728, which is 53 steps or 742 days. With the two days of
  // showVehicles, the clock ends 744 days after START, on 25 January 2029.
  for (let passed = 0; passed < 731; passed += STEP) {
    for (const account of accounts()) {
      for (const { from, to, date, amount } of account.scheduled) {
        // One plan can touch two accounts: it is noted as money out for the sender and as money in
        // for the receiver. That covers a receiver whose own list doesn't show the transfer.
        if (from) announced.add(keyOf(from, date, -amount));
        if (to) announced.add(keyOf(to, date, amount));
      }
    }
    sandbox.bank.clock.advance(STEP);
  }
});
afterAll(() => void vi.useRealTimers());

const since = (entries: Entry[], day: Date) => entries.filter(({ date }) => date > day);

// The audit returns a list of discrepancies, so an empty one means that the books agree.
test('the books agree', () => expect(audit(sandbox.bank)).toEqual([]));

test('nothing enters or leaves an account unless it was announced, an invoice, a salary, interest, a prize or a refund', () => {
  // Leaves out the first three days. The deposits fall in them, and so do the first transfers,
  // which come due while showVehicles moves the clock, before any plan has been noted.
  const begun = new Date(START.getTime() + 3 * DAY);
  for (const account of accounts()) {
    // Written like an account entry: a card payment of 500 becomes -500 next to the card's id,
    // which the entry carries as its reference.
    const paid = ofAllHolders(account.owner, ({ cards }) => cards).flatMap(({ id, payments }) =>
      payments.map(({ date, amount }) => `${id} ${date} ${-amount}`),
    );
    const paydays = ofAllHolders(account.owner, ({ employee }) => employee?.payrolls ?? []).map(({ paidOn }) => String(paidOn));
    const refunds = sandbox.bank.pastPix.filter(({ refundOf }) => refundOf).map(({ endToEndId }) => endToEndId);
    // Also accepts money that mirrors an earlier movement: +500 is a refund if the same account
    // has -500 with the same reference.
    const isRefund = ({ amount, reference = '', description }: Entry) =>
      description === 'Desbloqueio de Pix contestado' ||
      refunds.includes(reference) ||
      (amount > 0 && account.entries.some((each) => each.reference === reference && each.amount === -amount));
    const sudden = since(account.entries, begun).filter((entry) => {
      const { date, amount, reference } = entry;
      return (
        !isRefund(entry) &&
        !['Rendimento da poupança', 'Prêmio de capitalização', INTEREST_ABROAD].includes(entry.description) &&
        !announced.has(keyOf(account, date, amount)) &&
        !paid.includes(`${reference} ${date} ${amount}`) &&
        !paydays.includes(String(date))
      );
    });
    expect(sudden).toEqual([]);
  }
});

test('a scheduled transfer is only known to who sends it', () => {
  const { marina, otavio } = sandbox.bank.customers;
  const [from, to] = [marina.accounts[0], otavio.accounts[0]];
  // Compares the account objects themselves, not their numbers. The endless series keeps at least
  // one such plan pending here.
  const isComing = ({ scheduled }: Account) => scheduled.some((plan) => plan.from === from && plan.to === to);
  expect([isComing(from), isComing(to)]).toEqual([true, false]);
});

test('each transfer of a series is made once, except for the one that was cancelled, and a series without an end goes on', () => {
  const [account] = sandbox.bank.customers.marina.accounts;
  const made = (amount: number) => account.entries.filter((entry) => entry.amount === -amount).length;
  // The first series has ten transfers less the cancelled one. The second, at one a month from 14
  // January 2027, reaches 25 by 25 January 2029, less the cancelled one.
  expect([made(7_100), made(7_200)]).toEqual([9, 24]);
  expect(account.scheduled.filter(({ amount }) => amount === 7_100)).toEqual([]);
  // Once all that is pending is cancelled, another 400 days must add nothing, so the count stays
  // at 24.
  for (const plan of account.scheduled.filter(({ amount }) => amount === 7_200)) plan.cancel();
  sandbox.bank.clock.advance(400);
  expect(made(7_200)).toBe(24);
});

test('a card costs what its contract says, and each invoice is debited once', () => {
  const charged = card.purchases.filter(({ description }) => description === 'Anuidade');
  // Comparing sets checks two things: that the fee was charged at all and that its amount never
  // changed.
  expect(new Set(charged.map(({ amount }) => amount))).toEqual(new Set([2_490]));
  const due = invoicesOf(card, sandbox.bank.clock.now()).filter(({ state }) => state !== 'ABERTA' && state !== 'FECHADA');
  // The current fee may not have reached a due invoice yet, so one more fee than invoices is
  // allowed, but not two.
  expect(charged.length - due.length).toBeLessThan(2);
  expect(due.map(({ state, total, paid }) => [state, total - paid])).toEqual(due.map(() => ['PAGA', 0]));
  const debits = card.owner.accounts[0].entries.filter(({ reference }) => reference === card.id);
  // Compares the amounts in order, so a debit made twice, left out or of another value fails.
  expect(debits.map(({ amount }) => -amount)).toEqual(card.payments.map(({ amount }) => amount));
});

test('every movement has its message, and every message about money its movement', async () => {
  expect(early).toEqual(expect.arrayContaining(['Envie uma foto de novo', 'Vistoria aprovada']));
  // Without the number and place of whoever gets it.
  const codes = (await messages()).flatMap(({ codigoDoPush }) => /^(L.*)-\d+-1$/.exec(codigoDoPush)?.[1] ?? []);
  // Takes all accounts of a customer whose first account is in reais, and none of the others.
  const inReais = everybody().flatMap(({ accounts: [main, ...others] }) => (main?.currency === 'BRL' ? [main, ...others] : []));
  // Looks back 45 days from the bank's present date, which the earlier test has moved on. The
  // check below goes the other way and accepts entries of any age.
  const wanted = inReais.flatMap(({ number, entries }) => since(entries, inDays(-45)).map(({ id }) => `L${id}-${number}`));
  expect(codes).toEqual(expect.arrayContaining(wanted));
  const moved = new Set(inReais.flatMap(({ entries }) => entries.map(({ id }) => `L${id}`)));
  // Keeps what precedes the first hyphen: 'L57-12009-X' gives 'L57'. An account number may contain
  // hyphens, but an entry's id must not.
  expect(codes.filter((code) => !moved.has(code.split('-')[0]))).toEqual([]);
});

test('nothing belongs to two customers', () => {
  const personal = ({ otherAccounts, cards, loans, homes, fund, quotas }: Customer) => [
    ...otherAccounts.map(({ bank, number }) => `${bank?.name} ${number}`),
    ...cards.flatMap((each) => [each, ...each.extras]).map(({ number }) => number),
    ...[...loans, ...homes].map(({ contract }) => contract),
    ...fund.map(({ code }) => code),
    ...quotas.map(({ group, number }) => `${group}/${number}`),
  ];
  const owned = everybody().flatMap((customer) => [
    ...customer.accounts.map((account) => `${account.branch} ${accountName(account)}`),
    ...proposalsOf(customer).map(({ number }) => `proposal ${number}`),
    ...ofAllHolders(customer, personal),
  ]);
  // indexOf finds the first occurrence, so a repeated value is listed at its later places: in a,
  // b, a the last one has place 2 but index 0.
  expect(owned.filter((each, place) => owned.indexOf(each) !== place)).toEqual([]);
});
