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
/** The older version. */
export const getPixReceipt = pgr.post<ReceiptQuery, ReceiptAnswer>('v1/bacen/consultaComprovantePIX');
/** In safe mode, only the identifier is needed. */
export const getPixReceiptInSafeMode = pgr.post<{ codigoIdentificadorTransacao: string }, ReceiptAnswer>(
  'v1/modoSeguro/bacen/consultaComprovantePIX',
);
/** The receipt for the recipient, by the bank's own identifier. */
const receiverReceiptAt = (path: string) => pgr.post<{ codigoIdentificadorTransacao: string }, ReceiptAnswer>(path);
export const fetchReceiverReceipt = receiverReceiptAt('v1/bacen/consultaComprovanteRecebedorPixBacen');
/** The older version. */
export const getPixRequestReceipt = receiverReceiptAt('v1/bacen/consultaComprovanteRecebedorPIX');

interface CardReceiptQuery {
  /** "DDMMYYYY" */
  dataAutorizacao: string;
  codigoIdentificadorPagamentoInstantaneoCartao: string;
}
/** The text of the receipt for the amount charged to a credit card. */
export const fetchCardPaymentReceipt = gateway('vip').post<CardReceiptQuery, string, ReceiptAnswer>('v1/cartao/comprovante/pix', {
  read: ({ comprovante }) => comprovante,
});
