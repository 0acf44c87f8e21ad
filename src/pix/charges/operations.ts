import { pgr, SOMETHING_WRONG } from '../shared/gateway';
import type { OperationType } from '../shared/tables';

// Amounts are in reais, days "YYYY-MM-DD", moments `DATES.TIMESTAMP`.

/** Names the application as the maker of a charge. */
export const OWN_SYSTEM = 'QEL';

export const CHARGE_STATE = {
  ACTIVE: 'ATIVA',
  PAID: 'CONCLUIDA',
  EXPIRED: 'EXPIRADA',
  ARCHIVED: 'REMOVIDA_PELO_USUARIO_RECEBEDOR',
  /** A young customer's request that the adult won't pay. */
  DECLINED: 'RECUSADA_PELO_USUARIO_PAGADOR',
} as const;

/** In the conciliation code of a young customer's request for money. */
export const YOUTH_MARK = 'QRCODEBROTAL';

/** A charge that can be paid for 24 hours. */
export interface ChargeBody {
  pj: boolean;
  textoDescricaoCobranca: string;
  /** The key that receives. */
  codigoDictCliente: string;
  /** 0: the payer says how much. */
  valorOriginal: number;
  sistemaResponsavelCobranca: string;
  /** No two charges of a customer share it. Empty: the bank makes one up. */
  idConciliacaoRecebedor: string;
  aceitaVariosPagamentos: boolean;
  pjDevedor: boolean;
  /** 0: anybody. */
  cpfCnpjDevedor: number;
}

/** Of a charge with a due date or with an expiry of its own. */
export interface ChargeTerms {
  timestampExpiracao?: string;
  indicadorAlteraValor?: 'S' | 'N';
  dataVencimento?: string;
  /** Absent: it can't be paid late. */
  dataLimitePagamento?: string;
  /** A month. */
  percentualJuro?: number;
  percentualMulta?: number;
  listaDesconto?: { dataLimite: string; valorDesconto: number }[];
  valorAbatimento?: number;
  devedor?: { email: string; cep: string; logradouro: string; complemento: string; cidade: string; uf: string };
}

/** A code by which the payer gets cash. */
export interface CashBody {
  pjLogado: boolean;
  textoSolicitacao: string;
  codigoDictCliente: string;
  siglaSistemaResponsavelSolicitacao: string;
  codigoConciliacaoSolicitacao: string;
  aceitaVariosPagamentos: boolean;
  tipoOperacao: OperationType;
  /** The purchase, or the withdrawal. 0: the payer says how much. */
  valorSolicitacao: number;
  /** Whether the payer may ask for another amount of cash. Absent: the code names none. */
  codigoModalidadeAlteracaoRetirada?: CashMode;
  /** What kind of place hands the cash out, and the ISPB of the institution that stands behind it. */
  codigoModalidadeAgente: string;
  codigoIspbFacilitador: string;
}
export const CASH_MODE = { FIXED: 'FIXO', OPEN: 'ALTERAVEL' } as const;
type CashMode = (typeof CASH_MODE)[keyof typeof CASH_MODE];

export interface DynamicCashBody extends CashBody {
  /** The cash: the change, or once more the withdrawal. */
  valorRetirada: number;
  /** In seconds. */
  prazoExpiracao: number;
}

export interface CreatedCharge {
  idSolicitacao: number | string;
  /** A PNG in Base64. */
  imagemQrcode?: string;
  /** To copy and paste. */
  qrcode?: string;
}

const creation = { empty: SOMETHING_WRONG };

export const createPixPaymentRequest = pgr.post<ChargeBody, CreatedCharge>('v1/bacen/criaCobranca', creation);
export const createPixDynamicRequest = pgr.post<ChargeBody & ChargeTerms, CreatedCharge>(
  'v1/bacen/criaCobrancaDinamica',
  creation,
);
export const createPixPaymentRequestV2 = pgr.post<CashBody, CreatedCharge>('v2/bacen/criaCobranca', creation);
export const createPixDynamicRequestV2 = pgr.post<DynamicCashBody, CreatedCharge>('v2/bacen/criaCobrancaDinamica', creation);

/** Takes the place of all that the charge with this conciliation code said. Its QR code stays. */
export type ChangeBody = Omit<ChargeBody, 'aceitaVariosPagamentos'> & ChargeTerms & { estado: typeof CHARGE_STATE.ACTIVE };

/** Archives a charge, or brings it back. */
export interface StateBody {
  pjLogado: boolean;
  siglaSistemaResponsavelSolicitacao: string;
  codigoConciliacaoSolicitacao: string;
  textoEstadoSolicitacao: typeof CHARGE_STATE.ACTIVE | typeof CHARGE_STATE.ARCHIVED;
}

export const changeDynamicPixRequest = pgr.post<ChangeBody | StateBody>('v1/bacen/alteraCobrancaDinamica', {
  mayBeEmpty: true,
  changes: true,
});

/** A charge that the customer has issued, as the lists tell of it. */
export interface PixChargeRecord {
  codigoIdentificacaoSolicitacaoPagamento: number | string;
  /** Its conciliation code. */
  codigoIdentificadorSolicitacaoBancoCentralBrasil: string;
  siglaSistemaResponsavelSolicitacao: string;
  textoDescricaoSolicitacao?: string;
  timestampCriacaoSolicitacaoPagamento: string;
  valorSolicitacaoPagamento: number;
  /** "S", in either case: archived. */
  indicadorSolicitacaoExcluido?: string;
  textoEstadoSolicitacao?: string;
  quantidadePagamento?: number;
  tipoOperacao?: OperationType;
}

type ChargeList = { quantidadeRegistro?: number; listaLancamento?: PixChargeRecord[] } | null;

/** The latest ones. */
export const getTransactionsRequests = pgr.post<{ quantidadeLancamento: number }, PixChargeRecord[], ChargeList>(
  'v1/bacen/listaCobrancas',
  { read: (answer) => (answer?.quantidadeRegistro ? (answer.listaLancamento ?? []) : []) },
);

/** Those made in a month, which is counted from 1. The newest first. */
export const getTransactionsRequestsByDate = pgr.post<{ mes: number; ano: number }, PixChargeRecord[], ChargeList>(
  'v3/bacen/listaCobrancasPorMesAnoCompleto',
  { read: (answer) => answer?.listaLancamento ?? [] },
);

/** All that the bank knows of one charge. */
export interface ChargeBlock extends PixChargeRecord, ChargeTerms, Omit<CreatedCharge, 'idSolicitacao'> {
  codigoDictCliente: string;
  aceitaVariosPagamentos: boolean;
  valorTotalPago?: number;
  valorRetirada?: number;
  pjDevedor?: boolean;
  cpfCnpjDevedor?: number;
}

export interface ChargeQuery {
  codigoIdentificadorSolicitacao: number | string;
  pj: boolean;
}

/** Also whoever owes the charge may ask. */
export const getTransactionRequestDetailsV3 = pgr.post<ChargeQuery, { consultarSolicitacaoPixOutputV3?: ChargeBlock }>(
  'v3/bacen/detalhaCobrancaListaPagamentos',
  { empty: SOMETHING_WRONG },
);
/** Knows nothing of change and withdrawal. */
export const getTransactionRequestDetailsV2 = pgr.post<ChargeQuery, { consultarSolicitacaoPixOutputV2?: ChargeBlock }>(
  'v2/bacen/detalhaCobranca',
  { empty: SOMETHING_WRONG },
);

export interface ChargePayment {
  /** The end-to-end identifier, as in the statement. */
  codigo: string;
  nomePagador?: string;
  valorPagamento: number;
  timestampPagamento: string;
}

/** The first page is 0. The last one names no further page. */
export const getTransactionsRequestsPayments = pgr.post<
  ChargeQuery & { numeroPagamentoContinuidade: number },
  { listaPagamento?: ChargePayment[]; numeroPagamentoContinuidade?: number } | null
>('v1/bacen/listaPagamentosCobranca');
