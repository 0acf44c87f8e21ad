import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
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

export const loadProductYield = ({ textoSubModalidade, ...product }: Parameters<typeof requestProfitabilityVolatility>[0]) =>
  requestProfitabilityVolatility({
    ...product,
    textoSubModalidade: textoSubModalidade === NO_SUBMODALITY ? '' : textoSubModalidade,
  }).then(known);

export const loadPortfolioYield = () => requestTotalProfitabilityVolatility().then(known);

/** The total yield up to each month, in per cent, including compound interest. */
export function accumulate(months: MonthYield[]): number[] {
  let worth = 1;
  return months.map(({ percentualRentabilidade }) => {
    worth *= 1 + percentualRentabilidade / 100;
    return (worth - 1) * 100;
  });
}

export const yieldOver = (months: MonthYield[]) => accumulate(months).at(-1) ?? 0;

/** The last months of an investment, with the CDI rate for the same months. */
export function lastMonths({ listaRentabilidade = [], listaRentabilidadeCDI = [] }: Profitability, count: number) {
  const months = (listaRentabilidade.length > 0 ? listaRentabilidade : listaRentabilidadeCDI)
    .slice(-count)
    .map((each) => each.mesReferencia);
  const within = (all: MonthYield[]) => all.filter(({ mesReferencia }) => months.includes(mesReferencia));
  return { months, own: within(listaRentabilidade), cdi: within(listaRentabilidadeCDI) };
}

/** The months in the same year as the latest one. */
export function monthsOfYear(months: MonthYield[]): MonthYield[] {
  const year = months.at(-1)?.mesReferencia.slice(0, 4);
  return months.filter(({ mesReferencia }) => mesReferencia.slice(0, 4) === year);
}
