/*
 * Answers both yield requests in the sandbox: the percentages are worked out per fund and period,
 * and the total comes from the plan's own entries.
 */
import { addUp, answer, reais } from '@/sandbox';
import { FUNDS, planIn, yieldOver } from '../shared/sandbox';
import { PERIODS, planYieldRequest, totalYieldRequest } from './operations';

/**
 * "12 MESES" gives 12. "ANO" has no number, so the months of this year count, which is 3 in March.
 */
const monthsOf = (period: string, now: Date) => Number.parseInt(period, 10) || now.getMonth() + 1;

export const answers = [
  answer(planYieldRequest, ({ bank: { clock } }) => ({
    listaInvestimento: FUNDS.map((fund) => ({
      nomeFundo: fund.name,
      listaInformacaoRentabilidade: PERIODS.map(({ id }) => ({
        textoPeriodicidade: id,
        valorPercentual: yieldOver(fund, monthsOf(id, clock.now()), clock.now()),
      })),
    })),
  })),
  answer(totalYieldRequest, (visit) => {
    const now = visit.bank.clock.now();
    // The current month counts as one of the months. In March, 3 months begin on 1 January, and 12
    // give a negative month, which Date turns into April of the year before.
    const from = new Date(now.getFullYear(), now.getMonth() + 1 - monthsOf(visit.body.periodo, now), 1);
    const earned = planIn(visit).entries.filter(({ kind, date }) => kind === 'yield' && date >= from);
    return { valorRendimento: reais(addUp(earned.flatMap(({ parts }) => parts))) };
  }),
];
