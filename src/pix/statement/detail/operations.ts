import { pgr, SOMETHING_WRONG } from '../../shared/gateway';

/** All that the bank knows of one Pix. Amounts are reais, documents may come as numbers or already masked. */
export interface TransactionDetail {
  /** The bank's own identifier. */
  codigoIdentificadorPagamento: string;
  /** Of a refund: the Pix that it gives back. */
  codigoIdentificadorPagamentoPai?: string;
  codigoEstadoPagamento: number;
  /** Of `TRANSACTION_TYPE`. */
  codigoTipoFinalidadeTransacao?: string;
  valorPagamento: number;
  /** The part of it that was handed out in cash. */
  valorSaqueTroco?: number;
  valorTarifaPagador?: number;
  valorTarifaRecebedor?: number;
  timestampPagamento?: string;
  /** The payer's comment. */
  textoDescricao?: string;

  /** "S": it paid a charge. */
  indicadorPagamentoCobrancaEmitido?: string;
  /** The charge's name, and its message to the payer. */
  textoDescricaoSolicitacao?: string;
  textoSolicitacaoPagadorCobranca?: string;

  textoComplementarPagador?: string;
  nomeBancoPagador?: string;
  numeroCpfCnpjPagador?: number | string;
  codigoTipoPessoaPagador?: number;
  /** Of `ACCOUNTS`. */
  codigoTipoContaPagador?: number;
  numeroPoupancaPagador?: number | string;

  textoComplementarPagamentoRecebedor?: string;
  nomeBancoRecebedor?: string;
  numeroCpfCnpjRecebedor?: number | string;
  codigoTipoPessoaRecebedor?: number;
  /** The receiver's key. Without one the Pix went to the account below. */
  codigoIdentificadorSolicitacaoBancoCentralBrasil?: string;
  codigoIspbRecebedor?: string;
  agenciaRecebedor?: string;
  contaRecebedor?: string;
  tipoContaRecebedor?: string;
  numeroPoupancaRecebedor?: string;

  /** "S": it may be given back, up to the amount. The second pair is of its cash. */
  indicadorDevolver?: string;
  valorMaximoDevolver?: number;
  indicadorDevolucaoRetirada?: string;
  valorMaximoDevolverRetirada?: number;
}

/** Either identifier of a Pix will do. */
type Named = { codigoIdentificadorPagamento: string };
const detailAt = (path: string) => pgr.post<Named, TransactionDetail>(path, { empty: SOMETHING_WRONG });

export const consultStatementEntry = detailAt('v5/bacen/consultaLancamentoBacen');
/** Its older addresses. The second knows change and withdrawal. */
export const getTransactionDetail = detailAt('v1/bacen/consultaLancamento');
export const getTransactionDetailV4 = detailAt('v4/bacen/consultaLancamento');

/** From which side a Pix is asked about. */
export const TypeSolicitation = { PAYMENT: 1, RECEIVEMENT: 2 } as const;

export interface Refund
  extends Pick<
    TransactionDetail,
    'codigoIdentificadorPagamento' | 'codigoEstadoPagamento' | 'valorPagamento' | 'timestampPagamento'
  > {
  /** The end-to-end identifier. */
  codigo?: string;
}

/** What has been given back of a Pix. */
export const consultRefunds = pgr.post<Named & { codigoTipoSolicitacao: number }, { listaDevolucoes?: Refund[] }>(
  'v2/bacen/consultaDevolucaoBacen',
);
