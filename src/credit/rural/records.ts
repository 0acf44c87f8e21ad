/** The bank's values for yes and no. */
export type Flag = 'S' | 'N';

/** Identifies a proposal. The app only uses its first version. */
export interface ProposalKey {
  numeroProposta: number;
}
export interface ProposalVersion extends ProposalKey {
  numeroVersaoProposta: number;
}

/** An item in the customer's list: a proposal, or the loan that it has become. */
export interface ListedProposal extends ProposalKey {
  textoDescricaoItem: string;
  indicadorPecuaria: Flag;
  /** One of `ProposalState`. */
  codigoEstadoProposta: number;
  numeroUnicoOperacao: number;
  indicadorExclusaoProposta: Flag;
}

/** The bank's data about a proposal that isn't finished yet. */
export interface Proposal extends ProposalKey {
  /** What is financed, for example soya. */
  codigoItem: number;
  codigoSequencialEmpreendimento: number;
  textoDescricaoItem: string;
  indicadorPecuaria: Flag;
  quantidadeAreaUnidade: number;
}

/** A proposal that the bank is processing. */
export interface Tracking extends ListedProposal {
  /** In reais. */
  valorProposta: number;
  /** The bank's reason for returning or refusing it. */
  textoMotivo?: string;
  listaHistorico?: { codigoEstadoProposta: number; data: string }[];
}
