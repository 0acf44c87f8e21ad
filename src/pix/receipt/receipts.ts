/*
 * Fetches the text of receipts and picks the operation that suits the customer's profile and the
 * kind of receipt. Dates arrive as "DD/MM/YYYY" and are converted for the bank on the way. Except
 * for the card, answers pass through `read`, which turns a missing text into an error.
 */
import { KovError } from '@/core/errors';
import { lasting } from '@/core/query';
import { NOT_READY, type Receipt } from '@/journeys/receipt/receipt';
import { dayForBank } from '../shared/dayForBank';
import { pixProfile } from '../shared/profile';
import {
  fetchCardPaymentReceipt,
  fetchPaymentReceipt,
  fetchReceiverReceipt,
  getPixReceipt,
  getPixReceiptInSafeMode,
  getPixRequestReceipt,
  type ReceiptAnswer,
} from './operations';

interface Named {
  /** "DD/MM/YYYY" */
  date: string;
  endToEndId: string;
  safeMode?: boolean;
}

function read({ comprovante, tokenPgr }: ReceiptAnswer): Receipt {
  // An error isn't kept, so the customer can ask again.
  if (!comprovante) throw new KovError(NOT_READY);
  return { text: comprovante, token: tokenPgr };
}
const query = ({ date, endToEndId }: Named) => ({ dataPagamento: dayForBank(date), identificadorBacen: endToEndId });

// Receipts for `openReceipt`: for the payer, the recipient, and the credit card.
export async function paymentReceipt(payment: Named) {
  // Safe mode is decided before the profile, and its request carries no date.
  if (payment.safeMode) return read(await getPixReceiptInSafeMode({ codigoIdentificadorTransacao: payment.endToEndId }));
  return read(await (pixProfile().hasOlderServices ? getPixReceipt : fetchPaymentReceipt)(query(payment)));
}
export const loadReceipt = lasting((payment: Named) => paymentReceipt(payment));
/**
 * Refunds use the older operation whatever the profile says.
 */
export const refundReceipt = async (refund: Named) => read(await getPixReceipt(query(refund)));
export async function receiverReceipt(codigoIdentificadorTransacao: string) {
  // The recipient's receipt is found by the bank's identifier alone, so no date is needed.
  const fetch = pixProfile().hasOlderServices ? getPixRequestReceipt : fetchReceiverReceipt;
  return read(await fetch({ codigoIdentificadorTransacao }));
}
/**
 * The operation itself extracts the text, so this gives a string and not a `Receipt`.
 */
export const cardReceipt = ({ date, endToEndId }: Named) =>
  fetchCardPaymentReceipt({
    dataAutorizacao: dayForBank(date),
    codigoIdentificadorPagamentoInstantaneoCartao: endToEndId,
  });
