import { writeNumber } from './gap';

/** "1 dia", "3 dias". Without `many`, the plural ends in "s". */
export const countOf = (count: number | undefined, one: string, many = `${one}s`) =>
  `${writeNumber(count)} ${count === 1 ? one : many}`;

/** "1 mês", "3 meses". The bank also writes "0 mês". */
export const writeMonths = (months: number | undefined) => countOf(months, 'mês', months === 0 ? 'mês' : 'meses');
