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

/** A proposal on its way through the bank. */
export interface Tracking extends ListedProposal {
  /** In reais. */
  valorProposta: number;
  /** Why the bank has returned or refused it, in its own words. */
  textoMotivo?: string;
  listaHistorico: { codigoEstadoProposta: number; data: string }[];
}
