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
/** The same payment as its receiver sees it. */
export const fetchReceiverReceipt = pgr.post<ReceiptQuery, ReceiptAnswer>('v1/bacen/consultaComprovanteRecebedorPixBacen');

interface CardReceiptQuery {
  /** "DDMMYYYY" */
  dataAutorizacao: string;
  codigoIdentificadorPagamentoInstantaneoCartao: string;
}
/** What a credit card was charged for a payment. */
export const fetchCardPaymentReceipt = gateway('vip').post<CardReceiptQuery, ReceiptAnswer>('v1/cartao/comprovante/pix');
