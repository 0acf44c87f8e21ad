import { Money } from '@/core/text';
import { inReais } from '@/journeys/amounts/writeReais';

// The investment systems count in reais and write days with points. Screens and drafts hold cents.

export const WIRE_DAY = 'DD.MM.YYYY';

export const toReais = Money.reais;

export const formatCurrencyBRL = inReais;

/** The servers' "S" and "N" come in either case. */
export const isYes = (indicator?: string | boolean) => indicator === true || String(indicator).toUpperCase() === 'S';
