/*
 * Plays the bank's part for the schedule: it adds the menu entry for companies and answers the
 * request from the sandbox's accounts. The income is derived from the scheduled movements at each
 * request, so changes to an account show up in the next answer.
 */
import { DateUtil } from '@/core/date';
import { answer, findBusiness, type MenuEntry, reais, refuse } from '@/sandbox';
import { fetchData, NO_ENTRIES, NO_RIGHTS } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Conta e extrato',
    place: 30,
    text: 'Agenda de recebíveis',
    screen: 'SearchSchedule',
    description: 'O que vai entrar das vendas no cartão',
    kinds: ['PJ'],
  },
];

export const answers = [
  answer(fetchData, ({ account, customer, user }) => {
    // Only the company's first user may see its sales.
    if (user !== customer.users[0]) throw refuse(422, `${NO_RIGHTS} para esta transacao`);
    // Only movements that stem from a sale and go to this account count. Returning an empty array
    // makes `flatMap` drop the others.
    const listaOcorrencia = account.scheduled.flatMap(({ sale, to, date, amount }) =>
      sale && to === account
        ? {
            dataLiquidacao: DateUtil.format(date),
            nomeCredenciadora: findBusiness(sale.cnpj)?.name,
            numeroCnpj: sale.cnpj,
            nomeBandeira: sale.brand,
            valorDisponivel: reais(amount),
            valorUtilizado: reais(sale.used),
          }
        : [],
    );
    // An empty schedule is refused rather than answered with an empty list, and `refusalTitle`
    // recognises it by this exact text.
    if (listaOcorrencia.length === 0) throw refuse(422, NO_ENTRIES);
    return { listaOcorrencia };
  }),
];
