/** The insurer's codes for this product. */
export const PRODUCT = { codigoProduto: 1239, codigoModalidade: 21, codigoItemModalidade: 1 };
export const SOLD_HERE = { codigoCanalVenda: 5, codigoSiglaSistema: 'KOV' };

export type ProductKey = typeof PRODUCT;

export interface Cover {
  codigoCobertura: string;
  textoCobertura: string;
  /** Starts at one. It may be a text. */
  numeroApresentacaoTelaCobertura: number | string;
  /** In reais, or the text "undefined" if there is none. */
  valorMinimoImportanciaSegurado?: number | string;
}

export interface AssistancePlan {
  mtCdPlnAst: string;
  mtTxDcrPlnAst: string;
}

export interface ItemsCard {
  numeroPlasticoMascara: string;
  numeroPlastico: string;
  codigoBandeira: number;
  textoBandeira: string;
  nomeClientePlastico: string;
  mesValidadePlastico: number;
  anoValidadePlastico: number;
}

export interface ItemsPhone {
  numeroDiscagemDiretaDistancia: number;
  numeroTelefone: number;
  indicadorTelefonePreferencial?: string;
}

export interface ItemsEmail {
  textoEmail: string;
  indicadorEmailPreferencial?: string;
}

/** The insurer's answer when a contact is changed. */
export interface Occurrences {
  quantidadeRegistroOcorrencia?: number;
  listaOcorrencia?: { textoMensagemOcorrencia: string }[];
}

export interface ItemsContract {
  numeroContrato: number;
  listaNumeroVersaoEndosso: string;
  codigoPessoa: string;
}

export interface ContractDetail {
  textoSituacao: string;
  dataInicioVigencia: string;
  dataFimVigencia: string;
  valorParcelaMensal: number;
  listaCobertura: Cover[];
}

export interface ItemsOrder extends ProductKey {
  codigoCliente: string;
  /** 1 for debit from an account, 2 for a credit card. */
  codigoFormaPagamento: number;
  numeroPlastico?: string;
  diaDebito?: number;
  telefone: ItemsPhone;
  textoEmail: string;
}
