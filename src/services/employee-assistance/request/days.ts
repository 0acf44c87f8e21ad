import { DateUtil } from '@/core/date';
import { DAY } from '../rules';

const FIELD = 'YYYY-MM-DD';

/** Converts a date to the calendar's format, and below it back again. */
export const toField = (day?: string) => (day ? DateUtil.formatDate(day, DAY, FIELD) : undefined);
export const fromField = (day: string) => DateUtil.formatDate(day, FIELD, DAY);
