/*
 * Answers the request for all invoices by collecting those of every card and grouping them by the
 * month they fall due. Months are "YYYYMM" strings, whose alphabetical order is also their order
 * in time, and the sorting depends on that.
 */
import { DateUtil } from '@/core/date';
import { answer, type Invoice, invoicesOf, reais } from '@/sandbox';
import { type Bill, requestCardsBills } from './operations';

const monthOf = ({ due }: Invoice) => DateUtil.format(due, 'YYYYMM');

const billOf = ({ card, state, due, total }: Invoice): Bill => ({
  numeroContaCartao: card.id,
  nomeModalidade: `${card.name} ${card.brand}`,
  codigoEstadoFatura: state,
  dataVencimentoFatura: DateUtil.format(due, 'DD/MM/YYYY'),
  valorSaldoFaturaContaCartao: reais(total),
});

export const answers = [
  answer(requestCardsBills, ({ customer, bank }) => {
    const all = customer.cards.flatMap((card) => invoicesOf(card, bank.clock.now()));
    // Once sorted, the first is the earliest open month, which is marked as selected, and the last
    // is the limit beyond which months count as ahead.
    const open = all
      .filter(({ state }) => state === 'ABERTA')
      .map(monthOf)
      .sort();
    // What is to be paid next stands first, then the past, then what instalments will bring.
    const months = [...new Set(all.map(monthOf))].sort();
    // With months 202401 to 202405 and 202403 as the only open one, the order becomes 03, 02, 01,
    // 04, 05.
    const ahead = months.filter((month) => month > (open.at(-1) ?? ''));
    const ordered = [...months.filter((month) => !ahead.includes(month)).reverse(), ...ahead];
    const periodosFatura = ordered.map((anoMes) => ({
      anoMes,
      selected: anoMes === open[0] ? 'S' : 'N',
      faturas: all.filter((invoice) => monthOf(invoice) === anoMes).map(billOf),
    }));
    return { centralCartoes: { periodosFatura } };
  }),
];
