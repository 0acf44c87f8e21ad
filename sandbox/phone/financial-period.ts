import { DateUtil } from '@/core/date';
import { financialMonth } from '@/journeys/balances/month-bounds';

/** The current month, starting on the day that the customer has chosen. */
export function financialPeriod(firstDay: number) {
  const { begin, end } = financialMonth(firstDay, DateUtil.newDate(Date.now()));
  return { initialDate: DateUtil.format(begin, 'YYYY-MM-DD'), endDate: DateUtil.format(end, 'YYYY-MM-DD') };
}
