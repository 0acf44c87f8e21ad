import { track } from '@/core/analytics';

interface PixEvent {
  ACTION: string;
  IDENTIFIER: string;
}

/** What the area reports, by subject. */
export const MATOMO_EVENTS_IDENTIFIER = {
  PIX_CLIENT_OFFER: {
    CATEGORY: 'PIX_CLIENT_OFFER',
    COC: { ACTION: 'Abriu a oferta de crédito no valor do Pix', IDENTIFIER: 'ON_OPEN_COC' },
  },
  OPEN_RECEIPT: {
    CATEGORY: 'OPEN_RECEIPT',
    RECEIPT_CONFIRMATION_SCREEN: { ACTION: 'Abriu o comprovante do Pix', IDENTIFIER: 'ON_OPEN_RECEIPT' },
    RECEIPT_CDC_CONFIRMATION_SCREEN: { ACTION: 'Abriu o comprovante da Parcela Pix', IDENTIFIER: 'ON_OPEN_RECEIPT_CDC' },
    RECEIPT_CREDIT_CARD_CONFIRMATION_SCREEN: {
      ACTION: 'Abriu o comprovante do Pix no cartão',
      IDENTIFIER: 'ON_OPEN_RECEIPT_CREDIT_CARD',
    },
  },
} satisfies Record<string, { CATEGORY: string } & Record<string, string | PixEvent>>;

/** `detail` says more than the event's own words. */
export const registerPiwikEvent = (category: string, { ACTION, IDENTIFIER }: PixEvent, detail = '') =>
  track({ category, action: ACTION + detail, name: IDENTIFIER });
