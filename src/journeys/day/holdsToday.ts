import { DateUtil } from '@/core/date';

const DAY = 'DD.MM.YYYY';

/** Whether today is between the two dates, including both. They are "DD.MM.YYYY". */
export function holdsToday(first: string, last: string): boolean {
  const today = DateUtil.format(new Date(), DAY);
  return DateUtil.isSameOrBefore(first, today, DAY) && DateUtil.isSameOrBefore(today, last, DAY);
}
