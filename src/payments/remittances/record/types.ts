// A company sends its payments in batches. Amounts are in reais, dates "DD/MM/YYYY".

export interface Batch {
  numeroLote: number;
  descricaoLote: string;
  valorLancamentos: number;
  quantidadeLancamentos: number;
  codigoProduto: number;
  codigoModalidade: number;
  dataDebito: string;
  /** "Pendente", "Aguardando assinatura", "Agendado", "Pago", "Pago em parte", "Não pago" */
  situacao: string;
  /** Only for released batches. */
  identificacaoTransacao?: string;
  /** Whether the current user has signed it. */
  assinadoPeloUsuario: boolean;
  /** Set after the first signature if a second one is needed. */
  numeroPendencia?: number | string;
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
  nomeBeneficiario: string;
  numeroCpfCnpjBeneficiario: number;
  /** Only set if it has been paid. */
  dataEfetivaPagamento?: string;
  valorLancamento: number;
  agenciaDebito: string;
  contaDebito: string;
  /** For example "318 - SERRA AZUL". Slips have their code instead of an account. */
  bancoCredito?: string;
  agenciaCredito?: string;
  contaCredito?: string;
  codigoBarras?: string;
  situacao: string;
  /** Why it wasn't paid. */
  motivo?: string;
}

/** Range of payment dates, including both days. */
export interface DebitPeriod {
  dataInicio: string;
  dataFim: string;
}
