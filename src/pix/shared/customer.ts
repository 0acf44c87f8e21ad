import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { bankDay } from '@/journeys/source/bankDay';
import { DATES } from './tables';

// Other names of `bankDay`.
export const getCurrentDate = () => bankDay();
export const getCurrentDatePlusDays = (days: number | string = 0) => bankDay(Number(days));

/** The date in the format for decoding codes and reserving identifiers. */
export const getCurrentDateCobolFormat = () => DateUtil.format(KovUser.serverNow(), DATES.ENGLISH_DATE);
