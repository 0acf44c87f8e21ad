/*
 * Plays made-up card histories against a sandbox bank and checks what comes out. Opening a card
 * gives a bank, a set of named acts and `take`, which runs one act and puts up with refusals; the
 * acts share a map of purchases by name, so a later step can dispute or refund an earlier one. One
 * test draws acts at random and regularly compares the app's replies with the card's records. The
 * other replays one history with and without extra steps that should cost nothing, and compares
 * what the customer is left with.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { fetchContestablePurchases, requestContestation, requestContestationReasons } from '@/cards/contestation/operations';
import { releaseFirstTimeRequest } from '@/cards/controls/operations';
import { requestModifyVencimentDay } from '@/cards/due-day/operations';
import { type Bill, keyOfBill, totalsOf } from '@/cards/invoices/model/invoice';
import { requestBillTransactions, requestCardsBills } from '@/cards/invoices/model/operations';
import { approvalOf } from '@/cards/invoices/model/records/sandbox';
import {
  requestBillet,
  requestBillPaymentDebitAccount,
  requestInstallmentProposals,
  requestInvoiceInstallment,
} from '@/cards/invoices/payment/operations';
import { quotaGetRequest, requestParcelAnticipation } from '@/cards/purchases/instalments/operations';
import { requestCardReissue } from '@/cards/reissue/operations';
import {
  requestCardData,
  requestCardTemporaryBlock,
  requestCardUnblock,
  requestModifyOptionAutomaticDebit,
} from '@/cards/store/operations';
import { getUpgrade, requestUpgrade } from '@/cards/upgrade/operations';
import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { issueCharge, type Payment, payCharge, refund, refundable } from '@/payments/checkout/register/sandbox';
import { asRefusal, audit, dayText, formatCents, type Purchase, setAutomaticDebit, startSandbox, sumOf } from '@/sandbox';
import { asHolder } from './bank/asking';
import { live } from './bank/audit';
import { aboutMoney } from './bank/notices';
import { dice } from './dice';

// Whatever a customer does with a card, in any order: its screens agree with each other and with the bank's books, and nobody pays for
// what they haven't bought. Each step is an order that the app can send.

beforeAll(() => void vi.setSystemTime(new Date(2027, 0, 12, 12)));
afterAll(() => void vi.useRealTimers());

/**
 * What a step leaves out, `take` fills in: name 'a', amount 10,000, count 1 and part 1. Amounts
 * are in cents, so that is R$ 100,00.
 */
interface Step {
  /** Days after the start. */
  day: number;
  act: string;
  /** Which purchase it is about. */
  name?: string;
  amount?: number;
  /** A number of instalments, or another choice. */
  count?: number;
  /** How much of the invoice is paid, or of the purchase refunded. */
  part?: number;
}

/**
 * Spread into the orders that carry a password: `divide`, `payAhead`, `replace` and `upgrade`.
 */
const SECRET = { entradaValidacaoSenha6: { senha: `vsk:${btoa('112233')}`, agencia: 1234, numeroPlastico: '' } };

async function openCard() {
  const { bank, logIn } = startSandbox();
  const owner = await logIn('teresa');
  const [card] = owner.cards;
  const [account] = owner.accounts;
  const [bakery] = bank.customers.aurora.accounts;
  for (const to of [account, bakery]) bank.move({ to, amount: 50_000_000, description: 'Depósito' });
  card.annuity = undefined;

  // A new purchase under a used name replaces the old one. `sale` is there for purchases from
  // `order`, which is why `refund` passes over those from `buy`.
  const bought = new Map<string, { purchase: Purchase; sale?: Payment }>();
  const numeroContaCartao = Number(card.id);
  // A function, since the number has to be read when a step is taken and not when the card is
  // opened: `replace` may have come in between.
  const key = () => ({ numeroContaCartao: card.id, numeroPlastico: card.number });
  const keyOf = (purchase: Purchase) => ({
    codigoAprovacaoTransacao: approvalOf(purchase),
    dataMovimentoContaCartao: dayText(purchase.date).replaceAll('/', '.'),
  });
  // This card's invoices without those marked FUTURA, reversed so that the earliest is in front,
  // where `nextBill` looks first.
  const bills = async (): Promise<Bill[]> => {
    const { periodosFatura = [] } = (await requestCardsBills()).centralCartoes ?? {};
    const all = periodosFatura.flatMap(({ faturas = [] }) => faturas);
    return all.filter((bill) => bill.numeroContaCartao === numeroContaCartao && bill.codigoEstadoFatura !== 'FUTURA').reverse();
  };
  /** The earliest invoice with something to pay. */
  const nextBill = async () => (await bills()).find((bill) => totalsOf(bill).totalBalance > 0);

  // The first test draws from these keys, so adding an act also changes what the existing seeds
  // play. Several acts simply return when there is nothing for them to work on.
  const acts: Record<string, (step: Required<Omit<Step, 'day' | 'act'>>) => unknown> = {
    buy({ name, amount, count }) {
      const purchase = bank.actAs(card.holder, () =>
        bank.charge({ card, amount, instalments: count, description: `Loja ${name}` }),
      );
      bought.set(name, { purchase });
    },
    /** From a shop that can refund it. Its instalments cost interest. */
    order({ name, amount, count }) {
      const receiver = { name: 'Padaria', document: bakery.owner.mainHolder.document, account: bakery };
      const charge = issueCharge(bank, { receiver, name: 'Bolo', amount, kinds: ['CRT'] });
      // Two percent of the amount per instalment, nothing for a single one: 10,000 in 3
      // instalments costs 600 more.
      const cost = count > 1 ? Math.round(amount * 0.02 * count) : 0;
      const sale = bank.actAs(card.holder, () =>
        payCharge(bank, { charge, kind: 'CRT', from: { card, instalments: count, cost } }),
      );
      if (sale.purchase) bought.set(name, { purchase: sale.purchase, sale });
    },
    refund({ name, part }) {
      const { sale } = bought.get(name) ?? {};
      // Taken from what can still be refunded, not from the price: with 1,001 left and part 0.3 it
      // is 301. Rounding up means that even a small rest gives at least one cent.
      const amount = sale ? Math.ceil(refundable(sale) * part) : 0;
      if (sale && amount) bank.actAs(bakery.owner.users[0], () => refund(bank, sale, { from: bakery, amount }));
    },
    async dispute({ name, count }) {
      const { purchase } = bought.get(name) ?? {};
      const { listaTransacao = [] } = await fetchContestablePurchases({ numeroContaCartao: card.id });
      const found = listaTransacao.find((each) => purchase && each.codigoAprovacaoTransacao === approvalOf(purchase));
      if (!purchase || !found) return;
      const { listaMotivos = [] } = await requestContestationReasons({ numeroContaCartao, ...keyOf(purchase) });
      // `count` picks the reason and wraps around: 10 with three reasons takes the second. The
      // group goes into a field of its own and the message is dropped; what remains is sent back
      // as the reason.
      const { grupoContestacao, textoMensagem: _, ...reason } = listaMotivos[count % listaMotivos.length];
      await requestContestation({
        ...keyOf(purchase),
        codigoGrupoTransacao: grupoContestacao,
        codigoAutorizacaoTransacao: approvalOf(purchase),
        codigoModuloProcessador: found.codigoModuloProcessador ?? '',
        codigoTipoTransacao: found.codigoTipoTransacao ?? 0,
        numeroHoraTransacao: Number(found.horaTransacao),
        numeroPlasticoPortador: String(found.numeroCartaoCredito),
        codigoInstituicaoOcorrencia: 0,
        quantidadeParticularidade: 1,
        listaOrdemVerificacao: [reason],
        quantidadeDescumprimentoComercial: 0,
        textoDescumprimentoComercialOcorrencia: [],
      });
    },
    async pay({ part }) {
      const bill = await nextBill();
      if (!bill) return;
      const valor = formatCents(Math.ceil(totalsOf(bill).totalBalance * part)).replace('.', '');
      const dataPagamento = dayText(bank.clock.now());
      await requestBillPaymentDebitAccount({ ...keyOfBill(bill), valor, dataPagamento, senhaConta: '11223344' });
    },
    async payBySlip({ part }) {
      const bill = await nextBill();
      if (!bill) return;
      const numeroSequencialFaturamento = bill.numeroSequencialFaturaContaCartao;
      const { linhaDigitavel } = await requestBillet({ numeroContaCartao, numeroSequencialFaturamento });
      const amount = Math.ceil(totalsOf(bill).totalBalance * part);
      bank.slips.pay({ slip: bank.slips.find(linhaDigitavel), from: { account }, amount });
    },
    async divide({ count }) {
      const [bill, { listaTabelaProposta: offers = [] }] = [
        await nextBill(),
        await requestInstallmentProposals({ numeroContaCartao }),
      ];
      // Without offers the remainder is NaN and this is undefined, which the next line catches.
      const offer = offers[count % offers.length];
      if (!bill || !offer) return;
      await requestInvoiceInstallment({ ...offer, ...keyOfBill(bill), ...SECRET });
      // Relies on the bank adding the plan to the end of the card's purchases. Under 'plan',
      // random steps can then dispute it or pay it ahead.
      bought.set('plan', { purchase: card.purchases[card.purchases.length - 1] });
    },
    async payAhead({ name }) {
      const { purchase } = bought.get(name) ?? {};
      if (!purchase) return;
      const { listaTransacao = [], valorAntecipacao } = await quotaGetRequest({ numeroContaCartao, ...keyOf(purchase) });
      // Counts the instalments in state '1', which are then paid ahead together. The order is sent
      // if the bank names a sum above zero.
      const quantidadeParcelas = listaTransacao.filter(({ codigoEstadoParcela }) => codigoEstadoParcela === '1').length;
      const order = { numeroContaCartao, numeroSequencialCompraParcelado: purchase.id, quantidadeParcelas };
      if (valorAntecipacao > 0) await requestParcelAnticipation({ ...order, ...SECRET });
    },
    automaticDebit: ({ count }) =>
      requestModifyOptionAutomaticDebit({ ...key(), indicadorDebitoContaCorrente: count > 1 ? 'S' : 'N' }),
    block: () => requestCardTemporaryBlock(key()),
    unblock: () => requestCardUnblock(key()),
    replace: () => requestCardReissue({ ...key(), numeroSequencialTitularidadePortador: 1, ...SECRET }),
    async upgrade() {
      const { oferta } = await getUpgrade({ numeroContaCartao });
      if (oferta) await requestUpgrade({ ...oferta, numeroContaCartao, numeroSequencialEndereco: 1, ...SECRET });
    },
    release: () => releaseFirstTimeRequest({ numeroPlastico: card.number, cvv: card.code }),
    // The remainder chooses one of six days: count 1 gives day 5, count 10 gives day 20.
    moveDueDay: ({ count }) =>
      requestModifyVencimentDay({ numeroContaCartao: card.id, diaVencimento: [1, 5, 10, 15, 20, 25][count % 6] }),
  };

  /** The bank may refuse a step. It must not fail. */
  async function take({ act, name = 'a', amount = 10_000, count = 1, part = 1 }: Step) {
    try {
      await acts[act]({ name, amount, count, part });
    } catch (problem) {
      // A KovError is passed over. Anything else goes to `asRefusal`, whose result is ignored, so
      // the test ends here if that call throws.
      if (!(problem instanceof KovError)) asRefusal(problem);
    }
  }
  return { bank, card, account, bills, take, acts };
}

type Opened = Awaited<ReturnType<typeof openCard>>;

/** Wherever what the customer reads about the card contradicts itself or the books. */
async function contradictions({ bank, card, account }: Opened): Promise<string[]> {
  const problems = audit(bank);
  const { contasCartao = [] } = await requestCardData();
  const shown = contasCartao.find(({ numeroContaCartao }) => String(numeroContaCartao) === card.id);
  const used = Number(Money.cents(shown?.cartoesPrincipais?.[0].valorLimiteUtilizado));

  const onInvoices = new Map<string, number>();
  const { periodosFatura = [] } = (await requestCardsBills()).centralCartoes ?? {};
  // Invoices marked FUTURA stay in, unlike in `openCard`: a purchase's instalments must sum up to
  // its full amount, and those still to come use the limit as well.
  const bills = periodosFatura
    .flatMap(({ faturas = [] }) => faturas)
    .filter((bill) => String(bill.numeroContaCartao) === card.id);
  let owed = 0;
  for (const bill of bills) {
    const { lancamentosTitular = [], autorizacoes = [], creditos = [] } = await requestBillTransactions(keyOfBill(bill));
    // Three lists with different field names are brought to one shape, in whole cents. Rounding
    // matters because 0.29 * 100 is 28.999999999999996 in floating point. Credits get no approval
    // code, so they count for the invoice but not for a purchase.
    const entries = [
      ...lancamentosTitular.map((each) => [each.codigoAprovacaoTransacao, each.valorMovimentoContaCartao] as const),
      ...autorizacoes.map((each) => [each.codigoAprovacaoTransacao, each.valorOriginalAutorizacao] as const),
      ...creditos.map((each) => ['', each.valorMovimentoContaCartao] as const),
    ].map(([approval, amount]) => ({ approval: String(approval), amount: Math.round(Number(amount) * 100) }));
    for (const { approval, amount } of entries) onInvoices.set(approval, (onInvoices.get(approval) ?? 0) + amount);
    const left = sumOf(entries);
    // Keeps the sign: with -500 left, the invoice must show a balance of 0, yet the total owed
    // goes down by 500.
    owed += left;
    if (totalsOf(bill).totalBalance !== Math.max(0, left))
      problems.push(`${bill.dataVencimentoFatura}: the entries don't add up`);
  }
  if (owed !== used) problems.push(`${owed} is owed with the invoices, but ${used} of the limit is used`);
  // Missing instalments give too little, repeated ones too much, and a purchase on no invoice
  // gives undefined. All three are reported.
  for (const purchase of card.purchases) {
    if (onInvoices.get(approvalOf(purchase)) !== purchase.amount)
      problems.push(`${purchase.description} isn't on the invoices once`);
  }

  const next = bills.filter(({ codigoEstadoFatura }) => codigoEstadoFatura === shown?.infoFatura?.codigoEstadoFatura);
  const balance = Money.cents(shown?.infoFatura?.valorSaldoFatura);
  // Several invoices can share the state that the card shows, so it's enough that one of them has
  // the same balance.
  if (!next.some((bill) => totalsOf(bill).totalBalance === balance))
    problems.push('the card shows another invoice than “Faturas”');
  for (const { to, titulo, mensagem } of asHolder(0, () => aboutMoney(bank)))
    if (to === account && /undefined|NaN/.test(mensagem)) problems.push(`the message “${titulo}: ${mensagem}”`);
  return problems;
}

test.each([1, 2, 3])('after the random life %i of a card, its screens and the books agree', async (seed) => {
  const opened = await openCard();
  const { upTo, pick } = dice(seed);
  const done: Step[] = [];
  let day = 0;
  for (let step = 0; step < 25; step += 1) {
    const passed = pick([0, 1, 3, 7, 12, 30]) ?? 0;
    day += passed;
    const choice = {
      name: pick(['a', 'b', 'c', 'plan']),
      amount: upTo(90_000),
      count: pick([1, 1, 2, 3, 10]),
      part: pick([1, 1, 0.3]),
    };
    // Listed a second time, these four come up about twice as often, which keeps purchases coming
    // and the card usable.
    const next = { day, act: pick([...Object.keys(opened.acts), 'buy', 'order', 'unblock', 'release']) ?? '', ...choice };
    done.push(next);
    const problems = live(opened.bank, passed);
    await opened.take(next);
    // The screens are compared after the 5th, 10th, 15th, 20th and 25th step, so also at the end.
    if (step % 5 === 4) problems.push(...(await contradictions(opened)));
    // `done` stands on both sides, so it can't cause a failure but gets printed with one, showing
    // the steps that led there.
    expect([done, problems]).toEqual([done, []]);
  }
});

/** What the customer has in the end, once everything is paid. */
async function restAfter(steps: Step[]): Promise<number> {
  const { bank, card, account, take } = await openCard();
  let today = 0;
  // Sorts a copy, which leaves the caller's list alone. Steps of the same day keep their order:
  // `blocked` needs the block before the unblock on day 100.
  for (const step of steps.toSorted((one, other) => one.day - other.day)) {
    bank.clock.advance(step.day - today);
    today = step.day;
    await take(step);
  }
  // Day 130 must not lie before the last step, as the clock would otherwise be sent backwards.
  bank.clock.advance(130 - today);
  await take({ day: today, act: 'pay' });
  // Overdue invoices are to be debited too, so that the 360 days that follow can settle what the
  // last payment left.
  const debits = { usesOverdraft: false, paysOverdue: true };
  setAutomaticDebit(card, { isDebitedAutomatically: true, debits }, bank.clock.now());
  bank.clock.advance(360);
  // Debt that is still open lowers the available limit, so adding the limit to the balance also
  // catches costs that were never paid.
  return account.balance + card.available;
}

/** Some invoices are paid in full, some in part, too late, in instalments or not at all. */
function randomMonths(seed: number): Step[] {
  // The draws come from one dice in a fixed order, so one added in between changes those after it.
  // Payments fall between a few days before the due day and about a week after it.
  const { upTo, pick } = dice(seed);
  const bought = ['a', 'b', 'c'].map((name) => ({
    day: upTo(60),
    act: 'buy',
    name,
    amount: upTo(90_000),
    count: pick([1, 3, 6]),
  }));
  // The days on which the invoices are due.
  const paid = [29, 57, 88].map((due) => ({
    day: due - 5 + upTo(12),
    act: pick(['pay', 'pay', 'payBySlip', 'divide']) ?? '',
    part: pick([1, 0.5]),
    count: upTo(4),
  }));
  return [...bought, ...paid];
}

test('nobody pays for what they have returned or disputed, or for paying early', async () => {
  const steps = randomMonths(2);
  const rest = await restAfter(steps);
  // A dice of its own, so these draws don't depend on how many `randomMonths` made.
  const { upTo } = dice(2);
  // Each entry is tried alone, on top of the same months. The name 'x' isn't used there, so none
  // of their purchases gets replaced.
  const costless: Record<string, Step[]> = {
    disputed: [
      { day: 20 + upTo(30), act: 'buy', name: 'x', amount: 70_000, count: upTo(6) },
      { day: 60 + upTo(40), act: 'dispute', name: 'x', count: 2 },
    ],
    returned: [
      { day: 45, act: 'order', name: 'x', amount: 70_000, count: upTo(6) },
      { day: 45 + upTo(11), act: 'refund', name: 'x' },
    ],
    'paid early': [{ day: upTo(100), act: 'payBySlip', part: 0.5 }],
    blocked: [
      { day: 100, act: 'block' },
      { day: 100, act: 'unblock' },
    ],
  };
  for (const [what, more] of Object.entries(costless)) {
    // Positive when the extra steps cost something. A loss of 7 becomes 10 and passes, 11 stays 11
    // and fails; a gain passes as well.
    const lost = rest - (await restAfter([...steps, ...more]));
    // Some cents are lost by rounding.
    expect([what, Math.max(lost, 10)]).toEqual([what, 10]);
  }
});
