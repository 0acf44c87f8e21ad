import { daysBetween } from '@/core/date/banking-days';
import { apportion } from '@/core/text/apportion';
import { addUp, type WholeCents } from '../money';
import { partOf } from './interest';
import { type Product, SHARES } from './investment-products';

// The income tax on what investments and pension plans have earned. It's withheld from what the customer redeems.

interface Booked {
  kind: string;
  date: Date;
  amount: number;
  isCancelled?: boolean;
}

/** What was paid in first is redeemed first. All of the balance has earned the same share. */
function heldIn(movements: Booked[]) {
  const lots: { paid: Date; held: number }[] = [];
  let [balance, earned] = [0, 0];
  for (const { kind, date, amount, isCancelled } of movements) {
    if (isCancelled || amount === 0) continue;
    const grown = balance > 0 ? (balance + amount) / balance : 0;
    if (kind === 'yield') {
      earned += amount;
      for (const lot of lots) lot.held *= grown;
    } else if (amount > 0) lots.push({ paid: date, held: amount });
    else {
      earned *= grown;
      let left = -amount;
      for (const lot of lots) {
        const taken = Math.min(left, lot.held);
        left -= taken;
        lot.held -= taken;
      }
    }
    balance += amount;
  }
  const parts = apportion(
    balance,
    lots.map(({ held }) => held),
  );
  return { lots: lots.map(({ paid }, place) => ({ paid, held: parts[place] })), gain: Math.max(0, earned / balance) };
}

export interface TaxRules {
  /** In per cent, for money that was paid in on this date. */
  rateOf(paid: Date): number;
  /** In some pension plans, what was paid in is taxed too. */
  isAllTaxed?: boolean;
}

export interface TaxBand {
  rate: number;
  gross: WholeCents;
  tax: WholeCents;
}

/** Splits what is redeemed by tax rate. */
export function taxBandsOf(movements: Booked[], amount: WholeCents, { rateOf, isAllTaxed }: TaxRules): TaxBand[] {
  const { lots, gain } = heldIn(movements);
  const byRate = new Map<number, number>();
  let left = amount;
  for (const { paid, held } of lots) {
    const gross = Math.min(left, held);
    left -= gross;
    if (gross > 0) byRate.set(rateOf(paid), (byRate.get(rateOf(paid)) ?? 0) + gross);
  }
  return [...byRate].map(([rate, gross]) => ({
    rate,
    gross,
    tax: partOf(isAllTaxed ? gross : Math.round(gross * gain), rate, 100),
  }));
}

/** Customers tax their own shares themselves, and letters of credit are exempt. */
function rateFor({ kind, assetClass }: Product, days: number): number {
  if (kind !== 'fund' && kind !== 'CDB') return 0;
  if (assetClass === SHARES || days > 720) return 15;
  if (days > 360) return 17.5;
  return days > 180 ? 20 : 22.5;
}

/** What the bank withholds if this amount of a product is redeemed. */
export const taxOn = (product: Product, movements: Booked[], amount: WholeCents, date: Date): WholeCents =>
  addUp(taxBandsOf(movements, amount, { rateOf: (paid) => rateFor(product, daysBetween(paid, date)) }).map(({ tax }) => tax));
