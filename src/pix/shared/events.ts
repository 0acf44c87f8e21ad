/*
 * Holds the texts of the Pix analytics events and sends them to the tracker. Callers pick a topic,
 * then pass its CATEGORY and one of its events to registerPiwikEvent, which doesn't look up the
 * category itself. Use the CATEGORY field and not the topic's key, because they can differ:
 * DUVIDAS_RECLAMACOES_PHONE_SAC_CALL has the category "Pix". The satisfies clause checks that each
 * topic has a category while keeping the exact keys, so a misspelt event is a type error.
 */
import { track } from '@/core/analytics';

/**
 * ACTION is sent as the action and IDENTIFIER as the name. A detail is joined to ACTION without a
 * separator: "Visualizou a" needs one that starts with a blank, or the words run together.
 */
interface PixEvent {
  ACTION: string;
  IDENTIFIER: string;
}

/** Analytics events of this area, by topic. */
export const MATOMO_EVENTS_IDENTIFIER = {
  PIX_CLIENT_OFFER: {
    CATEGORY: 'PIX_CLIENT_OFFER',
    COC: { ACTION: 'Abriu a oferta de crédito no valor do Pix', IDENTIFIER: 'ON_OPEN_COC' },
    CDC: { ACTION: 'Aceitou parcelar o Pix sem saldo', IDENTIFIER: 'ON_ACCEPT_CDC' },
    CANCEL_CDC: { ACTION: 'Recusou parcelar o Pix sem saldo', IDENTIFIER: 'ON_CANCEL_CDC' },
    CDC_PJ: { ACTION: 'Aceitou o crédito para o Pix da empresa', IDENTIFIER: 'ON_ACCEPT_CDC_PJ' },
    CANCEL_CDC_PJ: { ACTION: 'Recusou o crédito para o Pix da empresa', IDENTIFIER: 'ON_CANCEL_CDC_PJ' },
  },
  CDC_INSTALLMENT: {
    CATEGORY: 'CDC_INSTALLMENT',
    SHOW_PARCELS: { ACTION: 'Abriu as parcelas do Pix', IDENTIFIER: 'ON_SHOW_PARCELS' },
    SHOW_ALL_PARCELS_CDC: { ACTION: 'Navegou para visualizar todas as parcelas.', IDENTIFIER: 'ON_SHOW_ALL_PARCELS' },
    SELECTED_PARCEL_CDC: { ACTION: '', IDENTIFIER: 'ON_SELECTED_PARCEL' },
    VISUALIZED_SCREEN: { ACTION: 'Visualizou a', IDENTIFIER: 'ON_VISUALIZED_SCREEN' },
    SCREEN_4790: { ACTION: 'Confirmou as formas de pagamento das parcelas', IDENTIFIER: 'ON_SCREEN_4790' },
    CLOSE_SCREEN: { ACTION: 'Fechou a tela', IDENTIFIER: 'ON_CLOSE_SCREEN' },
    ERROR: { ACTION: 'Aconteceu um erro', IDENTIFIER: 'ON_ERROR' },
  },
  DUVIDAS_RECLAMACOES_PHONE_SAC_CALL: {
    CATEGORY: 'Pix',
    SELECT: { ACTION: 'PIX||CLICK||TELEFONE_SAC', IDENTIFIER: 'CLICK||TELEFONE_SAC' },
  },
  MORE_OPTIONS: {
    CATEGORY: 'MORE_OPTIONS',
    SELECT: { ACTION: 'Abriu as opções do Pix', IDENTIFIER: 'ON_SELECT_MORE_OPTIONS' },
    MY_LIMITS: { ACTION: 'Abriu os limites do Pix', IDENTIFIER: 'ON_OPEN_MY_LIMITS' },
    PAX: { ACTION: 'Abriu o Pix Automático', IDENTIFIER: 'ON_OPEN_PAX' },
  },
  PASTE_KEY_FROM_MEMORY: {
    CATEGORY: 'PASTE_KEY_FROM_MEMORY',
    SELECT: { ACTION: 'Colou um código Pix', IDENTIFIER: 'ON_SELECT_PASTE' },
    ACCEPT_SUGGESTION: { ACTION: 'Seguiu com o que colou', IDENTIFIER: 'ON_ACCEPT_SUGGESTION' },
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

/** `detail` is added to the event's action. */
export const registerPiwikEvent = (category: string, { ACTION, IDENTIFIER }: PixEvent, detail = '') =>
  track({ category, action: ACTION + detail, name: IDENTIFIER });
