/** What the letters of credit are used for. */
export interface PaymentMethod {
  codigoTipoPagamento: string;
  nomeTipoPagamento: string;
  textoDescricaoTipoPagamento: string;
  ordemTipoPagamento: number;
}

export interface CreditLetter {
  codigoGrupo: number;
  numeroCota: number;
  /** The number of the letter of credit. */
  numeroAutorizacaoFaturamento: number;
  valorBem: number;
  /** The amount left after earlier payments. Missing if the whole letter can be used. */
  valorDisponivel?: number;
  numeroContratoOperacao: number;
  codigoBem: number;
  textoBem: string;
  textoTipoGrupo: string;
}

/** A letter of credit and the amount that one payment takes from it. */
export type CreditLetterInUse = CreditLetter & { valorUtilizado: number };

/** A letter of credit in use, with the names of the request. */
export interface UsedCreditLetter {
  codigoGrupo: number;
  numeroCota: number;
  numeroCartaCredito: number;
  valorCartaCredito: number;
  valorUtilizadoCartaCredito: number;
  numeroContratoOperacao: number;
  codigoBem: number;
  codigoEstadoCartaCredito: '';
}

/** An address with the field names of the bank's address register. */
export interface Address {
  nrSeqlS: number;
  /** For example "Residencial". */
  txTipoEndS: string;
  txLgrS: string;
  txCmptS: string;
  txBaiS: string;
  nomeMunicipio: string;
  siglaUf: string;
  /** If this is -1, the customer has to update the address. */
  codigoMunicipio: number;
}

export interface PaymentRequest {
  codigoTipoPagamento: string;
  textoBem: string;
  valorBem: number;
  valorEntrada: number;
  numeroSequencialEndereco: number;
  codigoMunicipio: number;
  codigoBanco: number;
  agencia: string;
  conta: string;
  numeroCpfCnpj: string;
  nomeFavorecido: string;
  listaCartaCredito: UsedCreditLetter[];
  /** The bank's numbers for the received documents. */
  listaDocumento: number[];
}

export interface Payment extends PaymentRequest {
  numeroSolicitacao: number;
  /** "DD.MM.YYYY" */
  dataSolicitacao: string;
  nomeBanco: string;
  /** One of the keys of `paymentState`. */
  codigoEstadoSolicitacao: string;
  /** The reason for a return or a refusal. */
  textoMotivo?: string;
}
