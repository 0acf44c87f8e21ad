/** What is bought with the letters. */
export interface PaymentMethod {
  codigoTipoPagamento: string;
  nomeTipoPagamento: string;
  textoDescricaoTipoPagamento: string;
  ordemTipoPagamento: number;
}

export interface CreditLetter {
  codigoGrupo: number;
  numeroCota: number;
  /** The letter's number. */
  numeroAutorizacaoFaturamento: number;
  valorBem: number;
  /** What earlier payments have left of it. */
  valorDisponivel: number;
  numeroContratoOperacao: number;
  codigoBem: number;
  textoBem: string;
  textoTipoGrupo: string;
}

/** A letter with the part of it that one payment takes. */
export type CreditLetterInUse = CreditLetter & { valorUtilizado: number };

/** The same as the request names it. */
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

/** An address as the register of addresses writes it. */
export interface Address {
  nrSeqlS: number;
  cdTipEndS: number;
  txTipoEndS: string;
  txLgrS: string;
  txCmptS?: string;
  txBaiS?: string;
  nomeMunicipio?: string;
  siglaUf?: string;
  /** -1 or absent: the address has to be updated. */
  codigoMunicipio?: number;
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
  /** The numbers under which the documents have arrived. */
  listaDocumento: number[];
}

export interface Payment extends PaymentRequest {
  numeroSolicitacao: number;
  /** "DD.MM.YYYY" */
  dataSolicitacao: string;
  nomeBanco: string;
  /** A key of `paymentState`. */
  codigoEstadoSolicitacao: string;
  /** Why something was returned or refused. */
  textoMotivo?: string;
}
