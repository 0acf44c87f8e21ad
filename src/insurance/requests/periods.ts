import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import type { Attendance, Period } from './records';

const [SUNDAY, SATURDAY] = [0, 6];

const holds = ({ inicio, fim }: Period, time: string) => inicio <= time && time < fim;

/** The periods that can still be chosen. Today, only those after the current one. */
export function remainingPeriodsOfDay(periods: Period[], day: string, now = KovUser.serverNow()): Period[] {
  if (day !== DateUtil.format(now)) return periods;
  const present = periods.findIndex((period) => holds(period, DateUtil.format(now, 'HH:mm')));
  return present < 0 ? [] : periods.slice(present + 1);
}

export const isWeekend = (day: string) => [SUNDAY, SATURDAY].includes(DateUtil.newDate(day).getDay());

export const writePeriod = ({ inicio, fim }: Period) => `Das ${inicio} às ${fim}`;
/** The insurer may only have agreed on the day so far. */
export const writeAttendance = ({ data, periodo }: Partial<Attendance>) =>
  [data, periodo && writePeriod(periodo).toLowerCase()].filter(Boolean).join(', ');
