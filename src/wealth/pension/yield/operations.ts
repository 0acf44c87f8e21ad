/*
 * Describes the requests for the yields of a plan and finds the percentage of one fund in one
 * period. The ids in PERIODS are sent as `periodo` and compared with `textoPeriodicidade`, so they
 * must keep the server's spelling, while the labels can change freely.
 */
import { pension } from '../shared/answers';
import type { OfPlan } from '../shared/operations';

export const PERIODS = [
  { id: 'ANO', label: 'No ano' },
  { id: '12 MESES', label: '1 ano' },
  { id: '36 MESES', label: '3 anos' },
  { id: '60 MESES', label: '5 anos' },
];

interface FundYield {
  nomeFundo: string;
  listaInformacaoRentabilidade?: { textoPeriodicidade: string; valorPercentual: number }[];
}

/**
 * An answer without a list becomes an empty one, and the rates of its funds are then NaN.
 */
export const planYieldRequest = pension.get<OfPlan, FundYield[], { listaInvestimento?: FundYield[] }>(
  'v1/matriculas/{matricula}/rentabilidade',
  { read: (answer) => answer.listaInvestimento ?? [] },
);

type Total = { valorRendimento: number };
export const totalYieldRequest = pension.get<OfPlan & { periodo: string }, Total>('v1/matriculas/{matricula}/rendimento');

/** NaN, which is shown as unknown, for example if the fund is younger than the period. */
export const getRentability = (yields: FundYield[], fund: string, period: string) =>
  yields
    .find(({ nomeFundo }) => nomeFundo === fund)
    ?.listaInformacaoRentabilidade?.find(({ textoPeriodicidade }) => textoPeriodicidade === period)?.valorPercentual ??
  Number.NaN;
