/*
 * Decides which receipts a completed payment offers and what happens when one is opened. Each
 * entry joins a label, an event for the statistics and a source, which is either a function that
 * fetches the receipt or a text already at hand. Nothing is fetched until an entry is opened.
 */
import type { Navigation } from '@/core/navigation';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { isPaidBy, type PixDraft } from '../payment/draft';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../shared/events';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { AccountOrigin } from '../shared/tables';
import { cardReceipt, paymentReceipt } from './receipts';

interface ReceiptEntry {
  label: string;
  open(navigation: Navigation): void;
}

const { OPEN_RECEIPT } = MATOMO_EVENTS_IDENTIFIER;
/**
 * The category is shared by all of these events, so it can't be chosen as one.
 */
type ReceiptEvent = Exclude<keyof typeof OPEN_RECEIPT, 'CATEGORY'>;

function entry(label: string, event: ReceiptEvent, source: Parameters<typeof openReceipt>[0]): ReceiptEntry {
  return {
    label,
    // The event is registered before the receipt opens, so it counts the attempt and not the
    // success.
    open(navigation) {
      registerPiwikEvent(OPEN_RECEIPT.CATEGORY, OPEN_RECEIPT[event]);
      void openReceipt(source, navigation);
    },
  };
}

/** The receipts of a payment: of the money that went to the payee, and of the credit that it was paid with. */
export function receiptsOf(draft: PixDraft, state: number): ReceiptEntry[] {
  const { outcome, date } = draft;
  // Without an outcome there is no identifier to ask with.
  if (!outcome || state !== states.PAGO.code) return [];
  const payment = { date, endToEndId: outcome.endToEndId };
  const onCredit = !isPaidBy(draft, AccountOrigin.AVAILABLE);
  // The short label is enough when this is the only receipt. On credit there are two, so it has to
  // say which one it is.
  const ofPix = entry(onCredit ? 'Comprovante Pix' : 'Abrir comprovante', 'RECEIPT_CONFIRMATION_SCREEN', () =>
    paymentReceipt(payment),
  );
  if (isPaidBy(draft, AccountOrigin.CREDIT_CARD)) {
    const ofCard = () => cardReceipt(payment);
    return [ofPix, entry('Comprovante Cartão', 'RECEIPT_CREDIT_CARD_CONFIRMATION_SCREEN', ofCard)];
  }
  // The contract's text came with the outcome of the payment, so opening it needs no request.
  const ofContract = { text: outcome.creditReceipt?.comprovante ?? '' };
  return onCredit ? [ofPix, entry('Comprovante Parcela Pix', 'RECEIPT_CDC_CONFIRMATION_SCREEN', ofContract)] : [ofPix];
}
