import { countOf } from '@/core/text';

/** The insurer writes "0 mês". */
export const writeMonths = (count: number | string) => countOf(Number(count), 'mês', Number(count) > 0 ? 'meses' : 'mês');
