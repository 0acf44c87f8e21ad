// The data of the insurer's quotation system, for homes and businesses. Amounts are in reais. Depending on the operation, the
// quote's number is called `textoLocalizarCotacao` or `textoLocalizadoCotacao`.

export interface Locator {
  textoLocalizarCotacao: string;
}

export interface WireQuotation extends Locator {
  numeroVersaoCotacao: number;
  textoIdentificadorOferta: string;
  textoIdentificadorChassi: string;
  /** The file with the product's terms. */
  nomeIdentificadorArquivoProdutoClausula: string;
  /** Only for the first insurance of a home. */
  requisicao?: { proponente: { textoNome: string; numeroCpfPessoaJuridica: number } };
}

export interface WireQuestion {
  textoNomeIdentificadorQuestao: string;
  /** "obCep", "obTipoDeUtilizacao" */
  textoNomePropriedade: string;
  numeroCodigoTipoQuestao: number;
  textoNomeTipoQuestao: string;
  textoNomeQuestao: string;
  numeroQuestao: number;
  listaResposta?: { numeroResposta: number; textoResposta: string; indicadorSelecionado?: boolean }[];
}

/** Which members are sent depends on the product. None of them is the price, which has to be asked for each plan. */
export interface WirePlan {
  nomeIdentificadorPlano: string;
  nomeIdentificadorChassi: string;
  nomePlano: string;
  /** 3 is the most complete plan. */
  numeroPlano: number;
  indicadorPlanoSelecionado: boolean;
  /** The discounts for buying several periods at once. */
  listaDesconto?: { numeroTempoPeriodicidade: number; percentualDesconto: number }[];
  listaPeriodicidade?: { nomeIdentificadorPeriodicidade: string }[];
  /** Gifts, of which the customer can choose one. */
  listaBeneficio?: { nomeIdentificadorBeneficio: string; nomeBeneficio: string; textoBeneficio?: string }[];
  listaPacoteAssistencia?: { nomePacoteAssistencia: string }[];
  /** The usual number of instalments. */
  parcelamento?: { numeroQuantidadeParcela: number };
}

export interface WireCover {
  nomeIdentificadorCobertura: string;
  nomeCobertura: string;
  valorImportanciaSegurado: number;
  valorMinimoImportanciaSegurado: number;
  valorMaximoImportanciaSegurado: number;
  indicadorCoberturaSelecionado: boolean;
  indicadorCoberturaObrigatoria?: boolean;
}

export interface PlanReferences extends Locator {
  nomeIdentificadorOferta: string;
  nomeIdentificadorObjetoSegurado: string;
  identificadorPlano: string;
  chassiDoPlano: string;
}

export interface CustomizedCovers extends PlanReferences {
  listaCoberturasSelecionadas: { nomeIdentificadorCobertura: string; indicadorCoberturaSelecionado: 'S' | 'N' }[];
  listaCoberturasAlteradas: {
    nomeIdentificadorCobertura: string;
    valorImportanciaSegurado: number;
    valorAnteriorImportanciaSegurado: number;
  }[];
}

/** Only the system for businesses promises these. */
export interface RecalculatedCovers {
  listaDado?: {
    nomeIdentificadorCobertura: string;
    valorImportanciaSegurado: number;
    indicadorSelecionado: boolean;
    valorMinimoImportanciaSegurado: number;
    valorMaximoImportanciaSegurado: number;
  }[];
  valorComercial?: number;
}

export const BeneficiaryTypeEnum = { Property: 1, Content: 2 } as const;

/** The owner of the insured property, who receives the money after a claim. */
export interface WireOwner extends Locator {
  nomeIdentificadorObjetoSegurado: string;
  /** Leave it out to add a new one. */
  nomeIdentificadorBeneficiario?: string;
  numeroBeneficiarioTipo: number;
  /** 1 if it is the customer. */
  indicadorProprietario: number;
  nomeDescricao: string;
  nomeCpfCadastroNacPessoasJuridicas: string;
}

export interface WirePaymentPlan {
  formaPagamento: { nomeFormaPagamento: string; numeroFormaPagamento: number };
  nomeIdentificadorPlanoPagamento: string;
  codigoTipoReversao: number;
}

export interface WireInstalment {
  numeroQuantidadeParcela: number;
  valorPrimeiroParcela: number;
  valorParcelamentoTotal: number;
  valorProximoParcela: number;
  /** Set after choosing a payment plan. */
  nomeIdentificadorParcela?: string;
  /** Set after choosing a different day. */
  nomeIndicadorParcela?: string;
}

export interface WireCard {
  dataValidadePlastico: string;
  nomePersonalizado: string;
  numeroPlastico: string;
  siglaMarca: string;
  numeroPlasticoMascarado: string;
  numeroPlasticoFinal: string;
  bandeira: string;
}

/** The account, savings account or card that pays. */
export interface WirePayer extends Locator {
  numeroPrefixoAgencia?: number;
  numeroContaCorrente?: number;
  numeroContratoOperacao?: number;
  dataExpiracao?: string;
  nomeGravado?: string;
  numeroCartao?: string;
  numeroBandeiraCartao?: string;
}

export interface WirePhone {
  numeroDiscagemDiretaDistancia: number;
  numeroTelefone: number;
  /** "Celular", or one of several words for other phones. */
  textoLinhaComunicacao: string;
  indicadorPreferencial: string;
}

export interface WireAddress {
  numeroSequencialEndereco: number;
  codigoMunicipioEndereco: number;
  textoMunicipioEndereco: string;
  textoLogradouro: string;
  textoComplemento: string;
  textoBairro: string;
  siglaUnidadeFederacao: string;
  numeroCep: number;
}

/** Adds an entry, or changes the given one. */
export const OperationType = { Incluir: 'I', Alterar: 'A' } as const;

export interface ProponentPhone {
  telefone: {
    numeroIdentificadorPrincipal: number;
    nomeContato: string;
    textoDiscagemDiretaDistanciaTelefone: string;
    numeroTelefone: number;
    textoTipoTelefone: string;
  };
  textoCpfCadastroNacPessoasJuridicas: string;
  textoIdentificadorTelefone: string;
  textoOperacao: string;
  textoLocalizadoCotacao: string;
}

export interface ProponentEmail extends Locator {
  email: { numeroIdentificadorPrincipal: number; nomeEmail: string; textoTipoEmail: string };
  nomeCpfPessoaJuridicaProponente: string;
  nomeIdentificadorEmail: string;
  nomeOperacao: string;
}

export interface ProponentAddress extends Locator {
  nomeIdentificadorEndereco: string;
  numeroSequencialEnderecoKovara?: number;
  indicadorPrincipal: number;
  indicadorTipoEndereco: string;
  nomeLogradouro: string;
  nomeNumero: string;
  nomeComplemento: string;
  nomeBairro: string;
  nomeCep: string;
  nomeMunicipio: string;
  nomeUnidadeFederacao: string;
  nomePais: string;
}

export interface SaleProposal extends Locator {
  indicadorDebitoResponsabilidadeKovara: string;
  numeroDiaVencimento: number;
  numeroVersaoCotacao: number;
  sequencialEnderecoCliente: number;
}

export interface Situation {
  numeroProposta: number;
  textoSituacao: string;
}

export interface WireDocument {
  /** Base64 */
  textoConteudo: string;
  textoTipoConteudo: string;
  textoTipo: string;
}

/** Messages with which the insurer or the bank refuses a contract. They are replaced by texts for the customer. */
export const HiringErrors = {
  CLIENTE_SEM_CARTOES: 'CLIENTE NAO LOCALIZADO OU SEM CARTOES VINCULADOS (020-006)',
  SALDO_INSUFICIENTE: 'O saldo disponível na conta de débito não é suficiente para esta contratação.',
  SENHA_INCORRETA: 'Verifique se sua senha está correta.',
  SENHA_BLOQUEADA: 'Senha bloqueada, excedeu tentativas com erro.',
};
