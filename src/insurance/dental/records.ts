// What the dental company sends and takes. Days are "31.12.2030", amounts in reais.

export interface DentalPlan {
  codigoItemComercializacaoLista: number;
  textoItemComercializacaoLista: string;
  /** One of `PAYMENT_PERIODS`. */
  codigoModalidadePagamento: number;
  textoModalidadePagamento: string;
  /** For one person, and for the whole period. */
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

/** The proposal, as it grows from step to step. */
export interface Quotation {
  /** Given by the company with the first saving. */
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
  /** Of who pays. */
  numeroSequencialEndereco?: number;
}

export interface ListedProposal {
  numeroCotacaoLista: number;
  codigoEstadoPropostaLista: number;
}

/** Somebody on the proposal: who pays, the holder, or a dependant. */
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
  /** The company knows this person already. */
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
  textoComplementoLocalizacao?: string;
  textoBairroLocalizacao: string;
  codigoMunicipioLocalizacao: number;
  textoMunicipioLocalizacao: string;
  textoUfLocalizacao: string;
  numeroCepLocalizacao: string;
}
