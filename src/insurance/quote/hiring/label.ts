import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';

export const labelOf = (action: string | Movement) => (typeof action === 'string' ? action : actionOf(action));

/** Passed to every result screen of a sale. */
export interface Paid {
  /** "12x R$ 69,92", as on the button. */
  price?: string;
}

export const paidFor = (action: string | Movement): Paid => (typeof action === 'string' ? {} : { price: headOf(action).amount });
