import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { chooseDay } from '../day/chooseDay';

const DAY = 'DD/MM/YYYY';

/** The bank's day, which may be another than the phone's, or so many days after it. */
export const bankDay = (days = 0) => DateUtil.format(DateUtil.addDays(KovUser.serverNow(), days), DAY);

export function describeDay(day: string) {
  if (day === bankDay()) return 'Hoje';
  return day === bankDay(1) ? 'Amanhã' : day;
}

/** Days are "DD/MM/YYYY". */
interface Props {
  /** Of the calendar: "Quando o Pix deve sair?" */
  title: string;
  day: string;
  /** The last one that can be chosen. Absent: the day is only told. */
  lastDay?: string;
  onChange(day: string): void;
}

/** The row of a `CardRows` that says when the money leaves, and offers other days in a calendar. */
export function DayLine({ title, day, lastDay, onChange }: Props) {
  return (
    <NavigationLine
      chevron={lastDay !== undefined}
      label="Quando"
      value={describeDay(day)}
      prefixIconProps={{ name: 'calendar' }}
      onPress={lastDay ? () => chooseDay({ title, day, first: bankDay(), last: lastDay, onChoose: onChange }) : undefined}
    />
  );
}
