import { DateUtil, daysLate } from '@/core/date';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Card,
  cents,
  checkPassword,
  dayOfOrder,
  formatCents,
  INVOICE_PLAN,
  type Invoice,
  instalmentOf,
  invoiceKey,
  invoicesOf,
  leftToCharge,
  noPartPaid,
  owedOn,
  reais,
  refuse,
  scheduledFor,
  withState,
} from '@/sandbox';
import { checkCardPassword } from '../../credential/sandbox';
import { cardOfAccount, DONE, plasticOf } from '../../store/sandbox';
import { invoiceOf, monthOf, slipOf, summaryOf } from '../model/records/sandbox';
import {
  requestAccountDebitPayment,
  requestBillet,
  requestBillPaymentDebitAccount,
  requestCardsBillBarcode,
  requestInstallmentProposals,
  requestInvoiceInstallment,
} from './operations';

/** Returns true if the payment was only scheduled. */
function debit(invoice: Invoice, amount: number, asked: string, from: Account, bank: Bank): boolean {
  const { card, due, total, paid } = invoice;
  const now = bank.clock.now();
  const today = DateUtil.format(now);
  const isDay = /^\d\d\/\d\d\/\d{4}$/.test(asked);
  const day = isDay ? DateUtil.format(dayOfOrder(DateUtil.newDate(asked), now)) : today;
  if (!isDay || DateUtil.isAfter(today, day)) throw refuse(422, 'Escolha uma data a partir de hoje');
  if (summaryOf(invoice, now).indicadorDebitoContaCorrente === '1') throw refuse(422, 'Esta fatura está em débito automático');
  if (total <= paid + scheduledFor(invoice)) throw refuse(422, 'Não há o que pagar nesta fatura');
  if (day === today) {
    bank.payInvoice({ card, due, from, amount });
    return false;
  }
  const date = DateUtil.newDate(day);
  const checkRest = noPartPaid({ card, due, amount }, bank.clock);
  const order = { isScheduled: false };
  const check = () => {
    // The customer may pay it in another way before that.
    owedOn({ card, due }, bank.clock.now());
    // Once the payment is scheduled, a refusal would leave the rest unpaid.
    if (!order.isScheduled) checkRest();
  };
  bank.schedule({
    from,
    amount,
    date,
    description: 'Fatura do cartão',
    counterpart: card.name,
    reference: invoiceKey(invoice),
    invoice: invoiceKey(invoice),
    meaning: 'invoice',
    isDue: daysLate(due, date) <= 0,
    isCancellable: true,
    check: withState(check, order),
    onEnd(ending) {
      if (ending === 'done') bank.creditInvoice({ card, due, amount });
    },
  });
  order.isScheduled = true;
  return true;
}

export const INSTALMENT_RATE = 7.9;
const SMALLEST_INSTALMENT = 1_000;

const owedOf = (card: Card, now: Date) =>
  invoicesOf(card, now).filter(({ closes, total, paid }) => closes <= now && paid < total);

function proposalsOf(card: Card, now: Date) {
  const amount = owedOf(card, now).reduce((sum, { total, paid }) => sum + total - paid, 0);
  return [2, 3, 6, 12]
    .map((count) => ({ count, each: instalmentOf({ amount, count, monthlyRate: INSTALMENT_RATE }) }))
    .filter(({ count, each }) => each >= SMALLEST_INSTALMENT && each * count - amount <= leftToCharge(card, now))
    .map(({ count, each }) => ({
      quantidadeParcelas: count,
      valorParcela: reais(each),
      valorFinanciado: reais(amount),
      valorTotal: reais(each * count),
      percentualCetAnual: Math.round(((1 + INSTALMENT_RATE / 100) ** 12 - 1) * 10_000) / 100,
    }));
}

const key = { numeroContaCartao: ANY, numeroSequencialFaturaContaCartao: ANY };
let receipts = 0;

export const answers = [
  answer(
    requestBillPaymentDebitAccount,
    (visit) => {
      const { body, user, account, bank } = visit;
      if (!/^\d+,\d\d$/.test(body.valor)) throw refuse(400, 'Valor em formato inválido');
      checkPassword(user.passwords, body.senhaConta);
      debit(invoiceOf(visit), cents(body.valor), body.dataPagamento, account, bank);
      return DONE;
    },
    { fields: { ...key, valor: ANY, dataPagamento: ANY, senhaConta: ANY } },
  ),
  answer(
    requestAccountDebitPayment,
    ({ body, asker, customer, user, account, bank }) => {
      if (body.senhaConta.length !== 6 || body.dataAgendamentoPagamento.includes('/'))
        throw refuse(400, 'Pedido em formato inválido');
      checkPassword(user.passwords, body.senhaConta);
      const { ending } = plasticOf(customer, body.numeroCartao);
      const [amount, day] = [cents(body.valor), body.dataAgendamentoPagamento.replaceAll('-', '/')];
      const { contaCartao: numeroContaCartao, numeroSequencialFaturamento } = body;
      const now = bank.clock.now();
      const closed = invoicesOf(cardOfAccount(customer, numeroContaCartao), now).findLast(({ closes }) => closes <= now);
      const numeroSequencialFaturaContaCartao = numeroSequencialFaturamento ?? Number(closed && monthOf(closed));
      const invoice = invoiceOf({ customer, bank, body: { numeroContaCartao, numeroSequencialFaturaContaCartao } });
      const isScheduled = debit(invoice, amount, day, account, bank);
      const protocol = String(70_413_000 + ++receipts);
      const lines = [
        `COMPROVANTE DE ${isScheduled ? 'AGENDAMENTO' : 'PAGAMENTO'} DE FATURA`,
        `${protocol} 0001`,
        `CLIENTE:  ${asker.name.toUpperCase()}`,
        `AGENCIA: ${account.branch}`,
        `CONTA: ${account.number}`,
        `CARTAO: FINAL ${ending}`,
        `DATA DO DEBITO: ${day}`,
        `VALOR: R$ ${formatCents(amount)}`,
        `NR.AUTENTICACAO  ${(Number(protocol) * 7919).toString(16).toUpperCase()}`,
      ];
      return { text: lines.map((texto) => ({ texto })) };
    },
    { fields: { numeroCartao: ANY, contaCartao: ANY, dataAgendamentoPagamento: ANY, valor: ANY, senhaConta: ANY } },
  ),
  answer(requestBillet, ({ body: { numeroContaCartao, numeroSequencialFaturamento }, customer, bank }) => {
    const body = { numeroContaCartao, numeroSequencialFaturaContaCartao: numeroSequencialFaturamento };
    return { linhaDigitavel: slipOf(invoiceOf({ customer, bank, body }), bank).typedLine };
  }),
  answer(requestCardsBillBarcode, ({ body, customer, bank }) => {
    const invoices = invoicesOf(cardOfAccount(customer, body.numeroContaCartao), bank.clock.now());
    const next = invoices.find(({ total, paid }) => total > paid);
    return { centralCartoesV2: { linhaDigitavel: next && slipOf(next, bank).typedLine } };
  }),
  answer(requestInstallmentProposals, ({ body, customer, bank }) => ({
    listaTabelaProposta: proposalsOf(cardOfAccount(customer, body.numeroContaCartao), bank.clock.now()),
    percentualTaxaJurosAtualizacaoMonetaria: INSTALMENT_RATE,
  })),
  answer(
    requestInvoiceInstallment,
    (visit) => {
      const { body, user, bank } = visit;
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const [{ card }, now] = [invoiceOf(visit), bank.clock.now()];
      const proposal = proposalsOf(card, now).find(({ quantidadeParcelas }) => quantidadeParcelas === body.quantidadeParcelas);
      if (proposal?.valorTotal !== body.valorTotal) throw refuse(422, 'Esta proposta não vale mais');
      const [instalments, repays] = [proposal.quantidadeParcelas, cents(proposal.valorFinanciado)];
      const plan = bank.levy({ card, instalments, amount: cents(proposal.valorTotal), repays, description: INVOICE_PLAN });
      for (const { due } of owedOf(card, now)) bank.payInvoice({ card, due, plan });
      return DONE.centralCartoesV2;
    },
    { fields: { ...key, quantidadeParcelas: ANY, valorTotal: ANY, entradaValidacaoSenha6: ANY } },
  ),
];
