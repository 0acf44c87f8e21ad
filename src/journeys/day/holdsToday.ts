import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';

const DAY = 'DD.MM.YYYY';

/** Whether today is between the two dates, including both. They are "DD.MM.YYYY". */
export function holdsToday(first: string, last: string): boolean {
  const today = DateUtil.format(KovUser.serverNow(), DAY);
  return DateUtil.isSameOrBefore(first, today, DAY) && DateUtil.isSameOrBefore(today, last, DAY);
}
