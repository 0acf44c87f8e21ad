import { formatNumberToCurrency } from '../../shared/format';

/** Formats "23.76" as "R$ 23,76". */
export const writeDecimal = (text = '0') => formatNumberToCurrency(Number(text));
