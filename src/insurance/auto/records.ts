// The data of the insurer's system for cars. Amounts are in reais.

export interface QuoteNumber {
  numeroSequencialCotacao: number;
}

export interface QuoteKey extends QuoteNumber {
  /** The insurer's own number for the quote. */
  numeroCotacaoSeguradora: string;
}

export interface Cotacao extends QuoteKey {
  /** The version of the product. */
  codigoVersao: number;
}

/** A quote can only insure one item, which is the car. */
export const THE_CAR = { codigoItemCotacaoSeguro: 1 };

export interface WirePhone {
  /** 3 is a mobile phone. */
  listaCodigoLinhaComunicacao: number;
  listaIndicadorPreferencial: string;
  listaNumeroDiscagemDiretaDistancia: number;
  listaNumeroTelefone: number;
}

export interface CustomerContacts {
  emails?: { listaEmail?: string[]; quantidadeRegistro?: number };
  telefones?: { listaTelefones?: WirePhone[] };
}

export interface ContactBody {
  email: string;
  codigoDddTelefoneContato: string;
  numeroTelefoneContatoProposta: string;
  numeroTelefoneSecundario: string | number;
  codigoDddtelefoneSecundario: string | number;
}

export interface WireQuestion {
  codigoQuestaoQuestionario: number;
  textoQuestao: string;
  /** "CPF" or "DATA", for questions with a typed answer. */
  codigoTipoResposta?: string;
  listaResposta?: { codigoResposta: string; textoResposta: string; listaQuestao?: WireQuestion[] }[];
}

export interface WireReply {
  codigoQuestaoQuestionario: number;
  textoResposta: string;
}

export interface WireVehicle {
  textoVeiculo: string;
  textoCombustivel: string;
  /** The car's market value. */
  valorVeiculo: number;
  listaQuestao?: WireQuestion[];
}

export interface WireCoverage {
  codigoCobertura: number;
  numeroOrdemCobertura: number;
  textoDescricaoCobertura: string;
  /** An amount such as "100.000,00", or a text. */
  textoDescricaoOpcao: string;
}

export interface WirePlan {
  numeroCotacaoSeguradora: string;
  textoDescricaoPlano: string;
  valorPremioTotal: number;
  codigoTipoPlano: number;
  listaCobertura: WireCoverage[];
}

/** The insurer's offers for a quote, and its messages. */
export interface Cotacoes {
  listaCotacao: WirePlan[];
  listaDadoExecucao?: { textoMensagemRetorno: string }[];
}

export interface PaymentSummary {
  codigoParcela: number;
  valorParcela: number;
  valorPremioTotal: number;
  textoTipoCobranca: string;
}

export interface WireProposal {
  dadosCotacao: {
    resultado: {
      cotacao: {
        item: {
          listaCobertura?: { codigoDetalhamentoFranquia: number; textoDetalhamentoFranquia: string; valorFranquia: number }[];
        };
        textoDescricaoFranquia: string;
        valorFranquiaTotal: number;
      };
    };
  };
  formaPagamento?: PaymentSummary;
}

/** The known data about the car's papers and its previous insurance. */
export interface InsuranceData {
  dadosCotacaoSeguradora?: { resultado?: { cotacao?: { item?: { veiculo?: { textoChassi?: string } } } } };
  dadosVeiculo?: { textoPlaca?: string; textoChassi?: string };
  dadosCotacao?: {
    listaQuestao?: WireQuestion[];
    listaSeguradora?: { codigoSeguradora: number; textoSeguradora: string }[];
    seguroAnterior?: PreviousInsurance;
  };
}

export interface PreviousInsurance {
  indicadorSeguroAnterior: string;
  codigoSeguradoraAnterior?: number;
  numeroClasseBonus?: number;
  /** "31/12/2026" */
  dataFimVigencia?: string;
  indicadorMesmoVeiculo?: string;
  textoPlacaVeiculoAnterior?: string;
}

export interface WireInstalment {
  codigoTipoPagamento: number;
  codigoParcela: number;
  valorParcela: number;
  /** The first payment, if it differs from the others. */
  valorEntradaPremio: number;
  valorJuro?: number;
}

export interface WireCard {
  textoNomeOperadoraCartao?: string;
  numeroPlastico: string;
  codigoTipoCartao: number;
  nomePersonalizadoPortador: string;
  numeroAnoValidadeCartaoCredito: number;
  numeroMesValidadeCartaoCredito: number;
  codigoAdministradorCartao: number;
}

interface HiringBody extends QuoteKey {
  codigoPagamento: number;
  quantidadeParcelaSelecionado: number;
  indicadorEfetivacaoPendenciaBonus: string;
}

export interface CardHiring extends HiringBody {
  codigoTipoCartaoCredito: number;
  nomeTitularCartaoCredito: string;
  numeroAnoValidadeCartaoCredito: number;
  numeroMesValidadeCartaoCredito: number;
  numeroCartaoCredito: string;
  codigoIdentificadorAdmCartao: number;
}

export interface DebitHiring extends HiringBody {
  diaDebito: number;
  diaPreferencial: number;
}

export interface Hired {
  numeroProposta: number;
  /** "S" if the car has to be inspected. */
  indicadorVistoria?: string;
}

export interface WireStreet {
  numeroLogradouroResposta: string;
  nomeLogradouro: string;
  nomeBairro: string;
  numeroCep: number;
}

/** A quote that the customer has started earlier. */
export interface StartedQuote {
  numeroSequencialCotacaoLista: number;
  dadosVeiculo?: { textoVeiculo: string; textoTipoFranquiaSeguro: string; valorFranquiaCobertura: number };
}

export interface QuoteDetail {
  numeroCotacaoSeguradora: string;
  cotacaoSeguro: { dadoResposta: { textoCodigoOfertaCoberturaSeguro: string; numeroVersaoProdutoSeguradora?: number } };
  coberturas?: { listaCotacao?: WireCoverage[] };
}

export interface InspectionPlace {
  nomePosto: string;
  textoEndereco: string;
  textoHorario: string;
  textoTelefone: string;
}

/** Values of `codigoTipoPagamento`. */
export const PAYMENT_CODES = { account: 1, card: 2 };
