import { pgr, SOMETHING_WRONG } from '../shared/gateway';
import type { OperationType } from '../shared/tables';

// Amounts are in reais, dates "YYYY-MM-DD", times in the format `DATES.TIMESTAMP`.

/** Tells the bank that this application created the charge. */
export const OWN_SYSTEM = 'QEL';

export const CHARGE_STATE = {
  ACTIVE: 'ATIVA',
  PAID: 'CONCLUIDA',
  EXPIRED: 'EXPIRADA',
  ARCHIVED: 'REMOVIDA_PELO_USUARIO_RECEBEDOR',
  /** The adult has refused a young customer's request for money. */
  DECLINED: 'RECUSADA_PELO_USUARIO_PAGADOR',
} as const;

/** Part of the conciliation code if a young customer has requested money. */
export const YOUTH_MARK = 'QRCODEBROTAL';

/** A charge that is valid for 24 hours. */
export interface ChargeBody {
  pj: boolean;
  textoDescricaoCobranca: string;
  /** The Pix key that receives the money. */
  codigoDictCliente: string;
  /** 0 lets the payer choose the amount. */
  valorOriginal: number;
  sistemaResponsavelCobranca: string;
  /** Has to be unique for the customer. If it is empty, the bank generates one. */
  idConciliacaoRecebedor: string;
  aceitaVariosPagamentos: boolean;
  pjDevedor: boolean;
  /** 0 if anybody may pay. */
  cpfCnpjDevedor: number;
}

/** For charges with a due date or their own expiry. */
export interface ChargeTerms {
  timestampExpiracao?: string;
  indicadorAlteraValor?: 'S' | 'N';
  dataVencimento?: string;
  /** Without it, the charge can't be paid late. */
  dataLimitePagamento?: string;
  /** Per month. */
  percentualJuro?: number;
  percentualMulta?: number;
  listaDesconto?: { dataLimite: string; valorDesconto: number }[];
  valorAbatimento?: number;
  devedor?: { email: string; cep: string; logradouro: string; complemento: string; cidade: string; uf: string };
}

/** A code with which the payer gets cash. */
export interface CashBody {
  pjLogado: boolean;
  textoSolicitacao: string;
  codigoDictCliente: string;
  siglaSistemaResponsavelSolicitacao: string;
  codigoConciliacaoSolicitacao: string;
  aceitaVariosPagamentos: boolean;
  tipoOperacao: OperationType;
  /** Amount of the purchase or withdrawal. 0 lets the payer choose. */
  valorSolicitacao: number;
  /** Whether the payer may choose a different amount of cash. Absent if the code has no amount. */
  codigoModalidadeAlteracaoRetirada?: CashMode;
  /** Type of business that hands out the cash, and the ISPB of its payment institution. */
  codigoModalidadeAgente: string;
  codigoIspbFacilitador: string;
}
export const CASH_MODE = { FIXED: 'FIXO', OPEN: 'ALTERAVEL' } as const;
type CashMode = (typeof CASH_MODE)[keyof typeof CASH_MODE];

export interface DynamicCashBody extends CashBody {
  /** Amount of cash: the change or, again, the withdrawal. */
  valorRetirada: number;
  /** In seconds. */
  prazoExpiracao: number;
}

export interface CreatedCharge {
  idSolicitacao: number | string;
  /** PNG in Base64. */
  imagemQrcode?: string;
  /** The code as text. */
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

/** Replaces all data of the charge with this conciliation code. The QR code stays the same. */
export type ChangeBody = Omit<ChargeBody, 'aceitaVariosPagamentos'> & ChargeTerms & { estado: typeof CHARGE_STATE.ACTIVE };

/** Archives or restores a charge. */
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

/** One of the customer's charges in a list. */
export interface PixChargeRecord {
  codigoIdentificacaoSolicitacaoPagamento: number | string;
  /** The conciliation code. */
  codigoIdentificadorSolicitacaoBancoCentralBrasil: string;
  siglaSistemaResponsavelSolicitacao: string;
  textoDescricaoSolicitacao?: string;
  timestampCriacaoSolicitacaoPagamento: string;
  valorSolicitacaoPagamento: number;
  /** "S" or "s" means archived. */
  indicadorSolicitacaoExcluido?: string;
  textoEstadoSolicitacao: string;
  quantidadePagamento: number;
  tipoOperacao?: OperationType;
}

type ChargeList = { listaLancamento?: PixChargeRecord[] };
const charges = { read: ({ listaLancamento = [] }: ChargeList) => listaLancamento };

/** Returns the latest charges. */
export const getTransactionsRequests = pgr.post<{ quantidadeLancamento: number }, PixChargeRecord[], ChargeList>(
  'v1/bacen/listaCobrancas',
  charges,
);

/** Returns the charges that were created in a month, newest first. `mes` starts at 1. */
export const getTransactionsRequestsByDate = pgr.post<{ mes: number; ano: number }, PixChargeRecord[], ChargeList>(
  'v3/bacen/listaCobrancasPorMesAnoCompleto',
  charges,
);

/** All details of a charge. */
export interface ChargeBlock extends PixChargeRecord, ChargeTerms, Omit<CreatedCharge, 'idSolicitacao'> {
  codigoDictCliente: string;
  aceitaVariosPagamentos: boolean;
  valorTotalPago: number;
  valorRetirada?: number;
  pjDevedor?: boolean;
  cpfCnpjDevedor?: number;
}

export interface ChargeQuery {
  codigoIdentificadorSolicitacao: number | string;
  pj: boolean;
}

interface ChargeAnswer {
  consultarSolicitacaoPixOutputV3?: ChargeBlock;
}

/** Also available to the person who has to pay. */
export const getTransactionRequestDetailsV3 = pgr.post<ChargeQuery, ChargeAnswer>('v3/bacen/detalhaCobrancaListaPagamentos', {
  empty: SOMETHING_WRONG,
});
/** Doesn't support charges for change and withdrawal. */
export const getTransactionRequestDetailsV2 = pgr.post<ChargeQuery, ChargeAnswer>('v2/bacen/detalhaCobranca', {
  empty: SOMETHING_WRONG,
});

export interface ChargePayment {
  /** The end-to-end identifier, as in the statement. */
  codigo: string;
  nomePagador: string;
  valorPagamento: number;
  timestampPagamento: string;
}

/** Pages start at 0. After the last one, the number is 0 again. */
export const getTransactionsRequestsPayments = pgr.post<
  ChargeQuery & { numeroPagamentoContinuidade: number },
  { listaPagamento?: ChargePayment[]; numeroPagamentoContinuidade: number }
>('v1/bacen/listaPagamentosCobranca');
