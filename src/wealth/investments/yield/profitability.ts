import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { INVESTED } from '../shared/queries';
import {
  type MonthYield,
  type Profitability,
  requestProfitabilityVolatility,
  requestTotalProfitabilityVolatility,
} from './operations';

const NO_SUBMODALITY = '000000000';

function known(answer: Profitability | null): Profitability {
  if (!answer) throw new KovError(GENERAL_ERROR_MESSAGE);
  return answer;
}

export const productYieldQuery = (codigoProduto: number, codigoModalidade: number, subModality = '') => ({
  queryKey: ['yield', codigoProduto, codigoModalidade, subModality],
  queryFn: () =>
    requestProfitabilityVolatility({
      codigoProduto,
      codigoModalidade,
      textoSubModalidade: subModality === NO_SUBMODALITY ? '' : subModality,
    }).then(known),
});

export const portfolioYieldQuery = {
  queryKey: [INVESTED, 'yield'],
  queryFn: () => requestTotalProfitabilityVolatility().then(known),
};

/** What the months have yielded together up to each of them, in percent: a month's gain earns in the next ones too. */
export function accumulate(months: MonthYield[]): number[] {
  let worth = 1;
  return months.map(({ percentualRentabilidade }) => {
    worth *= 1 + percentualRentabilidade / 100;
    return (worth - 1) * 100;
  });
}

export const yieldOver = (months: MonthYield[]) => accumulate(months).at(-1) ?? 0;

/** The last months of an investment, and the CDI of just these. */
export function lastMonths({ listaRentabilidade = [], listaRentabilidadeCDI = [] }: Profitability, count: number) {
  const months = (listaRentabilidade.length > 0 ? listaRentabilidade : listaRentabilidadeCDI)
    .slice(-count)
    .map((each) => each.mesReferencia);
  const within = (all: MonthYield[]) => all.filter(({ mesReferencia }) => months.includes(mesReferencia));
  return { months, own: within(listaRentabilidade), cdi: within(listaRentabilidadeCDI) };
}

/** Those of the latest month's year. */
export function monthsOfYear(months: MonthYield[]): MonthYield[] {
  const year = months.at(-1)?.mesReferencia.slice(0, 4);
  return months.filter(({ mesReferencia }) => mesReferencia.slice(0, 4) === year);
}
