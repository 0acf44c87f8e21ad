/*
 * Answers the invoice requests from the records of the sandbox bank. The two lists gather the
 * invoices of all the customer's cards and group them by month, while the summary, the entries and
 * the detail look up one invoice with `invoiceOf`, which refuses the request if none matches. Time
 * is read from the bank's clock.
 */
import { DateUtil } from '@/core/date';
import { ANY, answer, type Customer, invoicesOf, scheduledFor } from '@/sandbox';
import { detailInvoice, requestBillSummary, requestBillTransactions, requestCardsBills, requestInvoiceList } from './operations';
import { billOf, entriesOf, invoiceOf, monthOf, summaryOf } from './records/sandbox';

const allOf = ({ cards }: Customer, now: Date) => cards.flatMap((card) => invoicesOf(card, now));
const fields = { numeroContaCartao: ANY, numeroSequencialFaturaContaCartao: ANY };

export const answers = [
  answer(requestCardsBills, ({ customer, bank }) => {
    const all = allOf(customer, bank.clock.now());
    const open = all
      .filter(({ state }) => state === 'ABERTA')
      .map(monthOf)
      .sort();
    // The earliest month in which at least one card has an unpaid invoice. It is marked for all
    // cards, and `periodsOfAccount` moves on from it for each account. If everything is paid, it
    // is undefined and no month gets "S".
    const [next] = all
      .filter(({ state }) => state !== 'PAGA')
      .map(monthOf)
      .sort();
    // First the invoice to pay next, then the past ones, then the future ones with instalments.
    const months = [...new Set(all.map(monthOf))].sort();
    const ahead = months.filter((month) => month > (open.at(-1) ?? ''));
    // With months 202603 to 202607 and 202605 the last open one, this gives 202605, 202604,
    // 202603, 202606, 202607.
    const ordered = [...months.filter((month) => !ahead.includes(month)).reverse(), ...ahead];
    const periodosFatura = ordered.map((anoMes) => ({
      anoMes,
      selected: anoMes === next ? 'S' : 'N',
      faturas: all.filter((invoice) => monthOf(invoice) === anoMes).map(billOf),
    }));
    return { centralCartoes: { periodosFatura } };
  }),
  answer(requestInvoiceList, ({ customer, bank }) => {
    const all = allOf(customer, bank.clock.now());
    return {
      meses: [...new Set(all.map(monthOf))]
        .sort()
        .reverse()
        .map((month) => ({
          mes: Number(month.slice(4)),
          ano: Number(month.slice(0, 4)),
          faturasMes: all.filter((invoice) => monthOf(invoice) === month).map(billOf),
        })),
      invoicePaymentIndicators: all.map((invoice) => ({
        numeroContaCartao: Number(invoice.card.id),
        invoiceDate: DateUtil.format(invoice.due),
        invoicePaymentIndicator: scheduledFor(invoice) > 0,
      })),
    };
  }),
  answer(requestBillSummary, (visit) => summaryOf(invoiceOf(visit), visit.bank.clock.now()), { fields }),
  answer(requestBillTransactions, (visit) => entriesOf(invoiceOf(visit), visit.bank.clock.now()), { fields }),
  answer(
    detailInvoice,
    (visit) => {
      const [invoice, now] = [invoiceOf(visit), visit.bank.clock.now()];
      // Both parts are merged into one flat object, from which `loadDetail` takes the entries out
      // again.
      return { centralCartoesV2: { detalheFatura: { ...summaryOf(invoice, now), ...entriesOf(invoice, now) } } };
    },
    { fields: { ...fields, dataVencimentoFatura: ANY } },
  ),
];
