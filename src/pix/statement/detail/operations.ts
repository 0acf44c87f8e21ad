import { pgr, SOMETHING_WRONG } from '../../shared/gateway';

/** The bank's data about a payment. Amounts are in reais. Documents may be numbers, or already masked. */
export interface TransactionDetail {
  /** The bank's own identifier. */
  codigoIdentificadorPagamento: string;
  /** For refunds: the original payment. */
  codigoIdentificadorPagamentoPai?: string;
  codigoEstadoPagamento: number;
  /** One of `TRANSACTION_TYPE`. */
  codigoTipoFinalidadeTransacao: string;
  valorPagamento: number;
  /** The part of the amount that was paid out in cash. */
  valorSaqueTroco?: number;
  valorTarifaPagador?: number;
  valorTarifaRecebedor: number;
  timestampPagamento?: string;
  /** The payer's comment. */
  textoDescricao?: string;

  /** "S" if a charge was paid. */
  indicadorPagamentoCobrancaEmitido: string;
  /** The charge's name and its message. */
  textoDescricaoSolicitacao?: string;
  textoSolicitacaoPagadorCobranca?: string;

  textoComplementarPagador?: string;
  nomeBancoPagador?: string;
  numeroCpfCnpjPagador: number;
  codigoTipoPessoaPagador: number;
  /** One of `ACCOUNTS`. */
  codigoTipoContaPagador?: number;
  numeroPoupancaPagador?: string;

  textoComplementarPagamentoRecebedor?: string;
  nomeBancoRecebedor?: string;
  numeroCpfCnpjRecebedor: number;
  codigoTipoPessoaRecebedor: number;
  /** The recipient's key. Absent if the payment went to an account. */
  codigoIdentificadorSolicitacaoBancoCentralBrasil?: string;
  codigoIspbRecebedor?: string;
  agenciaRecebedor?: string;
  contaRecebedor?: string;
  tipoContaRecebedor?: string;
  numeroPoupancaRecebedor?: string;

  /** "S" if it can be refunded, with the maximum amount. The next two members are the same for its cash. */
  indicadorDevolver: string;
  valorMaximoDevolver: number;
  indicadorDevolucaoRetirada: string;
  valorMaximoDevolverRetirada: number;
}

/** Both the end-to-end identifier and the bank's own one are accepted. */
type Named = { codigoIdentificadorPagamento: string };
const detailAt = (path: string) => pgr.post<Named, TransactionDetail>(path, { empty: SOMETHING_WRONG });

export const consultStatementEntry = detailAt('v5/bacen/consultaLancamentoBacen');
/** The older versions. The second one supports change and withdrawals. */
export const getTransactionDetail = detailAt('v1/bacen/consultaLancamento');
export const getTransactionDetailV4 = detailAt('v4/bacen/consultaLancamento');

/** Whether the payer or the recipient is asking. */
export const TypeSolicitation = { PAYMENT: 1, RECEIVEMENT: 2 } as const;

export interface Refund
  extends Pick<
    TransactionDetail,
    'codigoIdentificadorPagamento' | 'codigoEstadoPagamento' | 'valorPagamento' | 'timestampPagamento'
  > {
  /** The end-to-end identifier. */
  codigo?: string;
}

/** The refunds of a payment. */
export const consultRefunds = pgr.post<Named & { codigoTipoSolicitacao: number }, { listaDevolucoes?: Refund[] }>(
  'v2/bacen/consultaDevolucaoBacen',
);
