import { DateUtil } from '@/core/date';

const DAY = 'DD.MM.YYYY';

/** Whether today lies between two days, each "DD.MM.YYYY". Both count in full. */
export function holdsToday(first: string, last: string): boolean {
  const today = DateUtil.format(new Date(), DAY);
  return DateUtil.isSameOrBefore(first, today, DAY) && DateUtil.isSameOrBefore(today, last, DAY);
}
