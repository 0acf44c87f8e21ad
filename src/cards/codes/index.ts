import { flag, isNo, isYes } from '@/core/text';

// Codes that the bank's card servers use. A table that only one feature needs belongs in that feature.

/** The indicator for use abroad is "H" in some answers where others have "S". */
export const ReferralOptions = { TRUE: 'S', FALSE: 'N', ADEPT: 'H', PENDING: 'A' } as const;

/** For `indicadorHabilitacaoExterior`. Undefined if the bank says nothing that we know. */
export function abroadState(indicator?: string): 'on' | 'off' | 'pending' | undefined {
  if (indicator === ReferralOptions.PENDING) return 'pending';
  if (isYes(indicator) || indicator === ReferralOptions.ADEPT) return 'on';
  return isNo(indicator) ? 'off' : undefined;
}

/** Counts a pending request for use abroad as on, so that changing another setting doesn't withdraw it. */
export function abroadSetting(indicator?: string) {
  const state = abroadState(indicator);
  return state === 'on' || state === 'pending' ? flag(true) : indicator;
}

/** The names of the lists in a card account, and the values of a card's `cardType`. */
export const CardGroup = { MAIN: 'cartoesPrincipais', VIRTUAL: 'cartoesVirtuais', DIGITAL: 'cartoesDigitais' } as const;
export type CardGroup = (typeof CardGroup)[keyof typeof CardGroup];

/** The values of `siglaMarca`. */
export const CardBrand = { DESCONHECIDA: -1, VISA: 1, MASTERCARD: 2, AMEX: 3, ELO: 4 } as const;

const brandNames: Record<number, string | undefined> = {
  [CardBrand.VISA]: 'Visa',
  [CardBrand.MASTERCARD]: 'Mastercard',
  [CardBrand.AMEX]: 'Amex',
  [CardBrand.ELO]: 'Elo',
};

/** Returns an empty text for unknown brands. */
export const getCardFlag = (brand: number = CardBrand.DESCONHECIDA) => brandNames[brand] ?? '';

/** The values of `codigoTipoClassificacaoCartao`. */
export const CardKindCode = { BRACELET: 9, DIGITAL_CARD: 11, YOUTH: 12 } as const;
export const CardForm = { PLASTIC: 'F', DIGITAL: 'D', ALL: 'T' } as const;
export const QuotaEnum = { PAID: '0', OPEN: '1' } as const;
export const InvoicePaymentAmount = { TOTAL: 0, MINIMUM: 1, OTHER: 2 } as const;

/** Publish this event after anything that changes a limit or an invoice, so that the cards reload. */
export const UPDATE_CARDS_LIMIT = 'ccarUpdateCardsLimit';

/** The first screen of a request for a new card. */
export const NEW_CARD = 'CardOnboarding';
