/*
 * Runs a simulated bank through payments, cards, loans, slips and pension plans, then reads the
 * phone's notifications and compares their Portuguese texts or the screens that they open. A test
 * sets up its case on the bank, in most cases moves the bank's clock forward, and then asks the
 * phone for its messages. Where something happens after a reading, some tests start a second
 * sandbox on the same bank, so that the new reading covers the same customers and transactions.
 * Tests that depend on a weekday or an hour fix the system time before they start the sandbox.
 * Amounts go in as whole cents and come out as text, so 1,234 is read back as R$ 12,34.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { finishAnalysis } from '@/base/security/operations';
import { SecurityFlowTexts } from '@/base/security/texts';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { convertNumberOperation } from '@/credit/shared/format';
import { Recognition } from '@/payments/dda/shared/constants';
import { membershipOf } from '@/payments/dda/shared/sandbox';
import {
  addUp,
  callOffOrder,
  dayText,
  type Invoice,
  invoiceKey,
  invoicesOf,
  issueCard,
  leaveUnsigned,
  newPlastic,
  openAccount,
  pensions,
  replacePlastic,
  type Slip,
  setAutomaticDebit,
  ship,
  startSandbox,
  type Unsigned,
  type User,
  writeMoney,
} from '@/sandbox';
import { detailEnrollmentRequest } from '@/wealth/pension/shared/operations';
import { actFor } from './asking';
import { MONTHLY_PLANS } from './products/bonds';

// Some tests fix the date with setSystemTime, and without this reset the tests after them would
// start on that date too. The void keeps the hook from returning a value to the test runner.
afterEach(() => void vi.useRealTimers());

/** The messages on the phone for this account number, as "title: text". */
async function messagesOf({ phone }: ReturnType<typeof startSandbox>, number: string) {
  // The phone answers with JSON text that holds the messages of several accounts in one list, so
  // it has to be parsed first and then narrowed down by account number.
  const all: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  return all.filter(({ conta }) => conta === number).map(({ titulo, mensagem }) => `${titulo}: ${mensagem}`);
}

// The three expected texts cover the three outcomes: nothing comes back, a part comes back (R$
// 150,00 of R$ 289,90), and the whole amount comes back. The full list is compared, so a fourth
// message about an analysis would also fail.
test('customers learn how the analysis of a disputed Pix has ended, also if no money moves', async () => {
  const sandbox = startSandbox();
  sandbox.bank.clock.advance(30);
  const told = (await messagesOf(sandbox, '456789')).filter((text) => text.startsWith('Análise de Pix'));
  const title = 'Análise de Pix contestado concluída';
  expect(told).toEqual([
    `${title}: Pix de R$ 420,00 de Joana Brandão. A devolução foi recusada.`,
    `${title}: Pix de R$ 289,90 para Mercado da Praça Ltda. R$ 150,00 voltaram para a sua conta.`,
    `${title}: Pix de R$ 45,00 para Paulo Menezes. R$ 45,00 voltaram para a sua conta.`,
  ]);
});

test('a question that has been answered is withdrawn', async () => {
  const sandbox = startSandbox();
  await sandbox.logIn('marina');
  // A function and not a value, because the messages have to be fetched anew after the answer. The
  // pattern ignores case and finds both wordings of the question.
  const questions = async () =>
    (await messagesOf(sandbox, '456789')).filter((text) => /conte se foi você|foi você\?/i.test(text));
  expect(await questions()).toHaveLength(2);
  // The call gets only the number of the case and the answer, so the login above has to come
  // first. Of the two questions, the one about a new access must remain: an answer withdraws its
  // own question and not the others.
  await finishAnalysis({ codigoFicha: '810045', indicatorFraude: SecurityFlowTexts.VALUE.LAWFUL });
  expect(await questions()).toEqual([expect.stringMatching(/^Novo acesso/)]);
});

test('an additional card that has arrived is released by the person who uses it, not by the holder of the account', async () => {
  const sandbox = startSandbox();
  const [card] = sandbox.bank.customers.marina.cards;
  // The ending is fixed after the spread, so that it replaces the one from newPlastic and the
  // expected text can name 7001.
  const plastic = { ...newPlastic('additional'), ending: '7001' };
  ship(sandbox.bank, { card, plastic, bearer: 'Ana Dias', address: 'Agência' });
  sandbox.bank.clock.advance(30);
  expect(await messagesOf(sandbox, '456789')).toContain(
    'O cartão adicional chegou: Ana Dias libera o adicional final 7001 no próprio celular.',
  );
});

// The messages are read before the card is replaced, so the link under test is one that was made
// for the old card. It has to keep working after the replacement.
test('a message about a purchase opens the invoices of its card, also after another card has replaced that one', async () => {
  const { bank, phone } = startSandbox();
  const [, card] = bank.customers.marina.cards;
  const all: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  const told = all.find(({ mensagem }) => mensagem.includes('Museu do Farol'));
  replacePlastic(bank, { card, address: 'Agência' });
  bank.clock.advance(6);
  // The link is JSON text inside a message that was itself parsed from JSON, hence the second
  // parse. If no message mentions the purchase, the empty text makes the parse throw, and the test
  // fails here.
  const { cardAccountNumber, finalCartao } = JSON.parse(told?.operacaoReact ?? '');
  // Looks for the id or the ending, not for both together. If the new card shared either of them
  // with the message, the list would have two cards and the test would fail.
  expect(bank.customers.marina.cards.filter(({ id, ending }) => id === cardAccountNumber || ending === finalCartao)).toEqual([
    card,
  ]);
});

test('if a blocked card refuses a monthly payment, the message opens that card, where it can be unblocked', async () => {
  const { bank, phone } = startSandbox();
  const { marina } = bank.customers;
  const [, card] = marina.cards;
  bank.openBond({ owner: marina, plan: MONTHLY_PLANS[0], payer: { card } });
  // The card is blocked only after the bond has been opened with it. The refusal therefore comes
  // from a payment within the next 35 days, which are longer than any month, and not from the
  // opening.
  card.isBlocked = true;
  bank.clock.advance(35);
  const all: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  const told = all.find(({ mensagem }) => mensagem.includes(`final ${card.ending} foi recusado`));
  // With no such message the fallback is an empty object, so the failure shows which fields are
  // missing instead of an error from the parser.
  expect(JSON.parse(told?.operacaoReact ?? '{}')).toMatchObject({ opr: 'CardTimeline', cardAccountNumber: card.id });
});

test('a company learns that an order has been deleted because nobody else has signed it', async () => {
  const sandbox = startSandbox();
  // One day more than the 30 days that the next test gives as the time for signing. The order
  // itself is already there when the sandbox starts.
  sandbox.bank.clock.advance(31);
  expect(await messagesOf(sandbox, '803210')).toContain(
    'Uma pendência foi excluída: Pix, R$ 12.500,00 para Mercado da Praça Ltda. Faltou a assinatura de outra pessoa da empresa. Esta ordem não vale mais.',
  );
});

test('each user of a company learns of its money, and only the one whom it concerns of a signature', async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const { aurora } = bank.customers;
  const [tiago, camila] = aurora.users;
  const [from] = aurora.accounts;
  const order = { title: 'Compra', amount: 600_000, receiver: 'Forno & Cia' };
  // This is what the order does once it has all signatures. Giving the order only hands it over:
  // the text about the money is expected after the second signature and not before.
  const spend = () => bank.move({ from, amount: order.amount, description: order.title, counterpart: order.receiver });
  const give = () => bank.actAs(tiago, () => bank.giveOrder(aurora, order, spend));
  // Both users share the company's account, so the account number can't tell them apart and the
  // user's key is compared instead. Each call starts a new sandbox on the same bank, so it sees
  // what has happened since the last call.
  const toldTo = async ({ key }: User) => {
    const all: Record<string, string>[] = JSON.parse(await startSandbox({ bank }).phone.KovRNNotificationManager.getMessages());
    return all
      .filter(({ chavePJ, mensagem }) => chavePJ === key && mensagem.includes('Forno & Cia'))
      .map(({ titulo, mensagem }) => `${titulo}: ${mensagem}`);
  };
  const lastDay = dayText(shift(bank.clock.now(), 30, 'd'));
  const asked = `Falta sua assinatura: Compra, R$ 6.000,00 para Forno & Cia. Tiago Ferreira Lopes já assinou. Assine até ${lastDay}.`;

  const first = give();
  expect([await toldTo(tiago), await toldTo(camila)]).toEqual([[], [asked]]);
  // Camila deletes the order that waits for her. The question to her disappears, as nothing is
  // left to sign, and Tiago, who gave the order, learns who deleted it.
  bank.actAs(camila, () => callOffOrder(bank.clock, aurora, first));
  const deleted =
    'Sua ordem foi excluída: Compra, R$ 6.000,00 para Forno & Cia. Camila Rocha Pinto excluiu a pendência. Nada foi feito.';
  expect([await toldTo(tiago), await toldTo(camila)]).toEqual([[deleted], []]);
  // The cast is needed because signOrder takes an order that still waits for a signature. The
  // second order has the same text as the first, so finding it once for Camila also shows that the
  // first question hasn't come back.
  const second = give() as Unsigned;
  expect(await toldTo(camila)).toEqual([asked]);
  bank.signOrder(aurora, second, camila);
  const spent = 'Compra: R$ 6.000,00 para Forno & Cia.';
  const signed = 'Sua ordem foi assinada: Compra, R$ 6.000,00 para Forno & Cia. Camila Rocha Pinto também assinou.';
  // Both sides are sorted because only the set of messages matters here, not their order. Tiago
  // keeps the message about the deleted order, while Camila, who has signed, is left with the
  // payment alone.
  expect((await toldTo(tiago)).sort()).toEqual([spent, signed, deleted].sort());
  expect(await toldTo(camila)).toEqual([spent]);
});

test('whoever has to sign learns it when a colleague has signed, also if the order is older', async () => {
  const { bank, phone } = startSandbox();
  const { aurora } = bank.customers;
  const contract = { title: 'Contrato', amount: 600_000, receiver: 'Forno & Cia', since: bank.clock.now() };
  // Places the order without any signature and with nothing to carry out, so no movement of money
  // can add a message about the same receiver.
  const order = leaveUnsigned(aurora, { ...contract, carryOut: () => {} });
  bank.clock.advance(20);
  bank.signOrder(aurora, order, aurora.users[0]);
  const all: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  const told = all.filter(({ mensagem }) => mensagem.includes('Forno & Cia'));
  // The only message must bear the day of the colleague's signature, 20 days after the order was
  // made. The first ten characters of the timestamp are its date, as in 2027-01-09.
  expect(told.map(({ timestampCriacaoNotificacao: time }) => time.slice(0, 10))).toEqual([
    DateUtil.format(bank.clock.now(), 'YYYY-MM-DD'),
  ]);
});

test('both sides get one message about each transaction, and nothing else', async () => {
  const sandbox = startSandbox();
  const { marina, lia } = sandbox.bank.customers;
  const [from] = marina.accounts;
  const before = await messagesOf(sandbox, '456789');
  expect(before.length).toBeGreaterThan(5);
  // Takes the amount out of each message about a transaction and drops the other messages, for
  // which the pattern gives null and flatMap gets an empty list.
  const told = before.flatMap((text) => /^(?:Pix|Venda|Compra no débito|Salário)[^:]*: R\$ ([\d.,]+)/.exec(text)?.[1] ?? []);
  const moved = from.entries.map(({ amount }) => Math.abs(amount));
  // Removing all but the digits turns the text into cents: 12,34 becomes 1234. The entries are
  // compared without their sign, because the texts show none for money that leaves the account.
  for (const amount of told) expect(moved).toContain(Number(amount.replace(/\D/g, '')));

  sandbox.bank.move({ from, to: lia.accounts[0], amount: 1_234, description: 'Pix enviado', receivedAs: 'Pix recebido' });
  const second = startSandbox({ bank: sandbox.bank });
  const count = async (number: string, text: string) => (await messagesOf(second, number)).filter((each) => each === text).length;
  expect(await count('456789', 'Pix enviado: R$ 12,34 para Lia Duarte Alves.')).toBe(1);
  expect(await count('908173', 'Pix recebido: R$ 12,34 de Marina Duarte Alves.')).toBe(1);
});

test("customers are told of an overdue instalment if the bank doesn't try the debit again", async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const { marina: owner } = bank.customers;
  const account = openAccount({ owner, branch: '1234-5', number: '90002-1' });
  const terms = { owner, account, line: { code: 1, name: 'Empréstimo' }, amount: 100_000, count: 7, monthlyRate: 1 };
  const { contract } = bank.lend(terms);
  // The second loan differs only in that its overdue debits are tried again. Both have a first
  // instalment of seven, so the contract number in the expected text shows that the message
  // belongs to the first loan, and the single result that the second one stays silent.
  bank.lend({ ...terms, debits: { usesOverdraft: false, paysOverdue: true } });
  bank.clock.advance(33);
  const told = (await messagesOf(sandbox, '900021')).filter((text) => text.startsWith('Parcela 1 de 7'));
  expect(told).toEqual([expect.stringMatching(`venceu: .* do contrato ${convertNumberOperation(contract)}`)]);
});

test('what comes back to a card, and what ends by itself, is told although the account has no entry for it', async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  const [card] = marina.cards;
  const line = { code: 1, name: 'Empréstimo' };
  const loan = bank.lend({ owner: marina, account, line, amount: 100_000, count: 2, monthlyRate: 1 });
  const cover = { group: 'prestamista', plan: 'Básico', coverages: [], assistances: [], premiums: [1_000], payer: { account } };
  // The insurance is tied to the loan, so it needs no cancellation of its own: paying both
  // instalments further down ends the loan and the insurance with it.
  bank.insure({ ...cover, owner: marina, product: 'Crédito protegido', protects: loan });
  const purchase = bank.charge({ card, amount: 9_900, description: 'Livraria' });
  bank.reverse({ card, purchase, amount: 4_000 });
  // Picks the first invoice that isn't fully paid and pays R$ 11,00 towards it. The cast holds
  // because the purchase above, less R$ 40,00 given back, still leaves something to pay.
  bank.payInvoice({
    card,
    due: invoicesOf(card, bank.clock.now()).find(({ total, paid }) => total > paid)?.due as Date,
    amount: 1_100,
  });
  bank.repay({ loan, numbers: [1, 2] });
  const told = await messagesOf(sandbox, '456789');
  for (const text of [
    `Empréstimo contratado: R$ 1.000,00 em 2x de ${writeMoney(loan.instalment)}, Empréstimo.`,
    `Estorno no cartão: R$ 40,00 de Livraria, no cartão final ${card.ending}.`,
    `Pagamento de fatura recebido: R$ 11,00 para o ${card.name} final ${card.ending}.`,
    `Empréstimo quitado: Não falta mais nada do contrato ${convertNumberOperation(loan.contract)}, Empréstimo.`,
    'Seu seguro acabou: O crédito protegido acabou junto com o empréstimo que protegia.',
  ]) {
    // Compares the matches with a list of one, so a text that is missing fails, and so does one
    // that is told twice.
    expect(told.filter((each) => each === text)).toEqual([text]);
  }
});

test('money back for purchases is told as such', async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const [card] = bank.customers.marina.cards;
  card.moneyBack = 0.5;
  bank.charge({ card, amount: 100_000, description: 'Bicicleta' });
  bank.clock.advance(40);
  const told = await messagesOf(sandbox, '456789');
  // The amount is left open, but the pattern admits only digits and commas, so a sum with a
  // thousands separator wouldn't match. The backslashes are doubled because the pattern is built
  // from a string.
  expect(told).toContainEqual(
    expect.stringMatching(new RegExp(`^Dinheiro de volta: R\\$ [\\d,]+, no cartão final ${card.ending}\\.$`)),
  );
});

test('customers learn what their salary or somebody else pays for them, but not twice what they have paid themselves', async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const terms = {
    line: { code: 1, name: 'Consignado' },
    deduction: 'Desconto em folha',
    amount: 100_000,
    count: 4,
    monthlyRate: 1,
  };
  // By the formula of instalmentOf, 100,000 cents in 4 instalments at 1 percent come to 25,628
  // cents each. The expected texts take the figure from the loan, so they follow if the terms
  // change.
  const loan = bank.lend({ owner: bank.customers.marina, ...terms });
  // The payment names the customer's own account, so no message about instalment 2 is expected.
  // Instalment 3 is paid below without an account and is told. It is instalments[2] in the list,
  // since numbers count from one and positions from zero.
  bank.repay({ loan, from: bank.customers.marina.accounts[0], numbers: [2] });
  bank.clock.advance(1);
  bank.repay({ loan, numbers: [3] }); // paid by somebody else
  bank.clock.advance(39);
  const told = (await messagesOf(sandbox, '456789')).filter((each) => /^Consignado \d|^Pagamento de parcela/.test(each));
  expect(told.sort()).toEqual([
    `Consignado 1/4: ${writeMoney(loan.instalment)}. Desconto em folha.`,
    `Pagamento de parcela recebido: ${writeMoney(loan.instalments[2].paid ?? 0)}, Consignado.`,
  ]);
});

test('a pension plan that has reached its last day asks for nothing more, and the customer learns what to do', async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const marina = await sandbox.logIn('marina');
  const [held] = marina.pensionPlans;
  // Copies a plan that the customer already has and moves its last day to two months from now. Two
  // months have at most 62 days, so the 65 days below go past it.
  const plan = bank.openPlan({ ...held, exit: shift(bank.clock.now(), 2, 'M') });
  const detail = () => detailEnrollmentRequest({ matricula: plan.number });
  expect((await detail()).valorContribuicaoMensal).toBe(300);
  bank.clock.advance(65);
  expect((await detail()).valorContribuicaoMensal).toBe(0);
  const told = (await messagesOf(sandbox, '456789')).filter((text) => text.includes('chegou à data de saída'));
  expect(told).toEqual([expect.stringContaining(`Você já pode resgatar os ${writeMoney(addUp(pensions.heldIn(plan)))}`)]);
});

// The time isn't fixed here, so the test can run before the hour at which reminders go out. The
// text is then not looked for.
test('the customer is reminded a day before a payment is due', async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const tomorrow = new Date(bank.clock.now().getTime() + 24 * 3_600_000);
  const issuer = { name: 'Escola Sol' };
  bank.slips.issue({ payer: bank.customers.marina, issuer, amount: 5_000, due: tomorrow });
  const messages = await messagesOf(sandbox, '456789');
  // Reminders are sent at nine in the morning.
  if (bank.clock.now().getHours() >= 9)
    expect(messages).toContain('Boleto de Escola Sol vence amanhã: São R$ 50,00. Pague até amanhã.');
});

interface Terms {
  isDebitedAutomatically?: boolean;
  /**
   * In cents. Absent means that nothing is scheduled, and Infinity stands for the whole invoice,
   * whatever its total is.
   */
  scheduled?: number;
}

test.each([
  ['pays it', {}, ['Pague até amanhã.']],
  ['has an automatic debit', { isDebitedAutomatically: true }, ['Confira se há saldo na conta.']],
  ['has scheduled a part of it', { scheduled: 10_000 }, ['Pague até amanhã.']],
  ['has scheduled its payment', { scheduled: Infinity }, []],
])('who %s reads that of an invoice that is due tomorrow', async (_, { scheduled, ...debit }: Terms, advice) => {
  vi.setSystemTime(new Date(2027, 0, 9, 12));
  const sandbox = startSandbox();
  const { clock, customers, schedule } = sandbox.bank;
  const { cards, accounts } = customers.marina;
  // Cuts the list down to the first card, because an invoice of another card could add a message
  // with the same title.
  cards.length = 1;
  Object.assign(cards[0], debit);
  const invoice = invoicesOf(cards[0], clock.now()).find(({ state }) => state === 'FECHADA') as Invoice;
  // The limit keeps the payment within the invoice: 10,000 schedules R$ 100,00 of a larger one,
  // and Infinity becomes exactly the total. With 0 nothing is scheduled and the message names the
  // full amount.
  const amount = Math.min(scheduled ?? 0, invoice.total);
  // The key ties the payment to this invoice, so that the reminder asks only for what is left.
  if (amount) schedule({ from: accounts[0], amount, date: invoice.due, description: 'Fatura', invoice: invoiceKey(invoice) });
  const told = (await messagesOf(sandbox, '456789')).filter((text) => text.startsWith('Sua fatura vence amanhã'));
  expect(told).toEqual(
    advice.map((text) => `Sua fatura vence amanhã: São ${writeMoney(invoice.total - amount)} do Kovara Ouro. ${text}`),
  );
});

test('nobody is told that something is due tomorrow if it was ordered or issued for today', async () => {
  vi.setSystemTime(new Date(2027, 0, 12, 15));
  const sandbox = startSandbox();
  const { clock, customers, schedule, slips } = sandbox.bank;
  // Eight hours ahead of the clock but still on the same day. A rule that counted hours instead of
  // calendar days would take it for tomorrow.
  const [today, from] = [new Date(2027, 0, 12, 23), customers.marina.accounts[0]];
  schedule({ from, amount: 4_800, description: 'Tarifa de liberação', date: today });
  slips.issue({ payer: customers.marina, issuer: { name: 'Escola Sol' }, amount: 5_000, due: today });
  schedule({ from, amount: 4_900, description: 'Tarifa mensal', date: shift(clock.now(), 1, 'd') });
  const told = (await messagesOf(sandbox, '456789')).filter((text) => /^(Tarifa|Escola)/.test(text));
  expect(told).toEqual(['Tarifa mensal amanhã: R$ 49,00. Confira se há saldo na conta.']);
});

test('a payment from a second account is also announced the day before', async () => {
  vi.setSystemTime(new Date(2027, 0, 12, 15));
  const sandbox = startSandbox();
  const { clock, customers, schedule } = sandbox.bank;
  // The messages give the account number without its hyphen, so 99001-2 is looked up as 990012.
  // The account is new, so the reminder must be its only message.
  const from = openAccount({ owner: customers.marina, branch: '1234-5', number: '99001-2' });
  schedule({ from, amount: 4_900, description: 'Transferência', date: shift(clock.now(), 1, 'd') });
  expect(await messagesOf(sandbox, '990012')).toEqual(['Transferência amanhã: R$ 49,00. Confira se há saldo na conta.']);
});

test('what happens to cards, loans and insurance is told in the account that pays for them or in which they were ordered, and once', async () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const second = openAccount({ owner: marina, branch: '1234-5', number: '90002-1' });
  bank.move({ to: second, amount: 50_000, description: 'Depósito' });
  // The card is issued without naming an account. It belongs to the second one because the order
  // is given while acting in that account.
  const { card, loan } = actFor({ user: marina.users[0], account: second }, () => ({
    card: issueCard({ owner: marina, name: 'Kovara Livre', limit: 90_000, isDebitedAutomatically: false }),
    loan: bank.lend({ owner: marina, account: second, line: { code: 1, name: 'Dois' }, amount: 9_000, count: 2, monthlyRate: 1 }),
  }));
  const cover = {
    group: 'vida',
    product: 'Seguro da bicicleta',
    plan: 'Básico',
    coverages: [],
    assistances: [],
    premiums: [100],
  };
  bank.insure({ ...cover, owner: marina, months: 1, payer: { account: second } });
  ship(bank, { card, address: 'Agência' });
  bank.charge({ card, amount: 4_321, description: 'Livraria' });
  bank.repay({ loan, numbers: [1, 2] });
  bank.clock.advance(32);
  // Leaves out the deposit and the new loan's own message, which also reach this account, so that
  // the count below covers just the events under test.
  const about =
    /Livraria, no cartão|^Empréstimo quitado.*Dois|O seguro da bicicleta acabou|O seguro da bicicleta chegou|^Seu cartão chegou|^Sua fatura/;
  const toldIn = async (number: string) => (await messagesOf(startSandbox({ bank }), number)).filter((text) => about.test(text));
  const told = await toldIn('900021');
  expect(told).toHaveLength(5);

  // Whoever has read it isn't told again because another account pays from now on.
  setAutomaticDebit(card, { isDebitedAutomatically: true, debited: marina.accounts[0] }, bank.clock.now());
  // Only this purchase, made after the change, may appear in the first account. The earlier one of
  // R$ 43,21 stays where it was told.
  bank.charge({ card, amount: 1_234, description: 'Livraria' });
  expect(await toldIn('900021')).toEqual(told);
  expect((await toldIn('456789')).filter((text) => text.includes('Livraria'))).toEqual([expect.stringContaining('R$ 12,34')]);
});

test('a phone that is first used after the due date gets a message about each overdue invoice and slip', async () => {
  vi.setSystemTime(new Date(2027, 0, 12, 12));
  const sandbox = startSandbox();
  const overdue = async (number: string) =>
    (await messagesOf(sandbox, number)).flatMap((text) => /^(.*) venceu: Faltam R\$/.exec(text)?.[1] ?? []);
  // Both holders of this account are told.
  expect(new Set(await overdue('331082'))).toEqual(new Set(['Parcela 20 de 96', 'Sua fatura']));
  // Compared as a list and not as a set, so a second message about the same slip would fail.
  expect(await overdue('456789')).toEqual(['Boleto de Clínica Sorriso Claro']);
});

test('what is overdue opens where it can be paid, except bills that the bank never gets and slips that the customer has refused', async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const refused = bank.slips.all.find(({ issuer }) => issuer.name === 'Academia Corpo Leve') as Slip;
  // The refusal has to be recorded before the clock moves, so that it already stands when the slip
  // becomes overdue.
  membershipOf(bank, bank.customers.marina).said.set(refused, Recognition.REFUSED);
  bank.slips.issue({ payer: bank.customers.lia, issuer: { name: 'Escola Sol' }, amount: 5_000, due: bank.clock.now() });
  bank.clock.advance(12);
  const all: Record<string, string>[] = JSON.parse(await sandbox.phone.KovRNNotificationManager.getMessages());
  const opened = (number: string, title: RegExp) =>
    all.flatMap(({ conta, titulo, operacaoReact }) =>
      conta === number && title.test(titulo) ? `${titulo}: ${JSON.parse(operacaoReact).opr}` : [],
    );
  // The pattern would also find the slips of Academia and Luz. The clinic alone in the result
  // shows that neither of them is called overdue.
  expect(opened('456789', /^Boleto de (Clínica|Academia|Luz) .* venceu/)).toEqual([
    'Boleto de Clínica Sorriso Claro venceu: boletos',
  ]);
  // The bakery and Lia haven't joined the DDA, so they have no list of bills.
  expect(opened('803210', /^Boleto de Embalagens .* venceu/)).toContain('Boleto de Embalagens Papel Bom venceu: PaymentPJ');
  expect(opened('908173', /^Boleto de .* venceu/)).toEqual(['Boleto de Escola Sol venceu: payment']);
  expect(new Set(opened('331082', /^(Parcela|Sua fatura).* venceu/))).toEqual(
    new Set(['Parcela 20 de 96 venceu: emprestimo', 'Sua fatura venceu: faturas']),
  );
});

test.each([
  ['Monday', 11, 0],
  ['Tuesday', 12, 1],
])('on %s, what was due on Sunday is only called overdue if that costs something', async (_, day, messages) => {
  vi.setSystemTime(new Date(2027, 0, day, 12));
  const sandbox = startSandbox();
  const { customers, slips } = sandbox.bank;
  // 10 January 2027 is a Sunday. On Monday the 11th the customer can still pay without extra cost,
  // so no message is expected, and on Tuesday the 12th there must be one.
  slips.issue({ payer: customers.marina, issuer: { name: 'Escola Sol' }, amount: 5_000, due: new Date(2027, 0, 10) });
  const told = await messagesOf(sandbox, '456789');
  expect(told.filter((text) => text.startsWith('Boleto de Escola Sol venceu'))).toHaveLength(messages);
});

test("a scheduled payment that doesn't happen is explained: without money, or once the issuer cancels or changes the slip", async () => {
  const sandbox = startSandbox();
  const { bank } = sandbox;
  const { marina, lia, aurora } = bank.customers;
  const [account] = lia.accounts;
  const date = new Date(bank.clock.now().getTime() + 2 * 24 * 3_600_000);
  const issuer = { name: aurora.mainHolder.name, account: aurora.accounts[0] };
  // The three amounts differ so that each message can be matched to its slip: R$ 10,00 is
  // cancelled, R$ 20,00 changed and R$ 30,00 paid by somebody else.
  const [cancelled, changed, paid] = [1_000, 2_000, 3_000].map((amount) => bank.slips.issue({ issuer, amount }));
  for (const slip of [cancelled, changed, paid]) bank.slips.pay({ slip, from: { account }, date });
  bank.schedule({ from: account, to: marina.accounts[0], amount: 99_999_999, description: 'Transferência', date });

  cancelled.cancel();
  bank.slips.change(changed, { rebate: 500 });
  bank.slips.pay({ slip: paid, from: { account: marina.accounts[0] } });
  // The payments of these slips end at once, and not only on their day.
  expect(account.scheduled.map(({ amount }) => amount)).toEqual([99_999_999]);
  // Read after the three slips have dropped out and before the day of the payments. The same
  // balance three days later shows that neither they nor the transfer took any money.
  const before = account.balance;
  bank.clock.advance(3);
  expect(account.balance).toBe(before);
  const told = (await messagesOf(sandbox, '908173')).filter((text) => text.startsWith('Pagamento agendado não foi feito'));
  expect(told.map((text) => text.replace(/^[^:]*: /, '')).sort()).toEqual([
    'Pagamento de boleto, R$ 10,00 para Padaria Aurora Ltda. Este boleto foi cancelado.',
    'Pagamento de boleto, R$ 20,00 para Padaria Aurora Ltda. O valor deste boleto mudou.',
    'Pagamento de boleto, R$ 30,00 para Padaria Aurora Ltda. Este boleto já foi pago.',
    'Transferência, R$ 999.999,99 para Marina Duarte Alves. Saldo insuficiente.',
  ]);
});

test('customers learn which instalments the bank tries to debit again, and their messages open the loans', async () => {
  const { bank, phone } = startSandbox();
  const { dalva } = bank.customers;
  const [account] = dalva.accounts;
  // Takes out the whole balance, so that the debits of both loans are refused for lack of money.
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  for (const paysOverdue of [true, false]) {
    const line = { code: 1, name: paysOverdue ? 'Custeio' : 'Cédula' };
    const debits = { usesOverdraft: false, paysOverdue };
    bank.lend({ owner: dalva, account, debits, line, amount: 5_000_000, count: 1, monthlyRate: 0 });
  }
  bank.clock.advance(34);
  const all: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  const refused = all.filter(({ conta, titulo }) => conta === '830164' && titulo === 'Pagamento agendado não foi feito');
  // Only the loan whose debits are repeated promises another attempt. The default sort goes by
  // character code, which puts Custeio before Cédula because the accented letter comes after u.
  expect(refused.map(({ mensagem }) => mensagem).sort()).toEqual([
    'Custeio 1/1, R$ 50.000,00. Saldo insuficiente. Tentamos de novo todos os dias.',
    'Cédula 1/1, R$ 50.000,00. Saldo insuficiente.',
  ]);
  const opened = refused.map(({ operacaoReact }) => JSON.parse(operacaoReact));
  expect(opened.map(({ opr, creditLine }) => [opr, creditLine]).sort()).toEqual([
    ['emprestimo', 'Custeio'],
    ['emprestimo', 'Cédula'],
  ]);
});
