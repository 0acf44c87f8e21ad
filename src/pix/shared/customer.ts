import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { DATES } from './tables';

/** Uses the bank's clock, because the phone's may be wrong. */
export const today = () => KovUser.serverNow();

/** "DD/MM/YYYY" */
export const getCurrentDate = () => DateUtil.format(today(), DATES.DATE);
export const getCurrentDatePlusDays = (days: number | string = 0) =>
  DateUtil.format(DateUtil.addDays(today(), Number(days)), DATES.DATE);
/** Converts "DD/MM/YYYY" to "YYYY-MM-DD", which calendars need, and back. */
export const isoDay = (day: string) => DateUtil.formatDate(day, DATES.DATE, DATES.BASE_DATE);
export const ownDay = (day: string) => DateUtil.formatDate(day, DATES.BASE_DATE, DATES.DATE);
/** The date in the format for decoding codes and reserving identifiers. */
export const getCurrentDateCobolFormat = () => DateUtil.format(today(), DATES.ENGLISH_DATE);
