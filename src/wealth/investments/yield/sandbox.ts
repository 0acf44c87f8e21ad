/*
 * Answers the yield requests in the sandbox, for a single investment or for everything the
 * customer holds. Products get their monthly rates from investing.rateIn, whereas pension plans
 * and the total are calculated from the yields among their movements. Both ways produce months
 * oldest first, as the client expects, and the CDI series is added for comparison.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { ANY, answer, type InvestmentProduct, investing, wireDay } from '@/sandbox';
import { movementsOf } from '../../pension/shared/sandbox';
import { type MonthYield, requestProfitabilityVolatility, requestTotalProfitabilityVolatility } from './operations';

const monthOf = (date: Date) => DateUtil.format(date, 'YYYY-MM');
/**
 * With a count of 24, the shifts run from -23 to 0, so the list ends with the current month.
 */
const lastMonths = (now: Date, count: number) => Array.from({ length: count }, (_, place) => shift(now, place + 1 - count, 'M'));

export const monthsOf = (product: Pick<InvestmentProduct, 'rate' | 'swing'>, now: Date, count = 24): MonthYield[] =>
  lastMonths(now, count).map((date) => ({
    mesReferencia: monthOf(date),
    percentualRentabilidade: investing.rateIn(product, date),
  }));

type Movements = { kind: string; date: Date; amount: number; isCancelled?: boolean }[];

/** Each month's yield, relative to the amount that was invested before. */
function monthsEarned(investments: Movements[], now: Date): MonthYield[] {
  // flatMap drops the months for which an empty list is returned, so the result can have gaps or
  // be empty.
  return lastMonths(now, 24).flatMap((date) => {
    // What was invested before a yield is the sum of the movements in front of it, which requires
    // each list to be in order of time.
    const yields = investments.flatMap((movements) =>
      movements
        .filter((each) => each.kind === 'yield' && monthOf(each.date) === monthOf(date))
        .map((each) => ({ amount: each.amount, before: investing.sumOf(movements.slice(0, movements.indexOf(each))) })),
    );
    const before = yields.reduce((sum, each) => sum + each.before, 0);
    // Adding up before dividing weights the investments by size: gains of 100 on 10,000 and 500 on
    // 30,000 make 600 on 40,000, or 1.5%. The factor of 10,000 and the later division by 100 keep
    // two decimals.
    const gained = yields.reduce((sum, each) => sum + each.amount, 0);
    return before > 0
      ? { mesReferencia: monthOf(date), percentualRentabilidade: Math.round((10_000 * gained) / before) / 100 }
      : [];
  });
}

export const answers = [
  answer(
    requestProfitabilityVolatility,
    ({ body, bank, customer }) => {
      const product = investing.PRODUCTS.find(({ code }) => code === body.textoSubModalidade);
      const now = bank.clock.now();
      const plans = customer.pensionPlans.filter(({ number }) => number === body.textoSubModalidade);
      // The same field may hold a product's code or a pension plan's number. If it matches
      // neither, there are no movements and the list is empty.
      const listaRentabilidade = product ? monthsOf(product, now) : monthsEarned(plans.map(movementsOf), now);
      // The client reads a bare list as null, and known then throws an error.
      if (listaRentabilidade.length === 0) return [];
      return {
        listaRentabilidade,
        listaRentabilidadeCDI: monthsOf(investing.CDI, now),
        // The standard deviation of a sine wave, over one year.
        percentualVolatilidade: product && Number((product.swing * Math.sqrt(12 / 2)).toFixed(2)),
        dataCalculo: wireDay(now),
      };
    },
    { fields: { codigoProduto: ANY, codigoModalidade: ANY } },
  ),
  answer(requestTotalProfitabilityVolatility, ({ customer, bank }) => {
    const now = bank.clock.now();
    const listaRentabilidade = monthsEarned(
      [...customer.investments.map(({ movements }) => movements), ...customer.pensionPlans.map(movementsOf)],
      now,
    );
    // Unlike above, a record is sent even without yields. The CDI list has to be empty as well
    // then, or lastMonths in the client would take its months from it.
    return {
      listaRentabilidade,
      listaRentabilidadeCDI: listaRentabilidade.length > 0 ? monthsOf(investing.CDI, now) : [],
      dataCalculo: wireDay(now),
    };
  }),
];
