/*
 * Checks what the app asks the bank, and in which order, between recognising a key or code and
 * having a payment that is ready to sign. The common path is that start opens a sandbox with
 * chosen pilots and answers, consultIdentifier makes a draft and consult prepares it; then the
 * recorded requests or the returned draft are compared. A test that needs a certain bundle calls
 * beginIn before start. The bank's answers are in reais, the drafts in centavos.
 */
import { expect, it, test, vi } from 'vitest';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { Money, OWN_BANK } from '@/core/text';
import { KovUser } from '@/core/user';
import { ACCOUNT_KINDS } from '@/journeys/bank-account';
import { RepetitionFrequency } from '@/journeys/series/series';
import { bankDay } from '@/journeys/source/bankDay';
import { standBefore, without } from '@/journeys/testing';
import { answer, refuse, startSandbox, usableOf } from '@/sandbox';
import { chargeOfCode } from '../charges/record/sandbox';
import { listClientKeys } from '../keys/operations';
import { paymentReceipt } from '../receipt/receipts';
import { sampleCodes } from '../scan/sandbox';
import { payments } from '../shared/sandbox';
import { PersonType, TYPE_QRCODE } from '../shared/tables';
import { beginIn } from '../shared/testing';
import { decide, newPayment, type PixDraft } from './draft';
import { draftOfParameters } from './parameters/draftOfParameters';
import { AFTER_REFUSAL } from './pay';
import { consultIdentifier } from './payee/consultIdentifier';
import { findAgain, OwnerChanged } from './payee/known/findAgain';
import { payeeOfRecent } from './payee/known/known';
import { directory, fetchPaymentRequestInfoV3, listRecentPayees } from './payee/operations';
import { prepare } from './value/prepare';

const source = { kind: 'saldoDisponivel', name: 'Conta corrente' } as const;
const KEY = 'paulo@exemplo.com.br';

/**
 * Pilots are added before logIn, while the spy is set after it, so the requests of the login are
 * not recorded. sent and paths read the spy when they are called and therefore show the requests
 * made up to that moment. paths also drops the first '/bacen', so 'v1/bacen/x' becomes 'v1/x'.
 */
async function start(pilots: string[] = [], answers: ReturnType<typeof answer>[] = []) {
  const { bank, logIn } = startSandbox({ answers });
  bank.customers.marina.pilots.push(...pilots);
  await logIn('marina');
  const handle = vi.spyOn(bank, 'handle');
  const sent = () =>
    handle.mock.calls.map(([{ url, text }]) => ({ path: url.split('/api/')[1], body: JSON.parse(text || '{}') }));
  return { bank, sent, paths: () => sent().map(({ path }) => path.replace('/bacen', '')) };
}
/**
 * Makes the customer's choices, R$ 50,00 from the current account on the given day, and then lets
 * prepare ask the bank.
 */
const consult = (draft: PixDraft, date = bankDay()) => prepare(decide(draft, { amount: Money.cents(50), source, date }));

const LOOK_UP = 'consultaDadosBancariosRecebedorBacen';
const BY_KEY = 'v2/pagaTransferenciaPixBacenDict/consulta';
const OLDER = 'pagaTransferenciaPIX/consulta';
/** Contains the payer's document. */
const OWN_KEYS = listClientKeys.path.split('/api/')[1];

// A row holds the bundle, its pilots, the days until the payment and the requests expected in
// order. In these rows a Pix for today needs no separate request for an identifier, while one in
// three days makes it after the look-up and before the last consultation.
test.each<[string, string[], number, string[]]>([
  [BUNDLES.PIX, [], 0, [`v1/${LOOK_UP}`, BY_KEY]],
  [BUNDLES.PIX, ['PIX_DICT_ESTATISTICA'], 0, [`v2/${LOOK_UP}`, BY_KEY]],
  [BUNDLES.PIX, [], 3, [`v1/${LOOK_UP}`, OWN_KEYS, 'v1/geraIdPixAgendamento', BY_KEY]],
  [BUNDLES.SEGUROS, ['PIX_END_TO_END', 'PIX_QUERY_BACEN_TELEMETRIA'], 3, [`v2/${LOOK_UP}`, 'v2/geraIdPix', `v2/${OLDER}`]],
  [
    BASE_BUNDLE,
    ['PIX_END_TO_END', 'PIX_DICT_ESTATISTICA'],
    3,
    [`v1/${LOOK_UP}`, OWN_KEYS, 'v1/geraIdPixAgendamento', `v1/${OLDER}`],
  ],
  [BASE_BUNDLE, ['PIX_CONSULTA_DICT', 'PIX_SAQUE'], 0, [`v2/${LOOK_UP}`, `v2/${OLDER}`]],
])(
  'started in %s with the pilots %j, a Pix in %i days gets its identifier before the recipient is looked up',
  async (bundle, pilots, days, asked) => {
    beginIn(bundle);
    const { sent, paths } = await start(pilots);
    const date = bankDay(days);
    const ready = await consult(await consultIdentifier(KEY, 'KEY'), date);
    expect(paths()).toEqual(asked);
    // An E and 31 more characters, 32 in all.
    expect(ready.consult?.endToEndId).toMatch(/^E\w{31}$/);
    // The last request has to carry the identifier that the draft already has, with the
    // recipient's token, and must not ask for a new one.
    expect(sent().at(-1)?.body).toMatchObject({
      endToEndPix: ready.consult?.endToEndId,
      gerarNovoIdentificadorPagamento: false,
      tokenPgr: ready.payee.token,
    });
    // For a later day, the request before the last is the one that gets the identifier, and it has
    // to name the chosen day. With 0 days there is no such request to check.
    if (days) expect(sent().at(-2)?.body.dataAgendamento).toBe(DateUtil.format(date, 'YYYY-MM-DD'));
  },
);

it("schedules a Pix for customers whose keys don't tell their document", async () => {
  const { sent } = await start([], [answer(listClientKeys, () => ({}))]);
  await consult(await consultIdentifier(KEY, 'KEY'), bankDay(3));
  // The keys were answered without a document, so the payer's number has to come from somewhere
  // else.
  expect(sent().find(({ path }) => path.endsWith('geraIdPixAgendamento'))?.body.cpfCnpjPagador).toBeGreaterThan(0);
});

it('schedules a Pix for the second holder of an account even if the keys fail', async () => {
  await start([], [answer(listClientKeys, () => Promise.reject(refuse(503, '')))]);
  // Set after start, because the numbers belong to the user who is signed in by then.
  Object.assign(KovUser.numbers, { holder: 2 });
  const ready = await consult(await consultIdentifier(KEY, 'KEY'), bankDay(3));
  expect(ready.consult?.endToEndId).toMatch(/^E/);
});

it("doesn't accept a key returned by the directory as an identifier", async () => {
  // The directory can put an identifier or a key into identificadorBacen. This value is the typed
  // phone number without its plus sign. If it were taken for an identifier, the request to
  // v1/geraIdPix expected below would not be made.
  const echo = answer(directory.main, () => ({ identificadorBacen: '5561988123344', nomeTitular: 'PAULO', tokenPgr: 't' }));
  const { paths } = await start([], [echo]);
  await consult(await consultIdentifier('+5561988123344', 'KEY'));
  expect(paths()).toContain('v1/geraIdPix');
});

it('asks for a new identifier after a refusal', async () => {
  const { sent } = await start();
  // AFTER_REFUSAL is spread last, so its fields replace those of the fresh draft.
  await consult({ ...(await consultIdentifier(KEY, 'KEY')), ...AFTER_REFUSAL });
  expect(sent().at(-1)?.body.gerarNovoIdentificadorPagamento).toBe(true);
});

/**
 * Has the form of an identifier, an E and 31 more characters, so it has to end up in endToEndId,
 * while KEY in the same field stays a key.
 */
const RESERVED = 'E9999999920261229164512345678901';

// Rows pair fields from the bank with the draft they have to give. 42.9 becomes 4290, also when it
// comes as text, and a valorFim of 0 does not replace it. For a purchase with change, 35.5 and 20
// in cash make 5550. For a withdrawal, 0 and 50 make 5000, all of it cash.
test.each([
  [
    { valorOriginal: 42.9, valorFim: 0 },
    { amount: 4290, code: { canChangeAmount: false } },
  ],
  [{ valorOriginal: '42.90' as never, valorFim: '0.00' as never }, { amount: 4290 }],
  [
    { tipoOperacao: 'REQUEST_CHANGE_QR_CODE', valorOriginal: 35.5, valorSaqueTroco: 20 },
    { amount: 5550, withdrawal: 2000 },
  ],
  [
    { tipoOperacao: 'REQUEST_WITHDRAWAL_QR_CODE', valorOriginal: 0, valorSaqueTroco: 50 },
    { amount: 5000, withdrawal: 5000 },
  ],
  [{ identificadorBacen: RESERVED }, { endToEndId: RESERVED, payee: { name: 'Feira', key: undefined } }],
  [{ identificadorBacen: KEY }, { endToEndId: undefined, payee: { key: KEY } }],
] as const)('understands the content of a code if the bank answers %j', async (content, expected) => {
  const decoded = answer(fetchPaymentRequestInfoV3, () => ({
    nomeTitular: 'FEIRA',
    tipoQrcode: TYPE_QRCODE.DYNAMIC,
    ...content,
  }));
  await start([], [decoded]);
  expect(await consultIdentifier(sampleCodes.charge, 'READ_QRCODE')).toMatchObject(expected);
});

it('sends the savings account that the customer has confirmed', async () => {
  const { sent } = await start();
  // A savings account is picked by its variation, which has to survive findAgain and reach the
  // bank together with the new token.
  const [recent] = (await listRecentPayees({ quantidadeLancamento: 5 })).filter(({ variacaoPoupanca }) => variacaoPoupanca);
  const { payee } = await findAgain(payeeOfRecent(recent));
  await consult(newPayment(payee, 'RECENTS', bankDay()));
  expect(payee.token).toBeDefined();
  expect(sent().at(-1)?.body).toMatchObject({ conta: '40551-0', tipoConta: '2', variacaoPoupanca: '51', tokenPgr: payee.token });
});

it('finds savings without their variation, and not the current account with the same number', async () => {
  const { bank } = await start();
  const found = [];
  // Both rounds use the same branch and number and differ just in the type, so a search by number
  // alone would give the same account twice. The last stored payment is the one just consulted.
  for (const type of [ACCOUNT_KINDS.contaCorrente, ACCOUNT_KINDS.poupanca]) {
    const payee = { name: 'Bento Siqueira Lima', person: PersonType.NATURAL_PERSON, ispb: OWN_BANK.ispb };
    const account = { branch: '1234', number: '33108-2', type };
    await consult(newPayment({ ...payee, account }, 'MANUAL', bankDay()));
    found.push([...payments(bank).values()].at(-1)?.payee.account);
  }
  expect(found).toEqual(bank.customers.bento.accounts.slice(0, 2));
});

it('names the part that the overdraft pays of this Pix, not what the account owes already or can never pay', async () => {
  const { bank } = await start(['PIX_BANK_LIMIT']);
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  marina.investments.length = 0;
  // Starts from the key again at each call, so the overdraft is worked out from the balance at
  // that moment.
  const overdraftFor = async () => (await consult(await consultIdentifier(KEY, 'KEY'))).consult?.overdraft;
  bank.move({ from: account, amount: account.balance - 2000, description: 'Saque' });
  // The account holds 2000 and the Pix takes 5000, so the overdraft pays 3000.
  expect(await overdraftFor()).toBe(3000);
  bank.move({ from: account, amount: 22_000, description: 'Saque' });
  // The balance is now -20000. The overdraft named is the 5000 of this Pix, not the 25000 that
  // would be owed in total.
  expect(await overdraftFor()).toBe(5000);
  bank.move({ from: account, amount: usableOf(account) - 4999, description: 'Saque' });
  // 4999 is all that can still be used, one centavo less than the Pix, so no overdraft is named
  // for it.
  expect(await overdraftFor()).toBe(0);
});

it('only pays a key from another area to the person shown there', async () => {
  await start();
  // The key stays the same and the document varies. It comes in full or masked with * or •, and
  // the digits that can be seen have to agree with the owner's.
  const named = (cpfCnpj: string) => consult(draftOfParameters({ name: 'Paulo', bacenIdentifier: KEY, cpfCnpj }));
  for (const own of ['304.482.917-89', '***.482.917-**']) expect((await named(own)).consult).toBeDefined();
  for (const other of ['529.982.247-25', '•••.982.247-••']) await expect(named(other)).rejects.toThrow(OwnerChanged);
});

test.each([
  [[], `v1/${OLDER}`],
  [['PIX_DICT_ESTATISTICA'], `v2/${OLDER}`],
])('with the pilots %j the bank is told about a series last, at %s', async (pilots, path) => {
  const { sent, paths } = await start(pilots);
  const repetition = { frequency: RepetitionFrequency.MONTHLY, count: 3 };
  await consult(decide(await consultIdentifier(KEY, 'KEY'), { repeats: true, repetition }));
  // slice(1) leaves out the look-up of the recipient. The payment by key is consulted first, and
  // the service that takes the series comes after it.
  expect(paths().slice(1)).toEqual([BY_KEY, path]);
  // The bank's code for every month is 1. With 2, it would pay every week.
  expect(sent()[2].body).toMatchObject({ dadosRecorrentePeriodicidade: 1, dadosRecorrentePrazo: 3 });
});

it('a charge with a due date gets a new identifier if the older services calculate its price', async () => {
  beginIn(BUNDLES.SEGUROS);
  await start();
  const decoded = await consultIdentifier(sampleCodes.dueLater, 'READ_QRCODE');
  expect(decoded.endToEndId).toBeDefined();
  // Reading the code already brings an identifier, but preparing the payment has to replace it
  // here.
  expect((await consult(decoded)).endToEndId).not.toBe(decoded.endToEndId);
});

test.each([
  [[], 'PAYMENT', 'v2/consultaQrcodeCompleto'],
  [['PIX_SAQUE', 'PIX_FIX_DECODIFICA'], 'REQUEST_CHANGE_QR_CODE', 'v3/consultaQrcodeCompleto'],
])('the base bundle reads codes according to its own pilots: %j', async (pilots, operation, pricing) => {
  beginIn(BASE_BUNDLE);
  const { paths } = await start(pilots);
  // The same code counts as a plain PAYMENT without the pilots and as a purchase with change when
  // they are on.
  expect((await consultIdentifier(sampleCodes.change, 'READ_QRCODE')).operation).toBe(operation);
  expect((await consult(await consultIdentifier(sampleCodes.dueLater, 'READ_QRCODE'))).amount).toBe(23_750);
  // findLast takes the latest request of this kind, the one that prices the second code.
  expect(paths().findLast((path) => path.endsWith('consultaQrcodeCompleto'))).toBe(pricing);
});

it('if a charge with a due date leaves the amount to the customer, they pay what they have typed', async () => {
  const { bank } = await start();
  const dueLater = chargeOfCode(bank, sampleCodes.dueLater);
  // consult enters R$ 50,00, but this charge fixes its amount, so the price for the day wins.
  expect((await consult(await consultIdentifier(sampleCodes.dueLater, 'READ_QRCODE'))).amount).toBe(23_750);
  // This changes the bank's own record, so the code is read again to bring the new rule into a
  // draft.
  Object.assign(dueLater ?? {}, { isAmountOpen: true });
  const decoded = await consultIdentifier(sampleCodes.dueLater, 'READ_QRCODE');
  expect((await consult(decoded)).amount).toBe(5000);
  // Untouched, the amount follows the date. On the last day, the discount is over.
  const onLastDay = await prepare(decide(decoded, { source, date: bankDay(10) }));
  // 23750 is 25000 less 5 %. Preparing another day must leave the decoded draft itself unchanged.
  expect([decoded.amount, onLastDay.amount]).toEqual([23_750, 25_000]);
});

it('a charge keeps its rules if the bank only answers with the price for another day', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const decoded = await consultIdentifier(sampleCodes.dueLater, 'READ_QRCODE');
  const rules = ['tipoQrcode', 'tipoSolicitacao', 'indicadorAlteraValor', 'dataLimitePagamento'];
  // Set after the first reading, so decoded has the rules while later answers lack them.
  standBefore(bank).at(fetchPaymentRequestInfoV3, without(...rules));
  const onLastDay = await prepare(decide(decoded, { source, date: bankDay(10) }));
  // lastDay and canChangeAmount are kept from the first reading, and just the amount follows the
  // new day.
  expect(onLastDay).toMatchObject({ amount: 25_000, code: { lastDay: decoded.code?.lastDay, canChangeAmount: false } });
  // The price is calculated again when the customer changes their mind.
  expect((await prepare(decide(onLastDay, { date: bankDay() }))).amount).toBe(23_750);
  // Even if the bank never tells the kind of the charge, its price follows the date.
  const untold = await consultIdentifier(sampleCodes.dueLater, 'READ_QRCODE');
  // Here the rules were absent from the first answer on, and the amount still has to count as
  // fixed.
  expect(untold.code?.canChangeAmount).toBe(false);
  expect((await prepare(decide(untold, { source, date: bankDay(10) }))).amount).toBe(25_000);
});

it('requests a receipt with only the identifier in safe mode', async () => {
  const { sent } = await start();
  await expect(paymentReceipt({ date: '26/12/2026', endToEndId: 'E1', safeMode: true })).rejects.toThrow('Pix não localizado');
  // toEqual compares the whole list, so exactly one request is made, and the date given above is
  // not part of it.
  expect(sent()).toEqual([{ path: 'v1/modoSeguro/bacen/consultaComprovantePIX', body: { codigoIdentificadorTransacao: 'E1' } }]);
});
