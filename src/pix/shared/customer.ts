import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { DATES } from './tables';

/** The bank's day, which may be another than the phone's. */
export const today = () => KovUser.serverNow();

/** "DD/MM/YYYY" */
export const getCurrentDate = () => DateUtil.format(today(), DATES.DATE);
export const getCurrentDatePlusDays = (days: number | string = 0) =>
  DateUtil.format(DateUtil.addDays(today(), Number(days)), DATES.DATE);
/** "DD/MM/YYYY" as calendars write it, "YYYY-MM-DD", and back. */
export const isoDay = (day: string) => DateUtil.formatDate(day, DATES.DATE, DATES.BASE_DATE);
export const ownDay = (day: string) => DateUtil.formatDate(day, DATES.BASE_DATE, DATES.DATE);
/** As the services take it that decode codes and reserve payments. */
export const getCurrentDateCobolFormat = () => DateUtil.format(today(), DATES.ENGLISH_DATE);
