// The codes by which the bank's servers speak of cards. A table that one feature alone reads stands in that feature.

/** Use abroad is "H" in some answers where others say "S". */
export const ReferralOptions = { TRUE: 'S', FALSE: 'N', ADEPT: 'H', PENDING: 'A' } as const;

export const isYes = (indicator?: string) => indicator === ReferralOptions.TRUE;
export const indicatorOf = (on: boolean) => (on ? ReferralOptions.TRUE : ReferralOptions.FALSE);

/** Reads `indicadorHabilitacaoExterior`. */
export function abroadState(indicator?: string): 'on' | 'off' | 'pending' {
  if (indicator === ReferralOptions.PENDING) return 'pending';
  return isYes(indicator) || indicator === ReferralOptions.ADEPT ? 'on' : 'off';
}

/** The lists of cards in a card account, and a card's `cardType`. */
export const CardGroup = { MAIN: 'cartoesPrincipais', VIRTUAL: 'cartoesVirtuais', DIGITAL: 'cartoesDigitais' } as const;
export type CardGroup = (typeof CardGroup)[keyof typeof CardGroup];

/** A card's `siglaMarca`. */
export const CardBrand = { DESCONHECIDA: -1, VISA: 1, MASTERCARD: 2, AMEX: 3, ELO: 4 } as const;

const brandNames: Record<number, string | undefined> = {
  [CardBrand.VISA]: 'Visa',
  [CardBrand.MASTERCARD]: 'Mastercard',
  [CardBrand.AMEX]: 'Amex',
  [CardBrand.ELO]: 'Elo',
};

/** Empty for a brand that we don't know. */
export const getCardFlag = (brand: number = CardBrand.DESCONHECIDA) => brandNames[brand] ?? '';

/** A card's `codigoTipoClassificacaoCartao`. */
export const CardKindCode = { BRACELET: 9, DIGITAL_CARD: 11, YOUNG: 12 } as const;
export const CardForm = { PLASTIC: 'F', DIGITAL: 'D', ALL: 'T' } as const;
export const QuotaEnum = { PAID: '0', OPEN: '1' } as const;
export const InvoicePaymentAmount = { TOTAL: 0, MINIMUM: 1, OTHER: 2 } as const;

/** The topic by which whatever has changed a limit or an invoice makes the cards load again. */
export const UPDATE_CARDS_LIMIT = 'ccarUpdateCardsLimit';

/** The screen on which the request for a new card begins. */
export const NEW_CARD = 'CardOnboarding';
