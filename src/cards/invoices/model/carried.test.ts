/*
 * Checks what becomes of an invoice's debt once a later invoice has closed, after a part payment
 * and after none. Both tests move the sandbox clock forward, then turn the sandbox's invoices into
 * the bank's answers and pass these to the functions behind the screens.
 */
import { expect, test } from 'vitest';
import { dayText, invoicesOf, startSandbox } from '@/sandbox';
import { buildMonthSections } from '../history/months';
import { periodsOfMonths, selectedIndex } from './periods';
import { billOf, entriesOf, summaryOf } from './records/sandbox';
import { createSections } from './sections';
import { CARRIED_ON_TEXT, getBillIconColor, getStringBillSituation, situationOf } from './situation';

test('the invoice after a partly paid one shows how high that was, and what is left of it as a debt', async () => {
  const { bank, logIn } = startSandbox();
  const {
    cards: [card],
  } = await logIn('marina');
  // A function, since the clock moves during the test and the invoices depend on the current time.
  const now = () => bank.clock.now();
  const open = invoicesOf(card, now()).find(({ state }) => state === 'ABERTA');
  if (!open) throw new Error('There is no open invoice');
  // Rounds up to whole days, so that the clock never stops short of closing: 2.25 days become 3.
  bank.clock.advance(Math.ceil((+open.closes - +now()) / 86_400_000));
  const closed = () => invoicesOf(card, now()).filter(({ closes }) => closes <= now());
  const { due, total } = closed().at(-1) ?? open;
  // Leaves 10_000 cents unpaid, which is the 100 reais expected below as the debt.
  bank.creditInvoice({ card, due, amount: total - 10_000 });
  // Longer than any month, so the next invoice closes too.
  bank.clock.advance(32);

  const next = closed().at(-1) ?? open;
  expect(summaryOf(next, now()).valorSaldoAnteriorFatura).toBe(total / 100);
  const owed = createSections(entriesOf(next, now()), billOf(next)).find(({ title }) => title === 'Saldo entre faturas');
  expect(owed?.data.map(({ entry }) => entry.valorMovimentoContaCartao)).toEqual([100]);

  // The former invoice is only partly paid, but nobody can pay the rest any more.
  const months = invoicesOf(card, now()).map((invoice) => ({
    ano: invoice.due.getFullYear(),
    mes: invoice.due.getMonth() + 1,
    faturasMes: [billOf(invoice)],
  }));
  const periods = periodsOfMonths(months, Number(card.id));
  const toPay = selectedIndex(periods);
  // The selected period must be the new invoice, with the partly paid one directly before it. If
  // the first period were selected, the slice would start at -1 and the comparison would fail.
  expect(periods.slice(toPay - 1, toPay + 1).map(({ fatura }) => fatura)).toEqual([
    expect.objectContaining({ codigoEstadoFatura: 'PGTO PARCIAL', dataVencimentoFatura: dayText(due) }),
    billOf(next),
  ]);
});

test('an invoice that nobody paid says in each list where its debt is now, and its month stays in the history', async () => {
  const { bank, logIn } = startSandbox();
  const { cards } = await logIn('bento');
  const now = () => bank.clock.now();
  // Covers any two months in a row, which leaves time for a later invoice to take over the debt.
  bank.clock.advance(62);
  const carried = cards.flatMap((card) => invoicesOf(card, now())).find(({ carriedOn, paid }) => carriedOn > 0 && !paid);
  if (!carried) throw new Error('Every invoice was paid');
  const bill = billOf(carried);
  expect([getStringBillSituation(bill), getBillIconColor(situationOf(bill))]).toEqual([CARRIED_ON_TEXT, 'billDefault']);
  const sections = buildMonthSections([{ ano: carried.due.getFullYear(), mes: carried.due.getMonth() + 1, faturasMes: [bill] }]);
  // One section with this one bill: a history that dropped the month would give an empty list.
  expect(sections.map(({ data }) => data)).toEqual([[bill]]);
});
