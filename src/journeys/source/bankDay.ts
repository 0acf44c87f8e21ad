import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';

const DAY = 'DD/MM/YYYY';

/** Today by the bank's clock, plus a number of days. */
export const bankDay = (days = 0) => DateUtil.format(DateUtil.addDays(KovUser.serverNow(), days));

export const isAhead = (day: string) => DateUtil.isAfter(day, bankDay(), DAY);
/** False for anything that isn't a day, because only the bank knows what that means. */
export const hasPassed = (day: string) => DateUtil.isBefore(day, bankDay(), DAY);

export function describeDay(day: string) {
  if (day === bankDay()) return 'Hoje';
  return day === bankDay(1) ? 'Amanhã' : day;
}
