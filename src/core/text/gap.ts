/** Customers read this where the bank hasn't sent a value. Nothing else is written with it, so walks find such texts. */
export const GAP = '—';

/** What JavaScript writes for a missing value, also before a unit: "undefinedx", "NaNh". */
const MISSING = /\b(?:undefined|NaN)(?=[a-z]?\b)/g;

/** "Dia undefined" becomes "Dia —". Both kits do this with every text. Some come straight from the bank, so they may be missing too. */
export const markGaps = (text?: string | null): string => String(text ?? GAP).replace(MISSING, GAP);

/** Uses `write` if there is a number, and otherwise returns a dash. */
export const ifNumber = (value: number | undefined, write: (value: number) => string): string =>
  value !== undefined && Number.isFinite(value) ? write(value) : GAP;

/** 1234 is "1.234". */
export const writeNumber = (value?: number): string => ifNumber(value, (number) => number.toLocaleString('pt-BR'));
