import { gateway } from '@/core/request';
import { onAnyPath } from '../entry';
import { record } from '../record';

const imb = gateway('imb');

/** A simulation that the customer has made before. Amounts are in reais, rates in percent a year. */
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
>('v1/simulacoes/listar', { ...onAnyPath, read: ({ listaSimulacoes = [] }) => listaSimulacoes.map(SimulationSummary) });

/** One way to finance a home. `simulationNumber` is there once the customer has chosen it. */
export const Suggestion = record({
  code: ['codigoSugestao', ''],
  simulationNumber: ['numeroSimulacao', 0],
  financValue: ['valorFinanciado', ''],
  numberInstallments: ['quantidadeParcelas', 0],
  firstParcel: ['valorPrimeiraParcela', ''],
  cet: ['custoEfetivoTotal', ''],
  interestRateValue: ['taxaJuros', ''],
});
/** What comes from another source than the suggestions has no code. */
export type HiringData = Omit<ReturnType<typeof Suggestion>, 'code'> & { code?: string };

interface SuggestionQuery {
  valorImovel: string;
  valorSolicitado: string;
  prazo: number;
  /** "1": to live in. */
  tipoImovel: string;
  siglaUf: string;
  codigoMunicipio: number;
}
export const listSuggestions = imb.post<SuggestionQuery, HiringData[], { listaSugestoes?: Parameters<typeof Suggestion>[0][] }>(
  'v1/simulacoes/sugerir',
  { read: ({ listaSugestoes = [] }) => listaSugestoes.map(Suggestion) },
);

/** Makes a simulation of it. The same suggestion always becomes the same one. */
export const hireSelectedSujestion = imb.post<HiringData, { numeroSimulacao: number }>('v1/simulacoes/contratarSugestao', {
  changes: true,
  empty: 'A simulação não foi registrada.',
});
