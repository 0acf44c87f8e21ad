// Amounts are in reais, dates are DD/MM/YYYY.

/** The tab for bonds in the insurance centre. */
export const BONDS_TAB = 'capitalizacao';

/**
 * Comes from gerarBilhete and is sent back inside textoDadoCorretora, next to the name of the
 * screen.
 */
export interface SaleToken {
  quantidadeToken: number;
  textoToken: string;
}

/**
 * A plan as the screens get it. For a single-payment plan valorParcela is the whole payment, and
 * valorPrazoPagamento is the term even though its name begins like an amount.
 */
export interface Plan {
  codigoPlano: number;
  codigoItemComercializacao: number;
  codigoIdentificacaoTitulo: number;
  nomePlanoReduzido: string;
  nomeDocumento: string;
  valorParcela: number;
  /** In months. */
  valorPrazoPagamento: number;
}

export interface Parameter {
  codigoItem: string;
  textoDescricaoItem: string;
}

/**
 * The numbers are part of the requests and there is no 4, so they can't be replaced by positions
 * in a list.
 */
export const PAYMENT_CODES = { card: 1, debitCard: 2, account: 3, savings: 5 };

/**
 * Savings are told from a current account by variacao. The number used to find them is nrVrcCtr in
 * objetoCompleto.
 */
export interface PayingAccount {
  value: string;
  label: string;
  nome: string;
  codigoFormaPagamento: number;
  agencia: number;
  conta: string;
  variacao?: string;
  objetoCompleto: { cdAgeCli: string; nrCtrCli: string; nrVrcCtr: number; cdTitCli: number };
}

/**
 * The payment code decides which optional fields count: a card needs identificadorCartao or
 * cartaoOutroBanco, a debit card needs identificadorCartao, and savings are chosen by conta.
 */
export interface Purchase {
  codigoPlano: number;
  codigoItemComercializacao: number;
  codigoIdentificacaoTitulo: number;
  valorParcela: number;
  numeroCpfCadastroNacPessoasJuridicas: string;
  codigoFormaPagamento: number;
  conta?: PayingAccount;
  /** One of the bank's own cards. */
  identificadorCartao?: string;
  cartaoOutroBanco?: {
    numeroCartao: string;
    nomeTitular: string;
    mesValidade: number;
    anoValidade: number;
    codigoBandeira: number;
    codigoEmissor: number;
  };
  /**
   * Only dia reaches the payer of the bond in the sandbox.
   */
  dataDebito?: { dia: number; dataFormatada: string };
}

/** Bonds are stored in two systems, an older and a newer one. */
export type TitleSystem = 'Legado' | 'Vespan';

export interface Title {
  numeroProposta: number;
  nomePlano: string;
  textoSituacao: string;
  valorSaldo: number;
}

export interface TitleDetail extends Title {
  nomeDocumento?: string;
  valorParcela: number;
  textoFormaPagamento?: string;
  dataInicioVigencia: string;
  dataFimVigencia?: string;
}

/**
 * The lucky number is text because it can start with zeros, as in '007919'.
 */
export interface Draws {
  numeroSorte: string;
  listaSorteio?: { dataSorteio: string; valorPremio: number; textoResultado: string }[];
}

/**
 * In the sandbox navegavel is true only for requests with an amount. The codes of codigoDestino
 * have their texts in texts.ts.
 */
export interface TitleRequest {
  textoTipoSolicitacao: string;
  dataSolicitacao: string;
  navegavel: boolean;
  valor?: number;
  codigoDestino?: number;
}

export interface CreditAccount {
  /** Also decides how the money is paid out. */
  tipoConta: string;
  /** Only savings accounts have a variation. */
  contaSelecionada: { agencia: string; conta: string; variacao?: string; titularidade: string };
}

export interface Occurrences {
  quantidadeOcorrencia?: number;
  listaMatrizOcorrencia?: { textoOcorrencia: string }[];
  textoMensagemInformativa?: string;
}

export interface RedemptionBounds extends Occurrences {
  valorMinimoResgate?: number;
  valorMaximoResgate?: number;
}

/**
 * The English form of a listed title. getReapplicationList renames the fields, and
 * reapplicationContract sends back only the code.
 */
export interface ReapplicableTitle {
  titleIdentificationCode: number;
  capitalizationTitleBalance: number;
}
