import { DateUtil } from '@/core/date';
import type { DayLimits } from '@/design-system/calendar';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';

const WRITTEN = 'DD/MM/YYYY';
const ISO = 'YYYY-MM-DD';
const iso = (day: string) => DateUtil.formatDate(day, WRITTEN, ISO);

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
    minDate: iso(first),
    maxDate: iso(last),
    disableWeekend,
    initialSelection: iso(day),
    onConfirm: (chosen: string) => onChoose(DateUtil.formatDate(chosen, ISO, WRITTEN)),
  });
