import type { Flag, ProposalKey, ProposalVersion } from '../records';
import { ask, change, present, query } from '../requests';

/** The soil and the growing time of the seed, the latter both in the central bank's code and in our own. */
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
export const requestListSoilsAndCycles = ask<ProposalKey, SoilOptions, Partial<SoilOptions>>('propostas/solo-semente/opcoes', {
  read: ({ listaTipoSolo, listaCicloCultivo }) => ({
    listaTipoSolo: present(listaTipoSolo),
    listaCicloCultivo: present(listaCicloCultivo),
  }),
});
/** Also saves the climate and the planting period that were chosen for them. */
export const requestEditSoilAndSeed = change<ProposalKey & SoilAndSeed & { codigoClima: number; codigoPeriodoPlantio: number }>(
  'propostas/solo-semente/alterar',
);

export interface PlantingPeriod {
  codigoPeriodoPlantio: number;
  textoDescricao: string;
}
/** When planting is possible with this soil and seed. */
export const requestListPlantingPeriods = ask<ProposalKey & SoilAndSeed, { listaPeriodoPlantio?: PlantingPeriod[] }>(
  'propostas/periodos-plantio',
  { list: 'listaPeriodoPlantio' },
);
export const requestListClimates = ask<ProposalKey, { listaClima?: { codigoClima: number; textoDescricao: string }[] }>(
  'propostas/climas',
  { list: 'listaClima' },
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
export const requestPlantingCalendar = query<ProposalKey, PlantingCalendar>('calendario/consultar');
export const requestEditPlantingCalendar = change<ProposalKey & PlantingDates>('calendario/alterar');
