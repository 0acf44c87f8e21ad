import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';

/** The error for a date of birth or another day in the past, "DD/MM/YYYY", that hasn't come yet. */
export const futureError = (day: string) =>
  DateUtil.isAfter(day, KovUser.serverNow(), 'DD/MM/YYYY') ? 'Esta data ainda não chegou' : undefined;
