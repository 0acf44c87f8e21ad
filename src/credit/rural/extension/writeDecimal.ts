import { formatNumberToCurrency } from '../../shared/format';

/** "23.76" is "R$ 23,76". */
export const writeDecimal = (text = '0') => formatNumberToCurrency(Number(text));
