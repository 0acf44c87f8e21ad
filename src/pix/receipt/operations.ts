import { gateway } from '@/core/request';
import { pgr } from '../shared/gateway';

export interface ReceiptQuery {
  /** "DDMMYYYY" */
  dataPagamento: string;
  /** The payment's end-to-end identifier. */
  identificadorBacen: string;
}
export interface ReceiptAnswer {
  comprovante: string;
  tokenPgr?: string;
}

export const fetchPaymentReceipt = pgr.post<ReceiptQuery, ReceiptAnswer>('v1/bacen/consultaComprovantePixBacen');
/** Its older address. */
export const getPixReceipt = pgr.post<ReceiptQuery, ReceiptAnswer>('v1/bacen/consultaComprovantePIX');
/** While the bank's main systems rest, a receipt is asked for by the identifier alone. */
export const getPixReceiptInSafeMode = pgr.post<{ codigoIdentificadorTransacao: string }, ReceiptAnswer>(
  'v1/modoSeguro/bacen/consultaComprovantePIX',
);
/** The same payment as its receiver sees it, by the bank's own identifier. */
const receiverReceiptAt = (path: string) => pgr.post<{ codigoIdentificadorTransacao: string }, ReceiptAnswer>(path);
export const fetchReceiverReceipt = receiverReceiptAt('v1/bacen/consultaComprovanteRecebedorPixBacen');
/** Its older address. */
export const getPixRequestReceipt = receiverReceiptAt('v1/bacen/consultaComprovanteRecebedorPIX');

interface CardReceiptQuery {
  /** "DDMMYYYY" */
  dataAutorizacao: string;
  codigoIdentificadorPagamentoInstantaneoCartao: string;
}
/** What a credit card was charged for a payment. */
export const fetchCardPaymentReceipt = gateway('vip').post<CardReceiptQuery, ReceiptAnswer>('v1/cartao/comprovante/pix');
