import { inReais, Money } from '@/core/text';

// The investment systems send amounts in reais, and dates with dots. Screens and drafts use cents.

export const WIRE_DAY = 'DD.MM.YYYY';

export const toReais = Money.reais;

export const formatCurrencyBRL = inReais;

/** The servers send "S" and "N" in upper or lower case. */
export const isYes = (indicator?: string | boolean) => indicator === true || String(indicator).toUpperCase() === 'S';
/** For what is possible unless the server clearly says no. */
export const isNo = (indicator?: string | boolean) => indicator === false || String(indicator).toUpperCase() === 'N';
