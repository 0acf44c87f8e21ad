import { gateway, having } from '@/core/request';
import { onAnyPath } from '../entry';
import { record } from '../record';

const imb = gateway('imb');

/** One of the customer's earlier simulations. Amounts are in reais, rates in per cent per year. */
export const SimulationSummary = record({
  number: ['number', 0],
  value: ['value', 0],
  months: ['months', 0],
  firstParcel: ['firstParcel', 0],
  rate: ['rate', 0],
  cet: ['cet', 0],
});
export type SimulationSummary = ReturnType<typeof SimulationSummary>;
export const getSimulationList = imb.post<
  void,
  SimulationSummary[],
  { listaSimulacoes?: Parameters<typeof SimulationSummary>[0][] }
>('v1/simulacoes/listar', {
  ...onAnyPath,
  read: ({ listaSimulacoes = [] }) => listaSimulacoes.map(SimulationSummary),
});

/** One of the suggested ways to finance a home. `simulationNumber` is set once the customer has chosen it. */
export const Suggestion = record({
  code: ['codigoSugestao', ''],
  simulationNumber: ['numeroSimulacao', 0],
  financValue: ['valorFinanciado', ''],
  numberInstallments: ['quantidadeParcelas', 0],
  firstParcel: ['valorPrimeiraParcela', ''],
  cet: ['custoEfetivoTotal', ''],
  interestRateValue: ['taxaJuros', ''],
});
type WholeSuggestion = ReturnType<typeof Suggestion>;
type SuggestionAnswer = NonNullable<Parameters<typeof Suggestion>[0]>;
/**
 * Only the bank's suggestions have a code. They also keep the bank's own names, because the bank gets the chosen one back. Earlier
 * simulations may lack their costs.
 */
export type HiringData = Omit<WholeSuggestion, 'code' | 'cet' | 'interestRateValue'> &
  Partial<Pick<WholeSuggestion, 'code' | 'cet' | 'interestRateValue'>> &
  SuggestionAnswer;

interface SuggestionQuery {
  valorImovel: string;
  valorSolicitado: string;
  prazo: number;
  /** "1" if the customer will live there. */
  tipoImovel: string;
  siglaUf: string;
  codigoMunicipio: number;
}
export const listSuggestions = imb.post<SuggestionQuery, HiringData[], { listaSugestoes?: SuggestionAnswer[] }>(
  'v1/simulacoes/sugerir',
  { read: ({ listaSugestoes = [] }) => listaSugestoes.map((suggestion) => ({ ...suggestion, ...Suggestion(suggestion) })) },
);

/** Turns a suggestion into a simulation. Doing this again returns the same simulation. */
export const hireSelectedSujestion = imb.post<HiringData, { numeroSimulacao: number }>('v1/simulacoes/contratarSugestao', {
  changes: true,
  ...having('numeroSimulacao', 'A simulação não foi registrada.'),
});
