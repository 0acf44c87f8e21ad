/*
 * Answers the agenda's two requests in the sandbox and adds the agenda to the menu. The days come
 * from the past and planned lines of the books, the slips from those of the payments journey, so
 * the agenda agrees with what these hold at the time of the request.
 */
import { isToPay, numberOf, slipsOf } from '@/payments/dda/shared/sandbox';
import { ANY, answer, type MenuEntry, reais } from '@/sandbox';
import { linesIn, plannedIn } from '../books/sandbox';
import { dayOf } from '../books/sources/sandbox';
import { fetchDDAPeriodQuery, getDatesWithEvents } from './operations';

export const menu: MenuEntry[] = [{ group: 'Minhas finanças', place: 10, text: 'Agenda financeira', screen: 'Agenda' }];

const dates = { dataInicio: ANY, dataFim: ANY };

export const answers = [
  answer(
    getDatesWithEvents,
    (visit) => {
      const lines = [linesIn, plannedIn].flatMap((find) => find(visit, visit.body, visit.body.listaInstituicaoParticipante));
      // The set keeps each day once: three lines on 29 May give a single `dataTransacao`.
      return { listaLancamento: [...new Set(lines.map(({ day }) => day))].map((dataTransacao) => ({ dataTransacao })) };
    },
    { fields: { ...dates, listaInstituicaoParticipante: ANY } },
  ),
  answer(
    fetchDDAPeriodQuery,
    (visit) => {
      const { bank, body } = visit;
      // Both ends of the range count, so a slip due on `dataFim` itself is listed.
      const due = slipsOf(visit).filter(
        (slip) => isToPay(visit, slip) && body.dataInicio <= dayOf(slip.due) && dayOf(slip.due) <= body.dataFim,
      );
      return {
        listaBoleto: due.map((slip) => ({
          numeroIdentificacaoTitulo: numberOf(bank, slip),
          nomeBeneficiario: slip.issuer.name,
          dataVencimento: dayOf(slip.due),
          valorTitulo: reais(slip.amount),
        })),
      };
    },
    { fields: dates },
  ),
];
