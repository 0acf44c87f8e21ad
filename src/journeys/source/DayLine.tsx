import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { chooseDay } from '../day/chooseDay';

const DAY = 'DD/MM/YYYY';

/** Today by the bank's clock, plus a number of days. */
export const bankDay = (days = 0) => DateUtil.format(DateUtil.addDays(KovUser.serverNow(), days), DAY);

export function describeDay(day: string) {
  if (day === bankDay()) return 'Hoje';
  return day === bankDay(1) ? 'Amanhã' : day;
}

/** Days are "DD/MM/YYYY". */
interface Props {
  /** Title of the calendar, such as "Quando o Pix deve sair?". */
  title: string;
  day: string;
  /** The last date that can be chosen. Without it the date can't be changed. */
  lastDay?: string;
  onChange(day: string): void;
}

/** A row that shows the date of a payment, and opens a calendar. Use it inside `CardRows`. */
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
