/*
 * Builds the list of receipts offered after a payment and decides when they can be opened or
 * shared. useReceipts requests the transfer's receipt once the payment is paid; receiptsOf turns
 * the draft, the state and whether that receipt has arrived into entries. The order matters,
 * because the result screen takes the first as its main receipt.
 */
import { FeatureFlag } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { fetchAnswer, useAnswer } from '@/core/query';
import { tell } from '@/journeys/asking/ask';
import type { ResultReceipt } from '@/journeys/pages/ResultScreen';
import { openReceipt, shareReceipt } from '@/journeys/receipt/openReceipt';
import { cardReceipt, loadReceipt } from '../../receipt/receipts';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { AccountOrigin, FEATURE_FLAG } from '../../shared/tables';
import { isPaidBy, type PixDraft } from '../draft';

export type Receipt = ResultReceipt & { label: string; iconName: string };

const { OPEN_RECEIPT } = MATOMO_EVENTS_IDENTIFIER;
type ReceiptEvent = Exclude<keyof typeof OPEN_RECEIPT, 'CATEGORY'>;

const iconName = 'banking-bill-receive';

/**
 * Has no share, since there is nothing to pass on yet.
 */
const late = {
  label: 'Comprovante em instantes',
  iconName,
  open: () =>
    tell({
      title: 'O comprovante vai demorar um pouco',
      text: 'Seu Pix foi enviado. Só o comprovante ainda não está pronto.',
    }),
};

/** A loan is contracted before the payment has arrived, so its receipts already exist. */
const onTheWay: number[] = [states.PENDENTE.code, states.ANALISE_SEGURANCA.code];

/** The receipts of a payment: that of the transfer and, if there is one, that of the loan. */
export function receiptsOf(draft: PixDraft, state: number, isLoaded: boolean, navigation: Navigation): Receipt[] {
  const { outcome, date, safeMode } = draft;
  // Everything but the available balance counts as credit here, a card as well as a loan.
  const onCredit = !isPaidBy(draft, AccountOrigin.AVAILABLE);
  const isPaid = state === states.PAGO.code;
  // While pending, a payment from the balance gives an empty list, but one by loan or card already
  // gives two receipts.
  if (!outcome || !(isPaid || (onCredit && onTheWay.includes(state)))) return [];
  // Replaces the whole list, the card's or loan's receipt included, until the main one has loaded.
  if (isPaid && !isLoaded && FeatureFlag.isFeatureEnabled(FEATURE_FLAG.PIX_COMPROVANTE_CONTINGENCIA)) return [late];
  // source is either a ready text or a function that gets the receipt on demand. Sharing needs a
  // paid payment, so receipts of one on its way can be opened but not shared.
  const entry = (label: string, event: ReceiptEvent, source: Parameters<typeof openReceipt>[0]): Receipt => ({
    label,
    iconName,
    open() {
      registerPiwikEvent(OPEN_RECEIPT.CATEGORY, OPEN_RECEIPT[event]);
      void openReceipt(source, navigation);
    },
    share: isPaid ? () => void shareReceipt(source) : undefined,
  });
  // The same three fields as in useReceipts, so both ask for the same receipt.
  const payment = { date, endToEndId: outcome.endToEndId, safeMode };
  const ofPix = entry(onCredit ? 'Comprovante Pix' : 'Abrir comprovante', 'RECEIPT_CONFIRMATION_SCREEN', () =>
    fetchAnswer(loadReceipt, payment),
  );
  if (isPaidBy(draft, AccountOrigin.CREDIT_CARD)) {
    const ofCard = () => cardReceipt(payment);
    return [ofPix, entry('Comprovante Cartão', 'RECEIPT_CREDIT_CARD_CONFIRMATION_SCREEN', ofCard)];
  }
  // The loan's receipt came with the outcome, so nothing is fetched for it.
  const ofContract = { text: outcome.creditReceipt?.comprovante ?? '' };
  return onCredit ? [ofPix, entry('Comprovante Parcela Pix', 'RECEIPT_CDC_CONFIRMATION_SCREEN', ofContract)] : [ofPix];
}

/** The payment's receipts. The main one is loaded in advance. */
export function useReceipts(draft: PixDraft, state: number, navigation: Navigation) {
  const { outcome, date, safeMode } = draft;
  const endToEndId = outcome?.endToEndId ?? '';
  const isReady = state === states.PAGO.code && endToEndId !== '';
  const { data } = useAnswer(loadReceipt, { date, endToEndId, safeMode }, { enabled: isReady });
  return receiptsOf(draft, state, data !== undefined, navigation);
}
