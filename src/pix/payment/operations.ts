import { withoutMci } from '@/core/request';
import type { DebitFlags } from '@/credit';
import { pgr, SOMETHING_WRONG } from '../shared/gateway';
import { refusalOf } from '../shared/states';

/** A payment in the format of the bank's payment system. */
export interface PaymentBody {
  pjLogado: boolean;
  /** "1234.56" */
  valor: string;
  /** "DDMMYYYY" */
  dataPagamento: string;
  textoDescricao: string;
  /** 0 for immediate, 1 for scheduled payments. */
  codigoPrioridadePagamento: number;
  tipoContaOrigem: string;
  numeroVariacaoPoupanca?: string;
  remoteClick?: string;
  /** Token of the request that found the recipient. */
  tokenPgr?: string;

  /** The recipient: a key, a code, or an account. */
  identificadorBacen?: string;
  qrcode?: string;
  codigoIspb?: string;
  agencia?: string;
  conta?: string;
  tipoConta?: string;
  /** Number of the recipient's savings account. */
  variacaoPoupanca?: string;
  cpfCnpj?: string;
  nomeRecebedor?: string;

  valorSaqueTroco?: string;
  /** For refunds: the original payment's identifier, and whether the cash is refunded. */
  identificadorPagamentoOriginal?: string;
  indicadorDevolucaoRetirada?: 'S' | 'N';
  codigoTipoFinalidadeTransacao?: string;
  indicadorRecorrente?: 'S' | 'N';
  /** For repeated payments: weekly or monthly, the number of payments, and the date of the last one. */
  dadosRecorrentePeriodicidade?: number;
  dadosRecorrentePrazo?: number;
  dadosRecorrenteDataFim?: string;
  /** The payment's end-to-end identifier. */
  endToEndPix?: string;
  /** The bank has to generate a new identifier. */
  gerarNovoIdentificadorPagamento?: boolean;
}

export interface ConsultAnswer {
  tokenPgr?: string;
  /** Set if the bank has replaced our identifier. */
  endToEndPix?: string;
  valorUsadoChequeEspecial?: number;
}

const consult = { ...withoutMci, empty: SOMETHING_WRONG };

/** The bank checks a payment: by key, by code or to an account. Nothing is paid yet. */
export const verificationDictPayment = pgr.post<PaymentBody, ConsultAnswer>(
  'v2/bacen/pagaTransferenciaPixBacenDict/consulta',
  consult,
);
export const verificationQRCodePayment = pgr.post<PaymentBody, ConsultAnswer>(
  'v2/bacen/pagaTransferenciaPixBacenQRCode/consulta',
  consult,
);
export const verificationManualPayment = pgr.post<PaymentBody, ConsultAnswer>(
  'v2/bacen/pagaTransferenciaPixBacenDadosManuais/consulta',
  consult,
);

/** For refunds, which are then carried out like any other payment. */
export const consultRefund = pgr.post<PaymentBody, ConsultAnswer>('v2/bacen/devolveTransferenciaPixBacen/consulta');

/** The older version, which handles all three cases. The newer address also supports change and withdrawals. */
export const consultPixTransfer = {
  main: pgr.post<PaymentBody, ConsultAnswer>('v1/bacen/pagaTransferenciaPIX/consulta', consult),
  pilot: pgr.post<PaymentBody, ConsultAnswer>('v2/bacen/pagaTransferenciaPIX/consulta', consult),
};

/** Carries out a payment that was checked before. `tokenPgr` comes from that check. */
export interface ExecutionBody extends PaymentBody, Partial<DebitFlags> {
  endToEndPix: string;
  /** Only for payments in instalments. */
  quantidadeParcela?: number;
  codigoLinhaCredito?: number;
  /** Only for payments by card. */
  identificadorCartao?: string;
}

export interface ExecutionAnswer {
  endToEndPix: string;
  /** A code in `PIX_ESTADO_PAGAMENTOS`. */
  estadoPagamento: number;
  textoComplementarErro?: string;
  timestampAtual?: string;
  comprovanteCDC?: { comprovante: string };
  /** The old name of the same member. */
  pagarTransferenciaPIXOutputComprovanteCDCV2?: { comprovante: string };
}

const signed = {
  ...withoutMci,
  signed: true,
  check({ estadoPagamento, textoComplementarErro }: ExecutionAnswer) {
    const refusal = refusalOf(estadoPagamento, textoComplementarErro);
    if (refusal) throw refusal;
  },
};

export const remitPayment = pgr.post<ExecutionBody, ExecutionAnswer>('v2/bacen/pagaTransferenciaPixBacen/efetiva', signed);
export const remitCreditCardPayment = pgr.post<ExecutionBody, ExecutionAnswer>(
  'v2/bacen/pagaTransferenciaPixBacen/efetiva/cartao',
  signed,
);
export const remitCDCPayment = pgr.post<ExecutionBody, ExecutionAnswer>(
  'v2/bacen/pagaTransferenciaPixParceladoBacen/efetiva',
  signed,
);
