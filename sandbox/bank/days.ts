import { DateUtil } from '@/core/date';

// The bank's servers write days in one of two ways.
export const dayText = (date: Date) => DateUtil.format(date, 'DD/MM/YYYY');
export const wireDay = (date: Date) => DateUtil.format(date, 'DD.MM.YYYY');
