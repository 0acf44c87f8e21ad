/** The bank's letters for yes and no. */
export type Flag = 'S' | 'N';

/** Names a proposal, whose first version is the only one here. */
export interface ProposalKey {
  numeroProposta: number;
}
export interface ProposalVersion extends ProposalKey {
  numeroVersaoProposta: number;
}

/** A proposal, or the operation that it has become, among the customer's others. */
export interface ListedProposal extends ProposalKey {
  textoDescricaoItem: string;
  indicadorPecuaria: Flag;
  /** One of `ProposalState`. */
  codigoEstadoProposta: number;
  numeroUnicoOperacao: number;
  indicadorExclusaoProposta: Flag;
}

/** What the bank holds of a proposal that is still being filled in. */
export interface Proposal extends ProposalKey {
  /** What is financed, such as soy beans. */
  codigoItem: number;
  codigoSequencialEmpreendimento: number;
  textoDescricaoItem: string;
  indicadorPecuaria: Flag;
  quantidadeAreaUnidade: number;
}

/** One way to grow or raise something, with what it is expected to yield. */
export interface BankableItem {
  codigoItem: number;
  codigoSequencialEmpreendimento: number;
  textoDescricaoItem: string;
  indicadorPecuaria: Flag;
  /** "ha" or "cabeças": what its size is counted in. */
  nomeUnidadeMedida: string;
  quantidadeProdutividadeAgropecuario: number;
  /** "sc/ha" */
  nomeUnidadeProdutividade: string;
}

export interface SoilAndSeed {
  codigoTipoSolo?: number;
  codigoCicloCultivoBancoCentralBrasil?: number;
  codigoCicloCultivoKovara?: number;
}

/** Days are written "DD.MM.YYYY". */
export interface PlantingCalendar {
  /** "N": this crop has none. */
  indicadorExibirData: Flag;
  nomeItem: string;
  valorAreaQuantidadeItem: number;
  nomeUnidadeMedida: string;
  indicadorExibirDataPlantio: Flag;
  indicadorExibirDataColheita: Flag;
  indicadorExibirIntervaloData: Flag;
  dataInicioPlantio: string;
  dataFimPlantio: string;
  dataInicioColheita: string;
  dataFimColheita: string;
}
export type PlantingDates = Pick<
  PlantingCalendar,
  'dataInicioPlantio' | 'dataFimPlantio' | 'dataInicioColheita' | 'dataFimColheita'
>;

/** A proposal on its way through the bank. */
export interface Tracking extends ListedProposal {
  /** Why the bank has returned or refused it, in its own words. */
  textoMotivo?: string;
  listaHistorico: { codigoEstadoProposta: number; data: string }[];
}
