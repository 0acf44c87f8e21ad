import { writeNumber } from './gap';

/** "1 dia", "3 dias". Without `many`, the plural ends in "s". */
export const countOf = (count: number | undefined, one: string, many = `${one}s`) =>
  `${writeNumber(count)} ${Number(count) === 1 ? one : many}`;
