// Data of the release system. Amounts are in reais.

export interface AllowedMovementForm {
  codigoFormaMovimentacaoPermitido: number;
  textoDescricaoFormaMovimentacao: string;
}

export interface CreditedAccount {
  codigoInstituicaoFinanceiraCredito: number;
  nomeInstituicaoFinanceiraCredito?: string;
  codigoAgenciaCredito: string;
  digitoVerificadorAgenciaCredito?: string;
  numeroContaCredito: string;
  digitoVerificadorContaCredito: string;
}

export interface Beneficiary {
  /** 1 for a person, 2 for a company. */
  codigoTipoBeneficiarioCredito: number;
  /** The CPF or CNPJ. */
  numeroIdentificadorBeneficiarioCredito: string;
  nomeBeneficiarioCredito: string;
}

/** Who may receive money for a financed enterprise, and how. */
export interface AllowedRecipientType {
  codigoTipoDestinatarioPermitido: number;
  textoDescricaoTipoDestinatario: string;
  nomeIconeExibicao?: string;
  formasMovimentacaoPermitidas: AllowedMovementForm[];
}

/** A recipient with their account and amount. The first two fields identify it within an instalment. */
export interface CreditDestination extends CreditedAccount, Beneficiary {
  /** 0 until the bank has saved it. */
  numeroSequencialDestinacaoSolicitacao: number;
  codigoControleDestinacaoCredito: number;
  valorDestinacaoCredito: number;
  codigoTipoDestinatario: number;
  textoDescricaoTipoDestinatario: string;
  codigoFormaMovimentacao: number;
  textoDescricaoFormaMovimentacao: string;
  nomeIconeExibicao?: string;
  /** Existing requests also have branch and account as customers read them, with their check digits. */
  codigoAgenciaCreditoComDv?: string;
  numeroContaCreditoComDv?: string;
  anotarCredito?: boolean;
  cenarioDestinacao: {
    /** Whether it is part of the request. */
    selecaoRealizada: boolean;
    permiteAlteracaoInformacoes: boolean;
    permiteAlteracaoValor: boolean;
    permiteExclusao: boolean;
    permiteAnotacaoCredito?: boolean;
  };
}

/** A part of the credit that can be released now. */
export interface ReleaseInstalment {
  numeroParcelaLiberacao: number;
  valorDisponivelParcela: number;
  cenarioParcela: { valorMinimoPermitido: number; quantidadeDestinacoesPermitidas: number };
  destinacoesCredito?: CreditDestination[];
}

export interface Subcontract {
  numeroSequencialSubcontratoSolicitacao: number;
  numeroSubcontratoOperacao: number;
  codigoOrigemRecurso: number;
  parcelasLiberacao?: ReleaseInstalment[];
}

export interface FinancedEnterprise {
  numeroSequencialEmpreendimento: number;
  textoDescricaoEmpreendimento: string;
  valorDisponivelEmpreendimento: number;
  /** Only set if the loan has a budget. */
  cenarioEmpreendimento?: { valorDisponivelAtualOrcamento: number };
  tiposDestinatariosPermitidos?: AllowedRecipientType[];
  subcontratosOperacao?: Subcontract[];
}

export interface EditableOperation {
  numeroUnicoOperacao: number;
  textoDescricaoOperacao: string;
  /** Set if a request already exists. */
  numeroSolicitacaoLiberacao?: number;
  cenarioOperacao: { exibeInformacoesOrcamento: boolean };
  empreendimentosFinanciados: FinancedEnterprise[];
}

export interface ListedOperation {
  numeroUnicoOperacao: number;
  textoDescricaoOperacao: string;
  valorDisponivelLiberacao: number;
}

/** A message from the bank about a request. */
export interface Occurrence {
  codigoTipoOcorrencia: number;
  textoDescricaoOcorrencia: string;
}

interface AnalysisOccurrence {
  codigoResultadoRegra: number;
  textoDescricaoOcorrenciaAnalise: string;
}

interface EffectiveCost {
  textoDescricao: string;
  valor: number;
  percentual: number;
}

export interface RequestedEnterprise extends Omit<FinancedEnterprise, 'tiposDestinatariosPermitidos'> {
  percentualCustoEfetivoTotalAnual: number;
  detalhamentoCustoEfetivoTotal?: EffectiveCost[];
}

export interface ReleaseRequest {
  informacoesBasicas: {
    numeroSolicitacaoLiberacao: number;
    operacaoCredito: { numeroUnicoOperacao: number; textoDescricaoOperacao: string };
    codigoChaveControleTransacao: string;
    valorSolicitacaoLiberacao: number;
  };
  resultadoAnalise: { ocorrenciasAnalise?: AnalysisOccurrence[] };
  existeCet: boolean;
  detalhamento: { empreendimentosFinanciados?: RequestedEnterprise[] };
}

export interface AllowedEvents {
  permiteApenasConsultarSolicitacao: boolean;
}

export interface Expense {
  textoDescricaoTipoDespesa: string;
  codigoPrefixoAgenciaDebito: string;
  digitoVerificadorAgenciaDebito: string;
  numeroContaDebito: string;
  digitoVerificadorContaDebito: string;
  valorDespesa: number;
}
export interface ExpenseGroup {
  textoDescricao: string;
  despesas?: Expense[];
}

export interface AllowedInsuranceAction {
  codigoTipoAcao: number;
  acaoSelecionada: boolean;
}

/** Insurance that repays the loan if the customer can't. */
export interface LenderInsurance {
  exibeSeguro: boolean;
  existeSeguroSolicitacao: boolean;
  tituloTextoExibicao: string;
  textoExibicaoOfertaSeguro: string;
  exibeDetalhamento: boolean;
  tituloTextoExibicao1?: string;
  textoExibicao1: string;
  tituloTextoExibicao2: string;
  textoExibicao2: string;
  tituloTextoExibicao3: string;
  textoExibicao3: string;
  acoesPermitidas?: AllowedInsuranceAction[];
}

/** The progress of a request, and whether a signature is missing. */
export interface DisplayStepAnswer {
  codigoEtapaExibicaoIndicada: number;
  numeroPendenciaAssinatura: number;
  textoExibicaoPendenciaAssinatura: string;
  assinaturaPendenciaRealizada: boolean;
  ocorrenciasRetornoUsuario?: Occurrence[];
}
