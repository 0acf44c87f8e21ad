import { DateUtil } from '@/core/date';
import type { DayLimits } from '@/design-system/calendar';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';

interface Choice {
  title: string;
  day: string;
  first: string;
  last: string;
  disableWeekend?: DayLimits['disableWeekend'];
  onChoose(day: string): void;
}

/** Opens a calendar. All dates are "DD/MM/YYYY". */
export const chooseDay = ({ title, day, first, last, disableWeekend, onChoose }: Choice) =>
  openCalendar({
    title,
    minDate: DateUtil.format(first, 'YYYY-MM-DD'),
    maxDate: DateUtil.format(last, 'YYYY-MM-DD'),
    disableWeekend,
    initialSelection: DateUtil.format(day, 'YYYY-MM-DD'),
    onConfirm: (chosen: string) => onChoose(DateUtil.format(chosen)),
  });
