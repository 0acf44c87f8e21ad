import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import type { ResultReceipt } from '@/journeys/pages/ResultScreen';
import { ReceiptTypeFile } from '@/journeys/receipt/fetchReceiptFile';
import { shareReceipt } from '@/journeys/receipt/openReceipt';
import { NOT_READY, type Receipt, receiptFile, withLineBreaks } from '@/journeys/receipt/receipt';
import { fetchPaymentReceipt } from '@/pix';
import { PAYMENT_TYPE } from '../../shared/codes';
import { getPaymentReceipt } from '../../shared/operations';
import type { Payment, ReceiptLines } from '../../shared/payment-state';

export interface ReceiptParameters {
  /** The payment method. By default it is Pix. */
  receiptKind?: string;
  /** The end-to-end identifier for Pix, otherwise the payment's number. */
  receiptCod?: string;
  /** "DD/MM/YYYY" */
  date?: string;
  /** A receipt that has already been loaded. */
  receiptText?: ReceiptLines;
  receiptPDF?: string;
  receiptPNG?: string;
}

export function receiptParameters(payment: Payment): ReceiptParameters {
  const { codigoTipoPagamento: kind, identificadorBacen, numeroPagamento, dataPagamento: date, result } = payment;
  if (kind === PAYMENT_TYPE.PARCELADO && result) {
    const { listaTextoComprovante: receiptText, base64ComprovantePDF: receiptPDF, base64ComprovantePNG: receiptPNG } = result;
    return { receiptKind: kind, receiptText, receiptPDF, receiptPNG };
  }
  if (identificadorBacen) return { receiptKind: PAYMENT_TYPE.PIX, receiptCod: identificadorBacen, date };
  return { receiptKind: kind, receiptCod: numeroPagamento ? String(numeroPagamento) : undefined, date };
}

export async function loadText(params: ReceiptParameters): Promise<Receipt> {
  const { receiptKind = PAYMENT_TYPE.PIX, receiptCod = '', date = '', receiptText } = params;
  if (receiptText) return { text: receiptText.map(({ textoComprovante }) => textoComprovante).join('\n') };
  if (!receiptCod) throw new KovError(NOT_READY);
  const { comprovante, tokenPgr } = await (receiptKind === PAYMENT_TYPE.PIX
    ? fetchPaymentReceipt({ dataPagamento: date.replaceAll('/', ''), identificadorBacen: receiptCod })
    : getPaymentReceipt({ numeroPagamento: Number(receiptCod) }));
  if (!comprovante) throw new KovError(NOT_READY);
  return { text: withLineBreaks(comprovante), token: tokenPgr };
}

/** Only some receipts come with their files or a token for them. */
export async function loadFile({ receiptPDF, receiptPNG }: ReceiptParameters, type: ReceiptTypeFile, receipt?: Receipt) {
  const file = (type === ReceiptTypeFile.PDF ? receiptPDF : receiptPNG) || (receipt && (await receiptFile(receipt, type)));
  if (!file) throw new KovError('Este comprovante não pode ser compartilhado agora.');
  return file.replace(/[\r\n]/g, '');
}

/** For a `ResultScreen`. */
export function receiptOfCheckout(payment: Payment, navigation: Navigation): ResultReceipt {
  const params = receiptParameters(payment);
  const load = async () => {
    const receipt = await loadText(params);
    return { ...receipt, file: (type: ReceiptTypeFile) => loadFile(params, type, receipt) };
  };
  return { open: () => navigation.navigate('PaymentReceipt', params), share: () => void shareReceipt(load) };
}
