/*
 * Leads from a chosen payment method to the screen where it continues. `openKind` first checks the
 * phone where that is needed, then shows a slip, asks for another bank's card or opens the
 * method's summary. Requests made on the way go through `run`, and without a result no screen
 * opens.
 */
import type { Navigation } from '@/core/navigation';
import { fetchAnswer, optional } from '@/core/query';
import { run } from '@/journeys/task/run';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE } from '@/ui-kit/document/preview-params';
import { type CheckoutCard, isSaved } from '../cards/card';
import { chooseCard, loadPaymentCards } from '../cards/choice';
import { PAYMENT_TYPE, type PaymentType } from '../shared/codes';
import type { CheckoutScreenName } from '../shared/tracking';
import { getBillet } from './operations';
import { mayPay } from './payer';
import type { Checkout } from './useCheckout';

/**
 * `BLT` and `EC3` are absent because `openKind` deals with them before it looks here.
 */
export const screenOfKind: Partial<Record<PaymentType, CheckoutScreenName>> = {
  DEB: 'DebitPaymentSummary',
  CRT: 'CardPaymentSummary',
  PTS: 'PointsPaymentSummary',
  CDC: 'FinancedPaymentSummary',
  PIX: 'CheckoutPixPaymentScreen',
  OPB: 'BrandSelection',
  BTF: 'PaymentBitfy',
};

/** These methods need a released phone. Customers are told before they type their password. */
const confirmedHere: PaymentType[] = ['DEB', 'CRT', 'EC3', 'PTS', 'CDC'];

export async function openKind(kind: PaymentType, { go, draft }: Checkout, navigation: Navigation) {
  if (confirmedHere.includes(kind) && !(await mayPay())) return;
  if (kind === PAYMENT_TYPE.BOLETO) return showSlip(Number(draft.solicitationNumber), navigation);
  // The summary opens only once a card has been chosen, and gets it directly.
  if (kind === PAYMENT_TYPE.CARTAO_TERCEIROS) return chooseOtherCard(navigation, (card) => go('CardPaymentSummary', { card }));
  const screen = screenOfKind[kind];
  // Clears a card left from an earlier choice. Otherwise another bank's card could still be
  // selected when the customer turns to a card of this bank.
  if (screen) go(screen, { card: undefined });
}

/** If there are no saved cards, the form for a new one opens immediately. If they can't be loaded, their list says why. */
export async function chooseOtherCard(navigation: Navigation, onSelected: (card: CheckoutCard) => void) {
  const screen = await run(async () => {
    // A failed request gives no cards instead of an error, which leads to the list. An answer
    // without saved cards leads to the form.
    const cards = await optional(fetchAnswer(loadPaymentCards));
    return cards && !cards.some(isSaved) ? 'PaymentCardForm' : 'PaymentCardListScreen';
  });
  if (screen) chooseCard(screen, navigation, onSelected);
}

async function showSlip(numeroSolicitacao: number, navigation: Navigation) {
  const slip = await run(() => getBillet({ numeroSolicitacao, tipoBoleto: 'PDF' }));
  if (slip) showSlipFile(slip.arquivoBase64, navigation);
}

/** `resource` is a PDF in Base64. */
export function showSlipFile(resource: string, navigation: Navigation) {
  navigation.navigate('DocumentPreviewScreen', {
    documentType: PREVIEW_TYPES.PDF_BASE64,
    buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
    resource,
  });
}
