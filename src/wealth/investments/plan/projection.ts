/*
 * Turns the bank's projected courses into figures that screens can compare. `project` requests the
 * courses, and `prepareProjection` keeps one for the portfolio and one for the CDI and works out
 * the yield ratios. `scenariosOf` then reads the final values from that result. The last entry of
 * a course is taken as its end, so months must be in ascending order.
 */
import { Money } from '@/core/text';
import { listProjection, PROJECTED, type ProjectedMonth, type ProjectionLevel, type ProjectionRequest } from './operations';

const FIGURES = { min: 'valorMinimo', base: 'valorBase', max: 'valorMaximo' } as const;
export type Mode = keyof typeof FIGURES;

export const valueIn = (month: ProjectedMonth, mode: Mode) => month[FIGURES[mode]];

export interface Projection {
  /** The development of the portfolio and of the CDI rate. Either can be missing. */
  listaNivel: ProjectionLevel[];
  /**
   * 100 means the same yield as the CDI. Undefined if there is nothing to compare with.
   */
  portfolioPerCdiAbaixo?: number;
  portfolioPerCdiBase?: number;
  portfolioPerCdiAcima?: number;
}

export const monthsOf = (levels: ProjectionLevel[], code = PROJECTED.PORTFOLIO) =>
  levels.find((level) => level.codigoNivel === code)?.listaPeriodo ?? [];

/**
 * Subtracts in cents to avoid rounding errors of decimals. Negative if the value is below what was
 * paid in.
 */
const gain = (value: number, { valorAplicado }: ProjectedMonth) => Money.minus(Money.cents(value), Money.cents(valorAplicado));

/** The portfolio's yield at the end, in per cent of the yield of the same money at the CDI rate. */
function calcCDI(levels: ProjectionLevel[], mode: Mode): number | undefined {
  const [own, cdi] = [monthsOf(levels).at(-1), monthsOf(levels, PROJECTED.CDI).at(-1)];
  // The negated comparison also catches NaN. Without a positive CDI yield, the division would give
  // no usable percentage.
  if (!own || !cdi || !(gain(cdi.valorBase, cdi) > 0)) return undefined;
  return (100 * gain(valueIn(own, mode), own)) / gain(cdi.valorBase, cdi);
}

export function prepareProjection(all: ProjectionLevel[]): Projection {
  // The portfolio always precedes the CDI, whatever order the bank uses. `flatMap` lets a missing
  // course vanish instead of leaving a gap.
  const listaNivel = [PROJECTED.PORTFOLIO, PROJECTED.CDI].flatMap(
    (code) => all.findLast((each) => each.codigoNivel === code) ?? [],
  );
  return {
    listaNivel,
    portfolioPerCdiAbaixo: calcCDI(listaNivel, 'min'),
    portfolioPerCdiBase: calcCDI(listaNivel, 'base'),
    portfolioPerCdiAcima: calcCDI(listaNivel, 'max'),
  };
}

export const project = async (request: ProjectionRequest) => prepareProjection(await listProjection(request));

export interface Scenario {
  mode: Mode;
  name: string;
  /** The final value in reais. */
  value: number;
  perCdi?: number;
}

/** The expected scenario comes first. */
export function scenariosOf(projection: Projection): Scenario[] {
  const end = monthsOf(projection.listaNivel).at(-1);
  if (!end) return [];
  return [
    { mode: 'base', name: 'Cenário esperado', value: end.valorBase, perCdi: projection.portfolioPerCdiBase },
    { mode: 'min', name: 'Cenário pessimista', value: end.valorMinimo, perCdi: projection.portfolioPerCdiAbaixo },
    { mode: 'max', name: 'Cenário otimista', value: end.valorMaximo, perCdi: projection.portfolioPerCdiAcima },
  ];
}
