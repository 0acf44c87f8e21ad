import { headOf, type Movement } from '@/journeys/movement/movement';

/** Passed to every result screen of a sale. */
export interface Paid {
  /** "12x R$ 69,92", as on the button. */
  price?: string;
}

export const paidFor = (action: string | Movement): Paid => (typeof action === 'string' ? {} : { price: headOf(action).amount });
