import { DateUtil } from '@/core/date';

export const writeMonths = (count: number | string) => `${count} ${Number(count) > 1 ? 'meses' : 'mês'}`;

/** The insurer writes "31.12.2027". */
export const writeDay = (date: string) => DateUtil.formatDate(date, 'DD.MM.YYYY', 'DD/MM/YYYY');
