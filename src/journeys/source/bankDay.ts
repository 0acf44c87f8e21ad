import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';

const DAY = 'DD/MM/YYYY';

/** Today by the bank's clock, plus a number of days. */
export const bankDay = (days = 0) => DateUtil.format(DateUtil.addDays(KovUser.serverNow(), days), DAY);

export function describeDay(day: string) {
  if (day === bankDay()) return 'Hoje';
  return day === bankDay(1) ? 'Amanhã' : day;
}
