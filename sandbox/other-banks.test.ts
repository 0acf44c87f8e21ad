/*
 * Follows money and data between Marina's account here and her accounts at other banks. The
 * helpers at the top send 100 reais by TED, Pix or Open Finance through the same operations that
 * the screens use, and the tests then compare balances and entries on both sides, in cents. Each
 * test starts with a new sandbox and login at a fixed date, and lets days pass with the bank's
 * clock where something is due later.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { confirmConsent, getConsents } from '@/cards/open-finance/operations';
import { DateUtil } from '@/core/date';
import { cancelInsurance } from '@/insurance/endorsements/cancellation/operations';
import { itpService, type PixDestination } from '@/international/open-finance/operations';
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { RepetitionFrequency } from '@/journeys/series/series';
import { startAuthorisation } from '@/payments/checkout/open-finance/operations';
import { makeTransfer, validateTransfer, type WireTransfer } from '@/payments/transfers/operations';
import { consult, execute } from '@/pix/payment/sandbox';
import { personOfAccount } from '@/pix/shared/sandbox';
import { scheduleRefund } from '@/services/tax-refund/operations';
import { screenRequest, sendOrder } from '@/templates/description/operations';
import { fetchBankList } from '@/wealth/finance/banks/operations';
import { sendSolicitationNumberPaymentOpenBankingV1, validateOpenBankingV1 } from '@/wealth/investments/funds/operations';
import { type Customer, startSandbox, usableOf } from './index';

const PASSWORD = '11223344';

let sandbox: ReturnType<typeof startSandbox>;
let marina: Customer;
beforeEach(async () => {
  // Months count from zero, so this is Monday, 10 March 2031, at noon. It has to be set before the
  // sandbox starts, and the expected TED days below depend on it.
  vi.setSystemTime(new Date(2031, 2, 10, 12));
  sandbox = startSandbox();
  marina = await sandbox.logIn('marina');
});
afterEach(() => void vi.useRealTimers());

/**
 * Takes the bank's day, which moves on with `clock.advance`. The services want different patterns:
 * the same day is 10/03/2031 for a TED, 10032031 for a Pix and 2031-03-10 for Open Finance.
 */
const today = (pattern: string) => DateUtil.format(sandbox.bank.clock.now(), pattern);

/**
 * Validation returns the token with which the transfer is then made. `often` is spread after the
 * defaults, so it can add a repetition or replace `tipoConta`, but not the amount or the date,
 * which come last.
 */
async function sendTed(contaDestino = '77104-6', often = {}) {
  const asked = { bancoDestino: '318', agenciaDestino: '312-0', contaDestino, tipoConta: 'contaCorrente' };
  const own = { propriaContaDestino: true, tipoTransferencia: 'TED', tipoContaOrigem: 'contaCorrente' };
  const transfer = { ...asked, ...own, ...often, valor: '100,00', data: today('DD/MM/YYYY') } as WireTransfer;
  const { tokenTransacional = '' } = await validateTransfer(transfer);
  await makeTransfer({ tokenTransacional }, PASSWORD);
}

/**
 * The payee gets the main holder's own name and document, which makes this a payment to the same
 * person. `consult` and `execute` have to be given the same `endToEndPix`, and the second also
 * needs the token from the first.
 */
async function sendPix(number = '77104-6', isSavings = false) {
  const { bank } = sandbox;
  const { name, document } = marina.mainHolder;
  const payee = personOfAccount(bank, { ispb: '61207745', branch: '312-0', number, isSavings, document, name });
  const body = { valor: '100,00', dataPagamento: today('DDMMYYYY'), textoDescricao: '', endToEndPix: 'E1' };
  const { tokenPgr } = consult(bank, marina, marina.accounts[0], body as any, payee);
  execute(bank, { endToEndPix: 'E1', tokenPgr });
}

/**
 * Plays the customer's part at the other bank: the payment only gets an address to go to, and
 * posting `agrees` there from the phone is what lets it go on.
 */
async function authorise(numeroSolicitacaoPagamento: number) {
  const paying = { numeroSolicitacaoPagamento, numeroMarcaParticipanteOpenbankingDebito: '21', valorPagamento: 100 };
  const { urlRedirecionamento } = await startAuthorisation(paying);
  await sandbox.phone.fetch(urlRedirecionamento, { method: 'POST', body: JSON.stringify({ agrees: true }) });
}

/**
 * Without `destinoPix` the money comes to Marina's account here; with it, it goes to the account
 * described there.
 */
async function bringMoney(destinoPix?: PixDestination) {
  const { numeroSolicitacaoPagamento = 0 } = await itpService.requestPaymentAuthorizationV1({
    numeroMarcaParticipanteOpenbankingDebito: 21,
    numeroAgencia: '1234',
    numeroConta: '45678',
    digitoConta: '9',
    valorSolicitacaoPagamento: '100.00',
    dataPrevistoPagamento: today('YYYY-MM-DD'),
    textoInformativoPagamentoInstantaneo: '',
    codigoOperacao: 'ITP-P2P',
    destinoPix,
  } as any);
  await authorise(numeroSolicitacaoPagamento);
}

// `change` is what leaves the account here, so it is negative for money that comes in: `before[0]
// - -10_000` is 10,000 cents more here, and the other account has as much less. The meaning 'own'
// on both latest entries is what keeps the transfer from counting as spending.
test.each([
  ['TED', () => sendTed(), 10_000],
  ['Pix', () => sendPix(), 10_000],
  ['Open Finance, back to this bank', () => bringMoney(), -10_000],
])("what a customer sends to their own account at another bank is there, and isn't spent: by %s", async (_, send, change) => {
  const [here] = marina.accounts;
  const [there] = marina.otherAccounts;
  const before = [here.balance, there.balance];
  await send();
  expect([here.balance, there.balance]).toEqual([before[0] - change, before[1] + change]);
  expect([here, there].map(({ entries }) => entries.at(-1)?.meaning)).toEqual(['own', 'own']);
});

test('by Open Finance, money can also go from one other bank to another, but not to a wrong account', async () => {
  const [serraAzul, nuvem] = marina.otherAccounts;
  const { document: cpfCnpjRecebedor, name: nomeRecebedor } = marina.mainHolder;
  const to = { codigoInstituicao: nuvem.bank?.ispb, numeroAgencia: '1', cpfCnpjRecebedor, nomeRecebedor };
  const before = [serraAzul.balance, nuvem.balance];
  await bringMoney({ ...to, numeroConta: nuvem.number });
  expect([serraAzul.balance, nuvem.balance]).toEqual([before[0] - 10_000, before[1] + 10_000]);
  // Only the account number differs from the payment that worked, so the refusal must come from
  // that.
  await expect(bringMoney({ ...to, numeroConta: '5520418-4' })).rejects.toThrow('recusou');
});

test('a TED leaves on banking days only, also if it is repeated', async () => {
  const { clock } = sandbox.bank;
  // This array is taken before any transfer and read again after time has passed, so the test
  // relies on the bank adding entries to it rather than replacing it.
  const [{ entries }] = marina.accounts;
  await sendTed('77104-6', { periodicidade: RepetitionFrequency.MONTHLY, quantidade: 4 });
  clock.advance(100);
  const days = entries.filter(({ description }) => description === 'TED enviada').slice(-4);
  // 10 May 2031 is a Saturday, so that TED leaves on Monday the 12th. The next one is back on the
  // 10th, because a delay doesn't move the later dates.
  expect(days.map(({ date }) => DateUtil.format(date, 'DD/MM'))).toEqual(['10/03', '10/04', '12/05', '10/06']);
});

// The first number is wrong in its last digit; the second is right, but belongs to an account of
// another kind.
test.each([
  ['an account', '77104-7', false],
  ['savings', '77104-6', true],
])('money for %s that the other bank doesn’t know comes back, or never leaves', async (_, number, isSavings) => {
  const [{ entries }] = marina.accounts;
  await sendTed(number, isSavings ? { tipoConta: ACCOUNT_KINDS.poupanca } : {});
  sandbox.bank.clock.advance(6);
  const words = entries.filter(({ description }) => description.startsWith('TED')).map(({ description }) => description);
  expect(words.slice(-2)).toEqual(['TED enviada', 'TED devolvida']);
  // Counted after the TED has left and come back, so that the Pix alone is measured: it must not
  // add an entry, not even a returned one.
  const { length } = entries;
  await sendPix(number, isSavings);
  expect(entries).toHaveLength(length);
});

test('money from another bank is invested in the fund that it pays for, even if the account is overdrawn', async () => {
  const [here] = marina.accounts;
  const [there] = marina.otherAccounts;
  // Empties the account as far as it can be used, so the investment can't be paid with money that
  // was already here.
  sandbox.bank.move({ from: here, amount: usableOf(here), description: 'Saque' });
  const before = [here.balance, there.balance];
  const product = { codigoProdutoAtivo: 352, codigoModalidadeAtivo: 1, textoSubModalidadeAtivo: '3001' };
  // Three steps hang together by their numbers: validation gives the number of the investment,
  // sending that gives the number of a payment, and the payment is what the customer authorises.
  const { numeroSolicitacaoAplicacao = 0 } = await validateOpenBankingV1({ data: '', fundoOptado: 3001, valor: 100, ...product });
  const notice = { tipoNotificacao: 1, numeroSequencialNotificacao: 1 };
  const request = { fundoOptado: 3001, solicitacaoPagamento: numeroSolicitacaoAplicacao, ...notice };
  await authorise((await sendSolicitationNumberPaymentOpenBankingV1(request))?.numeroSolicitacaoPagamento ?? 0);
  // The balance here ends as it was, since the 100 reais go into the fund and don't reduce the
  // overdraft.
  expect([here.balance, there.balance]).toEqual([before[0], before[1] - 10_000]);
  expect(marina.investments.find(({ code }) => code === '3001')?.balance).toBe(10_000);
});

test('what is paid back to an account at another bank arrives there', async () => {
  const [there] = marina.otherAccounts;
  // A function, because the last entry has to be looked up after the cancellation.
  const latest = () => there.entries.at(-1);
  const [{ id }] = marina.policies.filter(({ group }) => group === 'residencial');
  const cancelled = { proposalId: id, product: 'residencial', version: 'v1', motivo: 1, banco: '318', conta: '77104-6' };
  await cancelInsurance(cancelled, PASSWORD);
  expect(latest()).toMatchObject({ description: expect.stringMatching(/^Devolução/), meaning: 'refund' });

  const form = { textoCodigoFormaPagamentoRestituicao: 'Outros Bancos', codigoTipoContaExterno: 1 };
  await scheduleRefund({ ...form, codigoBancoAgendamento: '318', numeroContaAgendamento: '771046' });
  const { amount = 0 } = marina.taxRefund ?? {};
  sandbox.bank.clock.advance(70);
  // Other entries may arrive in the 70 days, so this looks through all of them instead of taking
  // the latest. The tax refund form has the account number without its hyphen.
  expect(there.entries).toContainEqual(expect.objectContaining({ description: 'Restituição do IR', amount }));
});

test('what is paid back to a wrong account at another bank comes to the one here', async () => {
  const [{ entries }] = marina.accounts;
  const [{ id }] = marina.policies.filter(({ group }) => group === 'residencial');
  const cancelled = { proposalId: id, product: 'residencial', version: 'v1', motivo: 1, banco: '318', conta: '77104-7' };
  await cancelInsurance(cancelled, PASSWORD);
  const form = { textoCodigoFormaPagamentoRestituicao: 'Outros Bancos', codigoTipoContaExterno: 1 };
  await scheduleRefund({ ...form, codigoBancoAgendamento: '318', numeroContaAgendamento: '771047' });
  const { amount = 0 } = marina.taxRefund ?? {};
  sandbox.bank.clock.advance(70);
  const returned = entries.filter(({ description }) => description === 'Crédito devolvido');
  // `toMatchObject` also compares the length of an array, so there must be exactly two returned
  // credits: first the insurance, then the tax refund.
  expect(returned).toMatchObject([{ meaning: 'refund' }, { meaning: 'refund', amount, counterpart: 'Receita Federal' }]);
});

test("a phone's daily limit also counts what goes to the customer's own accounts at other banks", async () => {
  marina.device = 'QUARENTENA';
  const [from] = marina.accounts;
  const [to] = marina.otherAccounts;
  // One transfer of R$ 600,00 is within the limit of R$ 1.000,00, but a second on the same day
  // would make R$ 1.200,00.
  const send = () => sandbox.bank.move({ from, to, amount: 60_000, description: 'TED enviada', isSent: true });
  send();
  expect(send).toThrow('o limite é de R$ 1.000,00 por dia');
});

// The consents are still valid on day 350, though about to end ('S'). Only Nuvem's is renewed
// then, so by day 380 Serra Azul is gone from the list.
test('other banks send their data until the consent ends or is withdrawn, and again after a new one', async () => {
  const order = (configName: string) => {
    const journey = { partnerName: 'openbank', serviceName: 'jrd-csnt-rcpt' };
    return sendOrder(screenRequest(journey, { configName, requestParams: { banco: 'Nuvem' } }));
  };
  async function known() {
    const list = await fetchBankList({ numeroSequencialAcionamento: 1, codigoTipoAcionamentoOperacao: 1 });
    const names = list.listaInstituicao?.map(({ nomeInstituicao }) => nomeInstituicao).slice(1);
    return [names, list.indicadorAutorizacaoVincendoOpenFinance];
  }
  expect(await known()).toEqual([['Serra Azul', 'Nuvem'], 'N']);
  sandbox.bank.clock.advance(350);
  expect(await known()).toEqual([['Serra Azul', 'Nuvem'], 'S']);
  await order('consent');
  sandbox.bank.clock.advance(30);
  expect(await known()).toEqual([['Nuvem'], 'N']);
  await order('withdraw');
  expect(await known()).toEqual([[], 'N']);
  await order('consent');
  expect(await known()).toEqual([['Nuvem'], 'N']);

  // From here on the orders and the list are Aurora's, who has no account at Nuvem.
  await sandbox.logIn('aurora');
  await expect(order('consent')).rejects.toThrow('O Nuvem não encontrou nenhuma conta sua');
  expect(await known()).toEqual([[], 'N']);
});

test("a consent that has ended, or that the customer hasn't authorised, can be given again", async () => {
  const ask = () => confirmConsent({ numeroMarcaParticipanteOpenbanking: 1, listaAgrupamento: [0, 1] });
  const states = async () => (await getConsents()).listaConsentimento?.map(({ textoSituacao }) => textoSituacao);
  // Asks for a new consent and opens its address on the phone. Asking alone leaves no consent in
  // the list, as the first expectation shows.
  const give = async () => sandbox.phone.fetch((await ask()).urlAutorizacao ?? '');
  await ask();
  expect(await states()).toBeUndefined();
  await give();
  expect(await states()).toEqual(['Ativo']);
  sandbox.bank.clock.advance(366);
  expect(await states()).toEqual(['Encerrado']);
  await give();
  // A single state means that the new consent has taken the place of the ended one.
  expect(await states()).toEqual(['Ativo']);
});
