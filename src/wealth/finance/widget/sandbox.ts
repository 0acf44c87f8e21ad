/*
 * Answers the consumption and planning requests in the sandbox from its books instead of from
 * fixed sums, so an entry that a test adds changes the totals.
 */
import { ANY, answer, reais } from '@/sandbox';
import { groups } from '../books/catalogue/sandbox';
import { isSpent, linesIn, sumOf } from '../books/sandbox';
import { dayOf } from '../books/sources/sandbox';
import { fetchGroupConsumption, fetchPlanning } from './operations';

export const answers = [
  answer(
    fetchGroupConsumption,
    (visit) => {
      const spent = linesIn(visit, visit.body, visit.body.listaInstituicaoFinanceira).filter(isSpent);
      // Spending is negative in the books, so the sum is negated: entries of -990 and -10 cents
      // make a total of 1000 cents, which is then converted to reais.
      const totals = groups.map(({ codigoGrupoCategoria: codigoGrupo, ...group }) => ({
        codigoGrupo,
        nomeGrupo: group.nomeGrupoCategoria,
        codigoCorGrupo: group.codigoCorGrupoCategoria,
        valorTotalTransacaoGrupo: reais(
          -sumOf(spent.filter(({ sorted }) => sorted.codigoGrupoCategoriaVinculado === codigoGrupo)),
        ),
      }));
      // Drops groups without spending in the period, whose total is 0.
      return { listaGrupo: totals.filter(({ valorTotalTransacaoGrupo }) => valorTotalTransacaoGrupo > 0) };
    },
    { fields: { dataInicio: ANY, dataFim: ANY, listaInstituicaoFinanceira: ANY } },
  ),
  answer(fetchPlanning, (visit) => {
    // The first seven characters are the year and month: "2027-01-12" gives "2027-01", and so a
    // period from "2027-01-01" to today.
    const today = dayOf(visit.bank.clock.now());
    // No institutions are passed here, unlike for the totals by group.
    const spent = linesIn(visit, { dataInicio: `${today.slice(0, 7)}-01`, dataFim: today }).filter(isSpent);
    return { valorPrevisto: 5000, valorUtilizado: reais(Math.abs(sumOf(spent))) };
  }),
];
