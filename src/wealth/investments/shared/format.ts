import { Money } from '@/core/text';
import { writeReais } from '@/journeys/amounts/writeReais';

// The investment systems count in reais and write days with points. Screens and drafts hold cents.

export const WIRE_DAY = 'DD.MM.YYYY';

export const toReais = (cents: number) => Number(Money.decimal(cents));

/** 1234.5 is "R$ 1.234,50". */
export const formatCurrencyBRL = (reais = 0) => writeReais(Money.cents(reais));

/** "05.08.2025" is "05/08/2025". */
export const writeDay = (day = '') => day.replaceAll('.', '/');

/** The servers' "S" and "N" come in either case. */
export const isYes = (indicator?: string | boolean) => indicator === true || String(indicator).toUpperCase() === 'S';
