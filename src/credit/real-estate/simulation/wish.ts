import type { Cents } from '@/core/text';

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

export const PropertyTypes = { RESIDENTIAL: '1', COMMERCIAL: '2' };
export const nameOfType = (code?: string) => (code === PropertyTypes.RESIDENTIAL ? 'Residencial' : 'Comercial');

export const termOptions = [10, 15, 20, 25, 30, 35].map((years) => ({ id: String(years * 12), label: `${years} anos` }));

/** The bank decides how much of a home's value it finances. */
export const isComplete = (data: UserData): data is UserData & Wish =>
  Boolean(data.months && data.propertyValue && data.financedValue);
