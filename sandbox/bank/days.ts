import { DateUtil } from '@/core/date';

// The bank's servers use two different date formats.
export const dayText = (date: Date) => DateUtil.format(date, 'DD/MM/YYYY');
export const wireDay = (date: Date) => DateUtil.format(date, 'DD.MM.YYYY');
