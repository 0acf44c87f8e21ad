// A company sends remittances to the bank. Each holds batches, and each batch payments. Amounts are reais, days "DD/MM/YYYY".

export interface Batch {
  numeroLote: number;
  descricaoLote?: string;
  valorLancamentos: number;
  quantidadeLancamentos: number;
  codigoProduto: number;
  codigoModalidade: number;
  dataDebito: string;
  /** "Pendente", "Aguardando assinatura", "Agendado", "Pago", "Pago em parte", "Não pago" */
  situacao: string;
  /** Only a released batch has one. */
  identificacaoTransacao?: string;
  /** Whoever is logged in has signed it. */
  assinadoPeloUsuario?: boolean;
  /** Given with the first signature, while another is missing. */
  numeroPendencia?: number;
}

export interface BatchPayment {
  numeroLancamento: number;
  textoDescricaoLancamento?: string;
  nomeBeneficiario?: string;
  valorLancamento: number;
  codigoModalidadeMovimento: number;
  codigoProdutoMovimento: number;
  situacao: string;
}

export interface PaymentQuery {
  numeroLote: number;
  numeroLancamento: number;
}

export interface PaymentDetails {
  nomeBeneficiario?: string;
  numeroCpfCnpjBeneficiario?: number;
  /** Absent until it is paid. */
  dataEfetivaPagamento?: string;
  valorLancamento: number;
  agenciaDebito: string;
  contaDebito: string;
  /** "318 - SERRA AZUL". A slip has its code in place of an account. */
  bancoCredito?: string;
  agenciaCredito?: string;
  contaCredito?: string;
  codigoBarras?: string;
  situacao: string;
  /** Why it wasn't paid. */
  motivo?: string;
}

/** Of debit days, both included. */
export interface DebitPeriod {
  dataInicio: string;
  dataFim: string;
}
