import { DateUtil } from '@/core/date';
import { DATES } from './tables';

/** "26/12/2026" becomes "26122026". */
export const dayForBank = (date: string) => DateUtil.format(date, DATES.BR_CLEAN_BASE_DATE);
