import { pgr, withoutMci } from '../shared/gateway';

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
  remoteClick: string;

  /** The payee by key, by code, or by account data. */
  identificadorBacen?: string;
  qrcode?: string;
  codigoIspb?: string;
  agencia?: string;
  conta?: string;
  tipoConta?: string;
  cpfCnpj?: string;
  nomeRecebedor?: string;

  valorSaqueTroco?: string;
  indicadorRecorrente?: 'S' | 'N';
  /** Weekly or monthly, how often in all, and the day of the last one. */
  dadosRecorrentePeriodicidade?: number;
  dadosRecorrentePrazo?: number;
  dadosRecorrenteDataFim?: string;
  /** The payment's own identifier, as soon as one is reserved. */
  endToEndPix?: string;
  /** The former one has been used up by a refused payment. */
  gerarNovoIdentificadorPagamento?: boolean;
}

export interface ConsultAnswer {
  tokenPgr: string;
  endToEndPix: string;
  valorUsadoChequeEspecial?: number;
  /** "N": small enough to be paid without the password. */
  indicadorExigeSenha?: 'S' | 'N';
}

const consult = { ...withoutMci, empty: 'Algo deu errado, tente novamente mais tarde.' };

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

/** Carries out what was consulted. */
export interface ExecutionBody extends PaymentBody {
  tokenPgr: string;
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

export interface PaymentStateAnswer {
  codigoTipoEstado: number;
  textoComplementarErro?: string;
}
/** Refuses with 404 while the bank knows of no such payment. */
export const consultPaymentState = pgr.post<{ codigoIdentificadorPagamento: string }, PaymentStateAnswer>(
  'v2/bacen/consultaEstadoPagamento',
);

/** For a scheduled payment, and for one in security analysis. */
export const cancelPixPayment = pgr.post<{ valor: number; dataPagamento: string; identificadorBacen: string }>(
  'v1/bacen/cancelaPagamentoPix',
  { mayBeEmpty: true },
);
