import { type Cents, Money, writeReais } from '@/core/text';

/** What the customer wants to finance. Amounts are in cents. */
export interface Wish {
  propertyValue: Cents;
  financedValue: Cents;
  months: number;
  propertyType: string;
}

/** Data passed from screen to screen during a simulation. Other areas can start it with less. */
export interface UserData extends Partial<Wish> {
  UF?: string;
  city?: string;
  cityCode?: number;
}

const LEAST = Money.cents(30_000);
/** In per cent of the home's value. */
const MOST_SHARE = 0.8;

export const PropertyTypes = { RESIDENTIAL: '1', COMMERCIAL: '2' };
export const nameOfType = (code?: string) => (code === PropertyTypes.RESIDENTIAL ? 'Residencial' : 'Comercial');

export const termOptions = [10, 15, 20, 25, 30, 35].map((years) => ({ id: String(years * 12), label: `${years} anos` }));

/** Returns an error message if the amount isn't possible. */
export function checkFinanced({ propertyValue = 0, financedValue = 0 }: Partial<Wish>): string | undefined {
  const most = Money.times(propertyValue, MOST_SHARE, 'down');
  if (financedValue < LEAST) return `Financiamos a partir de ${writeReais(LEAST)}`;
  if (financedValue > most) return `Para este imóvel, financiamos até ${writeReais(most)}`;
}

export const isComplete = (data: UserData): data is UserData & Wish => Boolean(data.months && !checkFinanced(data));
