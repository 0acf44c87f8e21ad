import type { Flag, ProposalKey, ProposalVersion } from '../records';
import { ask, change, query } from '../requests';

/** The soil, and how long the seed takes by the central bank's code and by our own. */
export interface SoilAndSeed {
  codigoTipoSolo?: number;
  codigoCicloCultivoBancoCentralBrasil?: number;
  codigoCicloCultivoKovara?: number;
}
export const requestConsultSoilAndSeed = ask<ProposalVersion & { numeroSequencialItemProposto: number }, SoilAndSeed>(
  'propostas/solo-semente/consultar',
);

export type Cycle = Required<Omit<SoilAndSeed, 'codigoTipoSolo'>> & { textoDescricao: string };
interface SoilOptions {
  listaTipoSolo: { codigoTipoSolo: number; textoDescricao: string }[];
  listaCicloCultivo: Cycle[];
}
export const requestListSoilsAndCycles = ask<ProposalKey, SoilOptions>('propostas/solo-semente/opcoes');
/** With the climate and the planting period that were chosen for them. */
export const requestEditSoilAndSeed = change<ProposalKey & SoilAndSeed & { codigoClima: number; codigoPeriodoPlantio: number }>(
  'propostas/solo-semente/alterar',
);

/** The zoning says when each soil and seed may be planted. */
export const requestListPlantingPeriods = ask<
  ProposalKey & SoilAndSeed,
  { listaPeriodoPlantio?: { codigoPeriodoPlantio: number; textoDescricao: string }[] }
>('propostas/periodos-plantio');
export const requestListClimates = ask<ProposalKey, { listaClima?: { codigoClima: number; textoDescricao: string }[] }>(
  'propostas/climas',
);

/** Days are written "DD.MM.YYYY". */
export interface PlantingDates {
  dataInicioPlantio: string;
  dataFimPlantio: string;
  dataInicioColheita: string;
  dataFimColheita: string;
}
export interface PlantingCalendar extends PlantingDates {
  /** "N": this crop has none. */
  indicadorExibirData: Flag;
  nomeItem: string;
  valorAreaQuantidadeItem: number;
  nomeUnidadeMedida: string;
  indicadorExibirDataPlantio: Flag;
  indicadorExibirDataColheita: Flag;
  indicadorExibirIntervaloData: Flag;
}
export const requestPlantingCalendar = query<ProposalKey, PlantingCalendar>('calendario/consultar');
export const requestEditPlantingCalendar = change<ProposalKey & PlantingDates>('calendario/alterar');
