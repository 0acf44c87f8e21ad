import { withoutMci } from '@/core/request';
import { pgr, SOMETHING_WRONG } from '../shared/gateway';

/** A payment as the bank's payment system takes it. */
export interface PaymentBody {
  pjLogado: boolean;
  /** "1234.56" */
  valor: string;
  /** "DDMMYYYY" */
  dataPagamento: string;
  textoDescricao: string;
  /** 0: now. 1: scheduled. */
  codigoPrioridadePagamento: number;
  tipoContaOrigem: string;
  numeroVariacaoPoupanca?: string;
  remoteClick?: string;
  /** Of the look-up that found the payee. */
  tokenPgr?: string;

  /** The payee by key, by code, or by account data. */
  identificadorBacen?: string;
  qrcode?: string;
  codigoIspb?: string;
  agencia?: string;
  conta?: string;
  tipoConta?: string;
  /** Of the payee's savings account. */
  variacaoPoupanca?: string;
  cpfCnpj?: string;
  nomeRecebedor?: string;

  valorSaqueTroco?: string;
  /** Of a refund: the end-to-end identifier of what is given back, and whether it is the cash of a change or withdrawal. */
  identificadorPagamentoOriginal?: string;
  indicadorDevolucaoRetirada?: 'S' | 'N';
  codigoTipoFinalidadeTransacao?: string;
  indicadorRecorrente?: 'S' | 'N';
  /** Weekly or monthly, how often in all, and the day of the last one. */
  dadosRecorrentePeriodicidade?: number;
  dadosRecorrentePrazo?: number;
  dadosRecorrenteDataFim?: string;
  /** The payment's own identifier. */
  endToEndPix?: string;
  /** It goes by no identifier of a look-up or of a former try. */
  gerarNovoIdentificadorPagamento?: boolean;
}

export interface ConsultAnswer {
  tokenPgr?: string;
  /** Where the bank puts another identifier in the place of ours. */
  endToEndPix?: string;
  valorUsadoChequeEspecial?: number;
  /** "N": small enough to be paid without the password. */
  indicadorExigeSenha?: 'S' | 'N';
  /** Of the payment that a refund gives back. */
  valorPagamentoOriginal?: number;
  timestampPagamentoOriginal?: string;
  textoInformativoPagamentoOriginal?: string;
}

const consult = { ...withoutMci, empty: SOMETHING_WRONG };

/** Ask what the bank would make of a payment: to a key, by a code, or to typed account data. Nothing is paid yet. */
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

/** The same for giving a received Pix back. It is then carried out as any other. */
export const consultRefund = pgr.post<PaymentBody, ConsultAnswer>('v2/bacen/devolveTransferenciaPixBacen/consulta', {
  empty: SOMETHING_WRONG,
});

/** The older consult, one for all three. Its newer address knows change and withdrawal. */
export const consultPixTransfer = {
  main: pgr.post<PaymentBody, ConsultAnswer>('v1/bacen/pagaTransferenciaPIX/consulta', consult),
  pilot: pgr.post<PaymentBody, ConsultAnswer>('v2/bacen/pagaTransferenciaPIX/consulta', consult),
};

/** Carries out what was consulted. Its `tokenPgr` is the consult's. */
export interface ExecutionBody extends PaymentBody {
  endToEndPix: string;
  /** Of a loan paid back in instalments. */
  quantidadeParcela?: number;
  codigoLinhaCredito?: number;
  indicadorUtilizarLimite?: 'S' | 'N';
  indicadorDebitarVencidas?: 'S' | 'N';
  /** Of a credit card. */
  identificadorCartao?: string;
}

export interface ExecutionAnswer {
  endToEndPix: string;
  /** A code of `PIX_ESTADO_PAGAMENTOS`. */
  estadoPagamento: number;
  textoComplementarErro?: string;
  timestampAtual?: string;
  comprovanteCDC?: { comprovante: string };
  /** Its older name. */
  pagarTransferenciaPIXOutputComprovanteCDCV2?: { comprovante: string };
}

/** A Pix takes seconds. After these it is quicker to ask what became of it. */
const signed = { ...withoutMci, signed: true, timeoutMs: 20_000 };

export const remitPayment = pgr.post<ExecutionBody, ExecutionAnswer>('v2/bacen/pagaTransferenciaPixBacen/efetiva', signed);
export const remitCreditCardPayment = pgr.post<ExecutionBody, ExecutionAnswer>(
  'v2/bacen/pagaTransferenciaPixBacen/efetiva/cartao',
  signed,
);
export const remitCDCPayment = pgr.post<ExecutionBody, ExecutionAnswer>(
  'v2/bacen/pagaTransferenciaPixParceladoBacen/efetiva',
  signed,
);

/** Only for a payment whose consult has asked for no password. */
export const remitPIIPayment = pgr.post<ExecutionBody, ExecutionAnswer>('v1/bacen/pagaTransferenciaPixBacen/efetivaPII', {
  ...signed,
  signed: false,
});

interface PaymentStateAnswer {
  codigoTipoEstado: number;
  textoComplementarErro?: string;
}
/** Refuses with 404 while the bank knows of no such payment. */
export const consultPaymentState = pgr.post<{ codigoIdentificadorPagamento: string }, PaymentStateAnswer>(
  'v2/bacen/consultaEstadoPagamento',
);

/** Names the payment to call off. */
export interface Cancellation {
  valor: number;
  /** "DDMMYYYY" */
  dataPagamento: string;
  identificadorBacen: string;
}
/** For a scheduled payment, and for one in security analysis. */
export const cancelPixPayment = pgr.post<Cancellation>('v1/bacen/cancelaPagamentoPix', { mayBeEmpty: true });
