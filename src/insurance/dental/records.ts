// The dental company's data. Dates are "31.12.2030", amounts in reais.

export interface DentalPlan {
  codigoItemComercializacaoLista: number;
  textoItemComercializacaoLista: string;
  /** One of `PAYMENT_PERIODS`. */
  codigoModalidadePagamento: number;
  textoModalidadePagamento: string;
  /** The price for one person and the whole period. */
  valorPremioDesconto: number;
  codigoProduto: number;
  codigoModalidade: number;
  /** The same for a monthly plan and its yearly variants. */
  codigoProdutoOdontologico: number;
  cardText?: string;
}

export interface DentalCoverage {
  nomeCobertura: string;
  textoCobertura: string;
}

/** The proposal, to which each step adds data. */
export interface Quotation {
  /** Assigned by the dental company when the proposal is first saved. */
  numeroCotacao?: number;
  codigoItemComercializacaoCotacao?: number;
  textoItemComercializacaoCotacao?: string;
  codigoProdutoCotacao?: number;
  codigoClassificacaoProduto?: number;
  codigoModalidadeCotacao?: number;
  codigoModalidadePagamentoCotacao?: number;
  codigoEstadoProposta?: number;
  dataCotacao?: string;
  diaDebitoCotacao?: number;
  codigoDependenciaDebito?: number;
  codigoDependenciaContratante?: number;
  numeroContaCorrenteDebito?: number;
  codigoFormaPagamentoCotacao?: number;
  textoFormaPagamentoCotacao?: string;
  /** For one person. */
  valorPremio?: number;
  /** The payer's address. */
  numeroSequencialEndereco?: number;
}

export interface ListedProposal {
  numeroCotacaoLista: number;
  codigoEstadoPropostaLista: number;
}

/** A person in the proposal: the payer, the main insured person or a dependant. */
export interface DentalPerson {
  codigoTipoBeneficiario: number;
  textoTipoBeneficiario?: string;
  textoNome?: string;
  textoNomeMae?: string;
  numeroCpf?: number;
  codigoSexo?: number;
  dataNascimento?: string;
  codigoEndereco?: number;
  valorPremioInicio?: number;
  codigoEmail?: number;
  textoEmail?: string;
  numeroDdd?: number;
  numeroTelefone?: number;
  /** Set if the dental company already knows this person. */
  numeroMci?: number;
}

export interface DentalClient {
  numeroCpfCliente: number;
  codigoSexo?: string;
  dataNascimentoCliente: string;
  nomeCliente: string;
  nomeMae: string;
}

export interface Parcel {
  codigoEstadoParcela: number;
  numeroSolicitacaoParcela?: number;
}

export interface Parameter {
  codigoParametro: number;
  /** A plan's code. */
  valorParametro: string;
  textoDescricaoParametro: string;
}

export interface FoundPlace {
  nmLgr?: string;
  txCmptNmLgr?: string;
  nmBai?: string;
  cdMun: number;
  nmMun: string;
  sgUf: string;
}

export interface DentalAddress {
  numeroSequencialEndereco: number;
  textoLocalizacao: string;
  textoComplementoLocalizacao: string;
  textoBairroLocalizacao: string;
  codigoMunicipioLocalizacao: number;
  textoMunicipioLocalizacao: string;
  textoUfLocalizacao: string;
  numeroCepLocalizacao: string;
}
