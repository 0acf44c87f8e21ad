export const KOV_PAY_TITLE = 'Kov Pay';

/** Payment methods, the values of `codigoTipoPagamento`. */
export const PAYMENT_TYPE = {
  CARTAO: 'CRT',
  DEBITO: 'DEB',
  /** Paid by a consumer loan. */
  PARCELADO: 'CDC',
  PIX: 'PIX',
  BOLETO: 'BLT',
  PONTOS: 'PTS',
  /** Through Open Finance. */
  PISP: 'OPB',
  /** A partner's wallet. */
  BITFY: 'BTF',
  /** A card of another bank. */
  CARTAO_TERCEIROS: 'EC3',
} as const;
export type PaymentType = (typeof PAYMENT_TYPE)[keyof typeof PAYMENT_TYPE];

export const isCard = (kind: string) => kind === PAYMENT_TYPE.CARTAO || kind === PAYMENT_TYPE.CARTAO_TERCEIROS;

export const ACCOUNT_TYPES = { CHECKING_ACCOUNT: 1, SAVINGS: 2 } as const;

export const PF_CODE_VALUE = 1;
export const PJ_CODE_VALUE = 2;

export const PILOTS = { OTHER_CARD: 'KOVPAY_CARTAO_TERCEIRO' } as const;

/** By this the app finds a payment of a charge that waits for a signature. */
export const aboutCharge = (number?: number | string) => `charge ${number}`;
