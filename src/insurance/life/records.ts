// The data of the insurer's system for life insurance. Amounts are in reais.

export interface Coverage {
  codigoCobertura: number;
  textoNomeCobertura: string;
  /** 0 if the plan doesn't include this cover. */
  valorImportanciaCobertura: number;
}

export interface CoverageGroup {
  /**
   * Picks the assistance manual in manualPath.
   */
  codigoConjunto: number;
  listaCobertura: Coverage[];
  /**
   * Assistances outside the plan can be listed too, with haveInThisPlan false.
   */
  listaAssistencia?: { codigoIdentificadorAjuda: string; textoAssistencia: string; haveInThisPlan: boolean }[];
}

/**
 * Becomes one row in premiumSection: the first text is the label, the second its description.
 */
export interface PremiumService {
  textoItemDominio: string;
  textoItemAjuda: string;
}

export interface LifePlan extends CoverageGroup {
  codigoPlano: number;
  textoPlano: string;
  textoResumo: string;
  /**
   * Has to lie between the two limits below, or the sandbox refuses to make a quote.
   */
  valorCapital: number;
  valorCapitalMinimo: number;
  valorCapitalMaximo: number;
  valorPremioMensal: number;
}

export interface InfoClient {
  codigoItemModalidade: number;
  codigoTipoPerfil: number;
  /**
   * May be missing, so readers have to allow for no holder.
   */
  listaDadoTitular?: { codigoClienteTitular: number }[];
}

/**
 * Identifies a quote in later requests, such as the health declaration.
 */
export interface QuoteKey {
  numeroCotacaoSeguro: number;
  numeroVersaoCotacao: number;
}

export interface LifeQuote extends QuoteKey {
  codigoItemModalidade: number;
  codigoPessoaTitular: number;
  numeroIdadeTitular: number;
  codigoConjunto: number;
}

export interface LifePrices {
  valorParcelaEntrada: number;
  valorOutroParcela: number;
  /** The price for a year in advance. */
  valorPremioBrutoAnual: number;
  indicadorDescontoAplicado: string;
}

export interface WireQuestion {
  numeroQuestao: number;
  /**
   * Looked up in KINDS. A type not listed there becomes a choice if the question has options,
   * otherwise a text.
   */
  tipoCampoQuestao: string;
  textoNomeQuestao: string;
  /**
   * An option can carry questions of its own, to any depth; readQuestions follows them by calling
   * itself.
   */
  listaDominio?: { codigoItemDominio: string; textoItemDominio: string; listaQuestao?: WireQuestion[] }[];
}

export interface WireQuestionnaire {
  numeroQuestionario: number;
  listaQuestao: WireQuestion[];
}

export interface WirePhone {
  numeroDdd: number;
  numeroTelefone: number;
}

export interface WireEmail {
  textoEmail: string;
}

export interface WireAddress {
  /**
   * Hiring names the address by this number.
   */
  numeroSequencial: number;
  textoLogradouro: string;
  textoBairro: string;
  textoMunicipio: string;
  textoUnidadeFederativa: string;
  /**
   * A number keeps no leading zeros, so 01234000 arrives as 1234000.
   */
  numeroCep: number;
}

export interface WireCard {
  textoBandeira: string;
  numeroPlasticoMascara: string;
  numeroPlastico: string;
  codigoBandeira: number;
  mesValidadePlastico: number;
  anoValidadePlastico: number;
}

/**
 * One shape for all ways to pay. Which optional fields matter depends on codeFormOfPayment: the
 * contract number for savings, the card fields for a card.
 */
export interface WirePayment {
  codeFormOfPayment: number;
  /** "A" for a year in advance, "P" for twelve instalments. */
  codigoTipoParcelamento: string;
  descriptionFormOfPayment: string;
  diaDebito?: number;
  numberAgency: number;
  numberAccount: number;
  numeroContratoOperacao?: number;
  isAcceptCreditCardReversal?: boolean;
  numberCreditCard?: string;
  numberCreditCardFlag?: number;
  numberCreditCardMonthValid?: number;
  numberCreditCardYearValid?: number;
}

/**
 * The values of codeFormOfPayment.
 */
export const LIFE_PAYMENT_CODES = { account: 1, card: 2, savings: 14 };
