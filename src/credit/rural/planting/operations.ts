import type { Flag, ProposalKey, ProposalVersion } from '../records';
import { agro, change } from '../requests';

/** The soil and the growing time of the seed, the latter both in the central bank's code and in our own. */
export interface SoilAndSeed {
  codigoTipoSolo?: number;
  codigoCicloCultivoBancoCentralBrasil?: number;
  codigoCicloCultivoKovara?: number;
}
export const requestConsultSoilAndSeed = agro.post<ProposalVersion & { numeroSequencialItemProposto: number }, SoilAndSeed>(
  'v1/propostas/solo-semente/consultar',
);

type Cycle = Required<Omit<SoilAndSeed, 'codigoTipoSolo'>> & { textoDescricao: string };
interface SoilOptions {
  listaTipoSolo: { codigoTipoSolo: number; textoDescricao: string }[];
  listaCicloCultivo: Cycle[];
}
export const requestListSoilsAndCycles = agro.post<ProposalKey, SoilOptions>('v1/propostas/solo-semente/opcoes');
/** Also saves the climate and the planting period that were chosen for soil and seed. */
export const requestEditSoilAndSeed = change<ProposalKey & SoilAndSeed & { codigoClima: number; codigoPeriodoPlantio: number }>(
  'v1/propostas/solo-semente/alterar',
);

interface PlantingPeriod {
  codigoPeriodoPlantio: number;
  textoDescricao: string;
}
/** When planting is possible with this soil and seed. */
export const requestListPlantingPeriods = agro.post<ProposalKey & SoilAndSeed, { listaPeriodoPlantio?: PlantingPeriod[] }>(
  'v1/propostas/periodos-plantio',
);
export const requestListClimates = agro.post<ProposalKey, { listaClima?: { codigoClima: number; textoDescricao: string }[] }>(
  'v1/propostas/climas',
);

/** Dates are "DD.MM.YYYY". */
export interface PlantingDates {
  dataInicioPlantio: string;
  dataFimPlantio: string;
  dataInicioColheita: string;
  dataFimColheita: string;
}
export interface PlantingCalendar extends PlantingDates {
  /** "N" if this crop doesn't need a date. */
  indicadorExibirData: Flag;
  nomeItem: string;
  valorAreaQuantidadeItem: number;
  nomeUnidadeMedida: string;
  indicadorExibirDataPlantio: Flag;
  indicadorExibirDataColheita: Flag;
  indicadorExibirIntervaloData: Flag;
}
export const requestPlantingCalendar = agro.post<ProposalKey, PlantingCalendar>('v1/calendario/consultar');
export const requestEditPlantingCalendar = change<ProposalKey & PlantingDates>('v1/calendario/alterar');
