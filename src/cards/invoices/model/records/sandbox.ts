import { DateUtil } from '@/core/date';
import {
  type Bank,
  billedIn,
  boughtWithin,
  type Card,
  type Customer,
  dayText,
  debitOf,
  debitTimeOf,
  type Invoice,
  invoiceKey,
  invoicesOf,
  leftFor,
  type Purchase,
  paidWith,
  pointsOn,
  reais,
  refuse,
  type Slip,
  scheduledFor,
  sumOf,
} from '@/sandbox';
import { cardOfAccount } from '../../../store/sandbox';
import type { Bill, BillKey, BillSummary } from '../invoice';
import type { BillEntries } from '../operations';
import type { Authorization, TransactionRecord } from '../purchase';

/** "YYYYMM", which is also an invoice's sequence number. */
export const monthOf = ({ due }: { due: Date }) => DateUtil.format(due, 'YYYYMM');

export function invoiceOf({ customer, bank, body }: { customer: Customer; bank: Bank; body: BillKey }): Invoice {
  const invoices = invoicesOf(cardOfAccount(customer, body.numeroContaCartao), bank.clock.now());
  const invoice = invoices.find((each) => monthOf(each) === String(body.numeroSequencialFaturaContaCartao));
  if (!invoice) throw refuse(422, 'Fatura não encontrada');
  return invoice;
}

const amountsOf = (invoice: Invoice) => ({
  dataVencimentoFatura: dayText(invoice.due),
  valorSaldoFaturaContaCartao: reais(billedIn(invoice)),
  valorPagamentoFatura: reais(invoice.paid),
  valorPagamentoMinimoFatura: reais(invoice.minimum),
});

/** What wasn't paid is owed with the next invoice, but that doesn't make this one paid. */
const stateOf = ({ state, carriedOn, paid }: Invoice) => (carriedOn <= 0 ? state : paid > 0 ? 'PGTO PARCIAL' : 'VENCIDA');

export const billOf = (invoice: Invoice): Bill => ({
  ...amountsOf(invoice),
  numeroContaCartao: Number(invoice.card.id),
  numeroSequencialFaturaContaCartao: Number(monthOf(invoice)),
  numeroSequencialTitularidadePortador: 1,
  nomeModalidade: `${invoice.card.name} ${invoice.card.brand}`,
  codigoEstadoFatura: stateOf(invoice),
});

export function summaryOf(invoice: Invoice, now: Date): BillSummary {
  const { card, due, state } = invoice;
  const before = monthOf({ due: new Date(due.getFullYear(), due.getMonth() - 1) });
  const former = invoicesOf(card, now).find((each) => monthOf(each) === before);
  // If the automatic debit has failed, the customer has to pay the invoice.
  const isDebited =
    due > now ? debitOf(invoice).isDebitedAutomatically : state === 'FECHADA' && debitTimeOf(invoice, now) !== undefined;
  return {
    ...amountsOf(invoice),
    valorSaldoAnteriorFatura: reais(former ? billedIn(former) + Math.max(0, former.carriedOn) : 0),
    valorPagamentoAgendado: reais(scheduledFor(invoice)),
    indicadorDebitoContaCorrente: isDebited ? '1' : '0',
  };
}

/** How this part of a purchase is paid. */
function kindOf(card: Card, { purchase, number }: Invoice['items'][number]): string {
  const { instalments, isMonthly, amount, reference } = purchase;
  if (instalments > 1) return `Parcela ${number} de ${instalments}`;
  if (isMonthly) return 'Mensal';
  if (amount < 0) return 'Devolução';
  return reference === card.id ? 'Cobrança do banco' : 'À vista';
}

/** A purchase's `codigoAprovacaoTransacao`. */
export const approvalOf = ({ id }: Purchase) => String(id).padStart(6, '0');

/** How a purchase was paid: the price in the shop's currency, and the number of instalments, which is 0 for a single payment. */
export const pricedOf = ({ amount, foreign, instalments }: Purchase) => ({
  codigoMoedaOriginal: foreign?.currency ?? 986,
  valorTransacaoMoedaOriginal: reais(foreign?.amount ?? amount),
  quantidadeParcelaTransacao: instalments > 1 ? instalments : 0,
});

export function transactionOf(card: Card, item: Invoice['items'][number]): TransactionRecord {
  const { purchase, number, amount } = item;
  const { date, description } = purchase;
  const plastic = paidWith(card, purchase);
  const priced = pricedOf(purchase);
  const count = priced.quantidadeParcelaTransacao;
  return {
    numeroContaCartao: Number(card.id),
    numeroCartaoCredito: plastic.number,
    numeroSequencialTitularidadePortador: plastic.kind === 'additional' ? 2 : 1,
    nomeModalidade: `${card.name} ${card.brand}`,
    textoTituloTransacao: description,
    dataDiaTransacao: date.getDate(),
    dataMesTransacao: date.getMonth() + 1,
    dataAnoTransacao: date.getFullYear(),
    horaTransacao: DateUtil.format(date, 'HHmmss'),
    codigoAprovacaoTransacao: approvalOf(purchase),
    codigoTipoTransacao: 2,
    codigoModuloProcessador: 'P1',
    codigoForma: 'C',
    ...priced,
    valorTransacaoReal: reais(purchase.amount),
    dataMovimentoContaCartao: dayText(date),
    textoMovimentoContaCartao: description,
    valorMovimentoContaCartao: reais(amount),
    numeroParcelaMovimentoCompra: count && number,
    quantidadeParcelaMovimentoCompra: count,
    quantidadePontoTransacao: pointsOn(card, boughtWithin(card, item), purchase.points),
    textoData: dayText(date).slice(0, 5),
    tipoCompra: kindOf(card, item),
  };
}

const authorizationOf = (card: Card, purchase: Purchase): Authorization => ({
  numeroPlastico: paidWith(card, purchase).number,
  nomeEstabelecimento: purchase.description,
  valorOriginalAutorizacao: reais(purchase.amount),
  dataAutorizacao: DateUtil.format(purchase.date, 'DD.MM.YYYY'),
  horaAutorizacaoOriginal: Number(DateUtil.format(purchase.date, 'HHmmss')),
  codigoAprovacaoTransacao: approvalOf(purchase),
});

/** Unpaid amounts carried over from the previous invoice and to the next one, written as payments. The former is negative. */
export const restsOf = ({ broughtIn, carriedOn, opens, closes, due }: Invoice) =>
  [
    // What was paid too much counts as soon as the invoice opens, so that nobody reads a day that is still to come.
    { date: broughtIn < 0 ? opens : closes, amount: -broughtIn, description: 'Saldo da fatura anterior' },
    { date: due, amount: carriedOn, description: 'Saldo levado à próxima fatura' },
  ].filter(({ amount }) => amount);

const POSTED_AFTER = 2 * 86_400_000;

export function entriesOf(invoice: Invoice, now: Date): BillEntries {
  const { card, items, state } = invoice;
  // Shops take two days to confirm a sale. The bank's own charges are posted at once.
  const pending = items.filter(
    ({ purchase: { date, instalments, reference } }) =>
      state === 'ABERTA' && instalments === 1 && !reference && +now - +date < POSTED_AFTER,
  );
  const posted = items.filter((item) => !pending.includes(item));
  // Additional cards that were replaced since still have their purchases.
  const plastics = new Set([...card.extras, ...items.map(({ purchase }) => paidWith(card, purchase))]);
  const additional = [...plastics].filter(({ kind }) => kind === 'additional');
  const isForThis = (each: { due: Date }) => monthOf(each) === monthOf(invoice);
  const listed = (chosen: typeof items) => chosen.map((item) => transactionOf(card, item));
  return {
    lancamentosTitular: listed(posted.filter(({ purchase }) => purchase.plastic?.kind !== 'additional')),
    lancamentosAdicionais: additional.map((plastic) => ({
      nomePortador: `Adicional final ${plastic.ending}`,
      lancamentos: listed(posted.filter(({ purchase }) => purchase.plastic === plastic)),
    })),
    autorizacoes: pending.map(({ purchase }) => authorizationOf(card, purchase)),
    valorTotalPendente: reais(sumOf(pending)),
    creditos: [
      ...card.payments.filter(isForThis).map((payment) => ({
        ...payment,
        description: payment.plan ? 'Valor parcelado' : 'Pagamento recebido',
      })),
      ...card.credits.filter(isForThis),
      ...restsOf(invoice),
    ].map(({ date, amount, description }) => ({
      dataMovimentoContaCartao: dayText(date),
      textoData: dayText(date).slice(0, 5),
      textoMovimentoContaCartao: description,
      valorMovimentoContaCartao: -reais(amount),
    })),
  };
}

/** There is one payment slip per invoice. It can be paid in parts, and also after the next invoice has closed. */
export function slipOf(invoice: Invoice, bank: Bank): Slip {
  const { card, due } = invoice;
  const slips = bank.records('invoice slips', () => new Map<string, Slip>());
  const slip =
    slips.get(invoiceKey(invoice)) ??
    bank.slips.issue({
      issuer: { name: `Fatura ${card.name}` },
      amount: 0,
      due,
      invoice: invoiceKey(invoice),
      repaysCredit: true,
      left: () => leftFor({ card, due }, bank.clock.now()),
      onPaid: ({ amount }) => bank.creditInvoice({ card, due, amount }),
      meaningFor: (by) => (by.cards.includes(card) ? 'invoice' : undefined),
    });
  slips.set(invoiceKey(invoice), slip);
  return slip;
}
